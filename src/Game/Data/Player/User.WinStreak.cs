/*
 * Tracks wins in a row, the rewards paid for them and the period they must fall in.
 * UpdateWinStreak counts a match, SaveWinStreak undoes the loss of a streak, and the first reward
 * sets an expiry that UpdateWinStreakInfoIfRequired later checks.
 */
namespace Brindlex.Data;

public sealed partial class User
{
    const string WinStreakExpiration = "win_streak_expiration";

    /// <summary>
    /// A copy in memory of the stored date. The constructor loads it and SetWinStreakExpiry changes
    /// both together.
    /// </summary>
    public DateTime WinStreakExpiry { get; private set; }

    public int WinStreak
    {
        get => UserDataStore.GetInt("win_streak", 0);
        private set => UserDataStore.Set("win_streak", value);
    }

    public int LongestWinStreak =>
        UserDataStore.Exists("longest_win_streak") ? UserDataStore.GetInt("longest_win_streak") : 0;

    /// <summary>
    /// Zero means that this streak has had no reward yet.
    /// </summary>
    public int HighestWinStreakRewardGranted
    {
        get => UserDataStore.GetInt("highest_win_streak_reward_granted", 0);
        private set => UserDataStore.Set("highest_win_streak_reward_granted", value);
    }

    public int WinStreakSaves
    {
        get => UserDataStore.GetInt("win_streak_saves", 0);
        set => UserDataStore.Set("win_streak_saves", value);
    }

    public int UpdateWinStreak(bool won)
    {
        var streak = won ? WinStreak + 1 : 0;
        if (won)
        {
            // A win makes the saver available again and clears its count; a loss touches neither.
            UserDataStore.Set("win_streak_saver_active", true);
            WinStreakSaves = 0;
        }
        if (LongestWinStreak < streak)
            UserDataStore.Set("longest_win_streak", streak);
        return WinStreak = streak;
    }

    /// <summary>Gives the player back a streak that a loss has ended.</summary>
    public void SaveWinStreak(int newWinStreak)
    {
        WinStreak = newWinStreak;
        UserDataStore.Set("win_streak_saver_active", false);
        WinStreakSaves++;
    }

    /// <summary>The first reward of a streak starts the period in which it can grow.</summary>
    public void UpdateHighestWinStreakGranted()
    {
        // Tested before the value is overwritten below, so later rewards do not extend the period.
        if (HighestWinStreakRewardGranted == 0)
            SetWinStreakExpiry(SystemTime.Now.AddSeconds(SettingStore.GetInt("win_streak_duration_seconds")));
        HighestWinStreakRewardGranted = WinStreak;
    }

    public void SetWinStreakExpiry(DateTime expiry)
    {
        WinStreakExpiry = expiry;
        UserDataStore.Set(WinStreakExpiration, Tollver.StringFromDate(expiry));
    }

    /// <summary>Ends a streak whose period is over, and tells whether it was.</summary>
    public bool UpdateWinStreakInfoIfRequired()
    {
        // With no expiry stored the date is DateTime.MinValue, which counts as over.
        if (SystemTime.Now < WinStreakExpiry)
            return false;
        WinStreak = 0;
        // Back at 0, the next reward starts a new period.
        HighestWinStreakRewardGranted = 0;
        return true;
    }
}
