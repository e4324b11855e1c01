/*
 * Takes the user's balances, experience, level and collectible copies when constructed, then
 * checks that fee, prizes and level rewards explain the new totals exactly. The user object is
 * live and is read again in AssertAddsUp, so a Ledger must be built before the match and used
 * once, after it.
 */
using Brindlex.Data;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>What the player owned before a match, to hold the match's records against afterwards.</summary>
public sealed class Ledger(User user)
{
    readonly long soft = user.SoftCurrency,
        hard = user.HardCurrency,
        copies = Copies();
    readonly double xp = user.CumulativeXp;
    readonly int level = user.Level;

    /// <summary>
    /// Reads the stores and not a user, so it can be called again after a restart.
    /// </summary>
    public static long Copies() =>
        CollectibleStore.AllKeys().Sum(subject => PlayerCollectibleStore.Get(subject, 1)!.Quantity);

    public void AssertAddsUp(PlayedMatch match)
    {
        var results = match.Results;
        // The old level is excluded and the new one included: going from 3 to 5 pays the rows for
        // 4 and 5.
        var levels = LevelDataStore.All(data => data.Level > level && data.Level <= user.Level);
        // An unfinished or absent quest becomes null, which Prizes counts as zero.
        var quest = results.InGameQuestData is { Tracker.Completed: true } done
            ? done.InGameQuestGrantableOutput
            : null;
        Reward?[] prizes =
        [
            results.WinStreakReward,
            quest,
            .. results.EventRewardsGranted?.Values.Select(tier => tier.Output) ?? [],
        ];
        long Prizes(Func<Reward, bool> kind) => prizes.Sum(prize => prize != null && kind(prize) ? prize.Quantity : 0);
        long Paid(string currency) =>
            results.WinRewardCurrencyType == currency ? results.WinRewardCurrencyAmount ?? 0 : 0;

        Assert.Equal(
            soft
                - (match.Fee.IsSoftCurrency ? match.Fee.Amount : 0)
                + Paid(Item.SOFT_CURRENCY)
                + levels.Sum(data => data.SoftCurrencyReward)
                + Prizes(prize => prize.IsSoftCurrency),
            user.SoftCurrency
        );
        Assert.Equal(
            hard
                - (match.Fee.IsHardCurrency ? match.Fee.Amount : 0)
                + Paid(Item.HARD_CURRENCY)
                + levels.Sum(data => data.HardCurrencyReward)
                + Prizes(prize => prize.IsHardCurrency),
            user.HardCurrency
        );
        Assert.Equal(xp + (results.XPWon?.Total ?? 0) + Prizes(prize => prize.IsXp), user.CumulativeXp);
        Assert.Equal(
            copies + results.TotalCollectiblesGranted.TotalQuantity() + Prizes(prize => prize.IsCollectible),
            Copies()
        );
        // A lower rank number is better, so nobody placed ahead may hold less than the player;
        // equal scores are allowed.
        Assert.DoesNotContain(
            match.Model.Players,
            other => other.Rank < results.PlayerRank && other.Winnings < results.Score
        );
    }
}
