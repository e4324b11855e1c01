/*
 * Turns the soft currency granted in a match into league points, if leagues are loaded and
 * unlocked and the amount is above zero.
 */
namespace Brindlex.Match;

public sealed class LeagueLeaderboardUpdater(Rewards? rewards) : DefaultModelSubscriber
{
    public override void EndGame(Logic model)
    {
        if (LeagueHelper.IsLoadedAndUnlocked(model.User.Level) && rewards is { TotalSoftCurrencyGranted: > 0 })
            Vesker.CheckAuth(() => LeagueHelper.UpdatePoints(model.User, rewards.TotalSoftCurrencyGranted));
    }
}
