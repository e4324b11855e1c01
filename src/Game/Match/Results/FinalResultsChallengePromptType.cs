/*
 * Lists the challenge prompts that a match's results can carry.
 */
namespace Brindlex.Match;

public enum FinalResultsChallengePromptType
{
    /// <summary>
    /// The default value, so results that set no prompt have this one.
    /// </summary>
    None,
    ScoreTooLow,
    SendChallenge,
    ChallengeSent,
    Rematch,
}
