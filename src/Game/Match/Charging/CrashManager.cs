/*
 * Stores what a match was charged and what happened during it, so that the next lobby load can
 * tell how it ended. The Record methods fill the entries during a match; in the lobby,
 * CheckOnLobbyLoad settles the streaks, then refunds through Reimburse, and Reset clears the
 * record last. That order matters, because the questions about streaks and refunds are answered
 * from the entries that Reset wipes. Entries are written through Store, which makes the next frame
 * wait for the disk.
 */
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Brindlex.Match;

/// <summary>
/// Keeps a record of the running match on the device. When the lobby finds one, the match did not end in order:
/// a crash is refunded, and walking away costs the streaks.
/// </summary>
public static partial class CrashManager
{
    const string MatchRecorded = "matchRecorded";
    const string SOFT_CURRENCY_SPENT = "softCurrencySpent";
    const string HARD_CURRENCY_SPENT = "hardCurrencySpent";
    const string RESET_JOURNEY_WINSTREAK_IF_INTERRUPTED = "resetJourneyWinStreakIfInterrupted";
    const string RESET_WINSTREAK_STAGE_IF_INTERRUPTED = "resetWinStreakStageIfInterrupted";
    const string RESET_GOAL_STREAKS_IF_INTERRUPTED = "resetGoalsStreakIfInterrupted";
    const string PLAYER_PAUSED = "playerPaused";
    const string LAST_GAME_WAS_HUS = "lastGameWasHUS";
    const string IN_BETWEEN_AD = "inBetweenAd";
    const string GAME_PRIZE_GRANTED = "rewardGranted";
    const string MAX_CRASHES_REFUNDED = "max_crashes_refunded";

    static readonly IntUserData CrashesRefunded = new("crashes_refunded", 0);

