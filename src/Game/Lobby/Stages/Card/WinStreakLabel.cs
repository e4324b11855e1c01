namespace Brindlex.Lobby;

/// <summary>The flame on a stage card that counts the wins in a row.</summary>
public sealed class WinStreakLabel : ZButton
{
    readonly Tag currentStreak = new("0", "fire");
    readonly WinStreakLabelAnimator animator;
    int previousStreak = -1;
    User? user;

    public WinStreakLabel()
    {
        Place = Centre(96, 48);
        Children = [currentStreak];
        animator = AddComponent(new WinStreakLabelAnimator(currentStreak));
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
        Repeat(1, UpdateWinStreak);
        if (user?.WinStreak > 0)
            animator.PlayShineAnimation();
    }

    void UpdateWinStreak()
    {
        if (user == null)
            return;
        user.UpdateWinStreakInfoIfRequired();
        if (user.WinStreak == previousStreak)
            return;
        if (previousStreak >= 0)
            animator.PopInWinStreakNumber();
        previousStreak = user.WinStreak;
        currentStreak.Text = $"{previousStreak}";
        if (previousStreak == 0)
            animator.CancelShineAnimation();
    }
}
