/*
 * Lists the states of the challenge prompt; None is the enum's default value.
 */
namespace Brindlex.MatchViews;

public enum FinalResultsChallengePromptType
{
    None,
    ScoreTooLow,
    SendChallenge,
    ChallengeSent,
    Rematch,
}