    sealed class State
    {
        /// <summary>
        /// Not one of the stored entries; it only decides whether an ad is worth recording.
        /// </summary>
        public bool InGame { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>How long frames have waited for the record to reach the disk, in all.</summary>
    public static TimeSpan TimeWaited { get; private set; }

    /// <summary>
    /// A pause that no resume took back reads as walking away; without one, the end counts as a
    /// possible crash.
    /// </summary>
    public static bool LastGameWasInterrupted => IsSet(PLAYER_PAUSED);
    public static bool LastGameWasHUS => IsSet(LAST_GAME_WAS_HUS);
    public static bool WasBetweenAd => IsSet(IN_BETWEEN_AD);
    public static bool HasPrizeBeenGranted => IsSet(GAME_PRIZE_GRANTED);
    /// <summary>
    /// With a limit of 3, the third refund brings the count to 3 and a fourth crash is refused.
    /// Past the limit, ShouldReset spares the streaks too.
    /// </summary>
    public static bool OverRefundLimit => CrashesRefunded.Get() >= SettingStore.GetInt(MAX_CRASHES_REFUNDED);
    public static int BankedSoftCurrency => ZPlayerPrefs.GetInt(SOFT_CURRENCY_SPENT);
    public static int BankedHardCurrency => ZPlayerPrefs.GetInt(HARD_CURRENCY_SPENT);

    /// <summary>True as well when there was no match at all.</summary>
    public static bool HasMaybeCrashed =>
        !LastGameWasInterrupted || Feature.Enabled(Feature.AdCrashRefundPopup) && WasBetweenAd;

    /// <summary>
    /// The sum is taken as a long because each amount may be capped at 2147483647; two of those
    /// added as ints would wrap to -2 and fail the test.
    /// </summary>
    public static bool HasPendingReimbursement =>
        !HasPrizeBeenGranted
        && !OverRefundLimit
        && HasMaybeCrashed
        && (long)BankedSoftCurrency + BankedHardCurrency > 0;

    /// <summary>
    /// MatchRecorded is asked because HasMaybeCrashed is also true without a match. A pending
    /// refund needs no such test, since it requires a spent amount.
    /// </summary>
    public static bool HasCrashedButPrizeWasGranted => IsSet(MatchRecorded) && HasPrizeBeenGranted && HasMaybeCrashed;
    public static bool HasCrashedButLimitExceeded => IsSet(MatchRecorded) && OverRefundLimit && HasMaybeCrashed;

    public static bool ShouldResetJourneyWinStreakOnLobbyLoad => ShouldReset(RESET_JOURNEY_WINSTREAK_IF_INTERRUPTED);
    public static bool ShouldResetWinStreakStageOnLobbyLoad => ShouldReset(RESET_WINSTREAK_STAGE_IF_INTERRUPTED);
    public static bool ShouldResetGoalStreaksOnLobbyLoad => ShouldReset(RESET_GOAL_STREAKS_IF_INTERRUPTED);

    public static void RecordCharge(GameCost cost)
    {
        // Set whatever the item was, so a match paid in something other than the two currencies is
        // on record with no amount to refund.
        Store(MatchRecorded, true);
        if (cost.ItemReference == Item.SOFT_CURRENCY)
            RecordSoftCurrencySpent(cost.Amount);
        else if (cost.ItemReference == Item.HARD_CURRENCY)
            RecordHardCurrencySpent(cost.Amount);
    }

    /// <summary>
    /// Adds to what is already banked, so several charges in one match are refunded together. The
    /// sum is a long, capped to the int range for storing.
    /// </summary>
    public static void RecordSoftCurrencySpent(long amount) =>
        Store(SOFT_CURRENCY_SPENT, int.CreateSaturating(BankedSoftCurrency + amount));

    public static void RecordHardCurrencySpent(long amount) =>
        Store(HARD_CURRENCY_SPENT, int.CreateSaturating(BankedHardCurrency + amount));

    /// <summary>
    /// Worked out from the user's level at the time of the call, so a level gained later does not
    /// alter the stored answer.
    /// </summary>
    public static void RecordGameType(User user, Stage stage) =>
        Store(LAST_GAME_WAS_HUS, stage.Reference == StageStore.LastUnlockedStage(user.Level)?.Reference);

    /// <summary>
    /// Writes one of the two entries and leaves the other as it was; passing false for active takes
    /// the mark back.
    /// </summary>
    public static void ResetWinStreakIfInterrupted(bool active, bool isWinStreakStage) =>
        Store(isWinStreakStage ? RESET_WINSTREAK_STAGE_IF_INTERRUPTED : RESET_JOURNEY_WINSTREAK_IF_INTERRUPTED, active);

    public static void ResetGoalStreaksIfInterrupted() => Store(RESET_GOAL_STREAKS_IF_INTERRUPTED, true);

    public static void RecordPlayerPaused() => Store(PLAYER_PAUSED, true);

    public static void RecordPlayerResumed() => Store(PLAYER_PAUSED, false);

    public static void RecordGamePrizeGranted() => Store(GAME_PRIZE_GRANTED, true);

    public static void RecordInGame(bool value) => Held.InGame = value;

    /// <summary>
    /// The mark can make HasMaybeCrashed true even after a pause, so ads outside a match must not
    /// set it.
    /// </summary>
    public static void RecordInBetweenAdStateIfInGame(bool started)
    {
        if (Held.InGame)
            Store(IN_BETWEEN_AD, started);
    }

    public static void Reset()
    {
        // LAST_GAME_WAS_HUS is not cleared and holds until RecordGameType writes it again. The
        // refund count also stays, as it runs across matches.
        string[] keys =
        [
            HARD_CURRENCY_SPENT,
            SOFT_CURRENCY_SPENT,
            RESET_JOURNEY_WINSTREAK_IF_INTERRUPTED,
            RESET_WINSTREAK_STAGE_IF_INTERRUPTED,
            RESET_GOAL_STREAKS_IF_INTERRUPTED,
            MatchRecorded,
            PLAYER_PAUSED,
            IN_BETWEEN_AD,
            GAME_PRIZE_GRANTED,
        ];
        foreach (var key in keys)
            Store(key, 0);
    }

    public static bool Reimburse()
    {
        // Keeps a refund from being paid twice: after the Reset below the amounts are 0, so
        // another call returns false.
        if (!HasPendingReimbursement)
            return false;
        // The grants and the raised count are committed together, so a refund and its step towards
        // the limit belong to one transaction.
        using (var transaction = new Transaction())
        {
            PlayerItemStore.Grant(Item.HARD_CURRENCY, BankedHardCurrency);
            PlayerItemStore.Grant(Item.SOFT_CURRENCY, BankedSoftCurrency);
            CrashesRefunded.Set(CrashesRefunded.Get() + 1);
            transaction.Commit();
        }
        // Comes after the grants, which read their amounts from the record.
        Reset();
        return true;
    }

    // A match that has paid is over, though its results are still on the screen.
    static bool ShouldReset(string key) =>
        !OverRefundLimit && LastGameWasInterrupted && !HasPrizeBeenGranted && IsSet(key);

    static bool IsSet(string key) => ZPlayerPrefs.GetInt(key) != 0;

    static void Store(string key, bool value) => Store(key, value ? 1 : 0);

    static void Store(string key, int value)
    {
        // An unchanged value costs neither a write nor a wait, so the second Reset in a lobby load
        // that refunds adds no delay.
        if (ZPlayerPrefs.GetInt(key) == value)
            return;
        ZPlayerPrefs.SetInt(key, value);
        // The next frame does not begin before the record is on the disk. On a quiet disk it is by then.
        var written = QueuedFiles.Done;
        World.Post(() =>
        {
            // Times just the blocking wait, so a record that is already on the disk adds next to
            // nothing to TimeWaited.
            var began = Stopwatch.GetTimestamp();
            written.Wait();
            TimeWaited += Stopwatch.GetElapsedTime(began);
        });
    }
}
