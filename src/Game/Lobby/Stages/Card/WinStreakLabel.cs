/*
 * Shows a user's win streak on a button that opens the streak modal. Initialize supplies the user
 * and the tap action, and Activated starts a check that repeats every second. Both rely on
 * UpdateWinStreak, which touches the text and the animator only when the number has changed.
 */
namespace Brindlex.Lobby;

/// <summary>The flame on a stage card that counts the wins in a row.</summary>
public sealed class WinStreakLabel : ZButton
{
    static readonly ButtonStyle dark = Kit.Secondary with { Top = Kit.Plum6, Bottom = Kit.Plum8 };

    readonly ZText currentStreak = new("0", 28, font: Face.Display) { Place = Fill(left: 42, right: 8), Wrap = false };
    readonly WinStreakLabelAnimator animator;
    /// <summary>
    /// -1 means that no streak has been shown yet, so the first number appears without a pop: -1 to
    /// 3 is silent, 3 to 4 pops.
    /// </summary>
    int previousStreak = -1;
    User? user;

    public WinStreakLabel()
        : base(dark)
    {
        Content = [new Picture("fire") { Place = LeftMiddle(9, 34, 34) }, currentStreak];
        animator = AddComponent(new WinStreakLabelAnimator(this));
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
        // The label can be activated before Initialize has supplied a user.
        if (user == null)
            return;
        // Must come before the comparison, as it may change the streak.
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
