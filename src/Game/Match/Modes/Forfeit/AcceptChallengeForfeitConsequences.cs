namespace Brindlex.Match;

/// <summary>Quitting answers the challenge with a score that must lose.</summary>
public sealed class AcceptChallengeForfeitConsequences(string opponentFbId) : IForfeitConsequences
{
    public const int IMPOSSIBLY_NEGATIVE_SCORE = -100000;

    public string MessageKey => "vesker.exit_during_game.forfeit_challenge_respond";

    public void Apply() => ChallengeStore.RespondToChallenge(opponentFbId, IMPOSSIBLY_NEGATIVE_SCORE);
}
