/*
 * Logs challenge matches under the fixed context "challenge_mode". It is given no stage, bet or
 * rewards, so it passes null for the statistics and leaderboard and logs no rewards at the end.
 */
namespace Brindlex.Match;

public sealed class SocialChallengeLogger(Parameters.LaunchLocations launchLocation) : BaseLoggerSubscriber
{
    public override MatchContextData LoggingContextData() => new("challenge_mode");

    public override void ChargeForGame(GameCost cost) =>
        BrindlexLogger.SocialGameCostCharged(cost, launchLocation, LoggingContextData());

    public override void StartGame(Logic model) =>
        BrindlexLogger.StartGame(model, null, null, LoggingContextData(), launchLocation);

    public override void EndGame(Logic model) => BrindlexLogger.EndGame(model, null, LoggingContextData());
}
