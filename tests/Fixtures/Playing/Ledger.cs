/*
 * Holds the balances after a match against the sum of what was owned before and what was won. As a
 * node it copies the user's balances in LateUpdate until the model reports the game over, after
 * which the copy stays as it was. Check then needs the results to be on screen, since it reads
 * their panels, so the ledger must join the world before the match ends.
 */
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.Progression;
using Brindlex.RefData;
using Xunit;

namespace Brindlex.Fixtures;

/// <summary>Notes what the player owns just before a match ends, to hold what they own afterwards against what the results showed.</summary>
sealed class Ledger(GameController scene) : Node
{
    long coins,
        gems,
        xp;
    int level,
        calendarDay;

    public void Check(PlayedGame game)
    {
        var results = scene.FinalResultsData!;
        var panel = scene.Find<FinalResultsRewards>()!;
        var user = game.User;
        // The levels gained: from 4 to 6 these are 5 and 6, and with no rise the list is empty.
        var levels = Enumerable.Range(level + 1, user.Level - level).Select(LevelDataStore.Get).ToList();
        var quest = results.InGameQuestData is { Tracker.Completed: true } won ? won.InGameQuestGrantableOutput : null;
        Reward?[] prizes =
        [
            results.WinStreakReward,
            quest,
            .. ShortDailyCalendarHelper.GetRewards().Take(calendarDay..ShortDailyCalendarHelper.LastClaimedDay),
            .. results.EventRewardsGranted?.Values.Select(tier => tier.Output) ?? [],
        ];
        // Gems spent on saving the streak are taken off the expected sum, as the copy still
        // contains them.
        var savingTheStreak = scene.Model!.CurrencySpender.GetHardCurrencyExpenditure(
            CurrencySpendReason.WinStreakSaver
        );

        Assert.Equal(
            (
                coins + Shown(Item.SOFT_CURRENCY) + levels.Sum(data => data.SoftCurrencyReward),
                gems + Shown(Item.HARD_CURRENCY) + levels.Sum(data => data.HardCurrencyReward) - savingTheStreak,
                xp + panel.Xp.Amount + Prizes("xp")
            ),
            (user.SoftCurrency, user.HardCurrency, user.CumulativeXp)
        );
        game.TopBarShowsTheBalances();

        // The win's amount is in one currency only, so it counts for that item and is 0 for the
        // other.
        long Shown(string item) => (results.WinRewardCurrencyType == item ? panel.Currency.Amount : 0) + Prizes(item);
        // Prizes that were not won are null and add nothing.
        long Prizes(string item) => prizes.Sum(prize => prize?.RewardReference == item ? prize.Quantity : 0);
    }

    protected override void LateUpdate()
    {
        var user = Vesker.User;
        // A model that is not there yet counts as not over, so copying goes on.
        if (scene.Model is not { GameOver: true })
        {
            coins = user.SoftCurrency;
            gems = user.HardCurrency;
            xp = user.CumulativeXp;
            level = user.Level;
            calendarDay = ShortDailyCalendarHelper.LastClaimedDay;
        }
    }
}
