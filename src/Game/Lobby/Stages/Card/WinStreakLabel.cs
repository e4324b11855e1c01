namespace Brindlex.Lobby;

/// <summary>The flame on a stage card that counts the wins in a row.</summary>
public sealed class WinStreakLabel : ZButton
{
    readonly Tag currentStreak = new("0", "fire");
    int previousStreak = -1;
    User? user;

    public WinStreakLabel()
    {
        Place = Centre(96, 48);
        Children = [currentStreak];
    }

    public void Initialize(Action<Node> showWinStreakModal, User user)
    {
        this.user = user;
        SetAction(() =>
        {
            BrindlexLogger.WinStreakInfoButtonClick();
            showWinStreakModal(this);
        });
        UpdateWinStreak();
    }

    protected override void Activated()
    {
        UpdateWinStreak();
        Repeat(1, UpdateWinStreak);
    }

    void UpdateWinStreak()
    {
        if (user == null)
            return;
        user.UpdateWinStreakInfoIfRequired();
        if (user.WinStreak == previousStreak)
            return;
        if (previousStreak >= 0)
            currentStreak.Slam();
        previousStreak = user.WinStreak;
        currentStreak.Text = $"{previousStreak}";
    }
}
