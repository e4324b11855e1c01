/*
 * Draws the starting state in the constructor and plays a match's gains on top of it when
 * AnimateProgress is called. That call flashes the icon, then handles pieces paid as experience
 * and pieces added to the count separately, so one reward can do both. The count runs from
 * initialAmount, which stays as constructed.
 */
namespace Brindlex.Lobby;

/// <summary>The tile of one mastery piece: how many are held of those that the tier needs.</summary>
public sealed class MasteryItemView : Box
{
    const float DELAY_BEFORE_XP_TWEEN = .6f,
        DELAY_BETWEEN_POPS = .8f,
        POP_IN_TIME = .4f,
        POP_IN_SCALE = 1.2f,
        TWEEN_AMOUNT_TIME = .4f;

    static readonly Color unownedColor = Kit.Plum4;

    readonly Picture icon = new() { Place = TopCentre(10, 76, 76), SilhouetteColor = Kit.Cream };
    readonly ZText amountText = new("", 23, font: Face.Display) { Place = AcrossBottom(6, 32, 4) };
    readonly Mark checkmark = new() { Place = FromRight(-6, -8, 36, 36) };
    readonly Particles sparkles = new(Sparks.Burst) { Place = TopCentre(10, 76, 76) };
    readonly ItemAnimator xp = new("xp") { Place = At(-10, -14, 48, 48), Active = false };
    readonly ZText xpAmount = ZText.Title("", 20, BottomCentre(-22, 80, 26));
    readonly int initialAmount,
        required;

    public MasteryItemView(MasteryItem model, int owned, int required)
    {
        Model = model;
        initialAmount = owned;
        this.required = required;
        Skin = Kit.Well;
        Place = Centre(108, 126);
        Children = [icon, amountText, checkmark, sparkles, xp];
        xp.Add(xpAmount);
        // Falls back to the puzzle picture when the stage, its look or the corner at this index is
        // missing.
        icon.Path = model.Stage?.Look?.Corners.ElementAtOrDefault(model.Index) ?? "puzzle";
        icon.Tint = owned > 0 ? Kit.White : unownedColor;
        // A tile that starts complete has its tick from the beginning; CountUp adds it to the
        // others.
        checkmark.Active = owned >= required;
        amountText.Text = TextFormatter.Fraction(owned, required);
    }

    public MasteryItem Model { get; }

    public void AnimateProgress(StageMasteryHelper.RewardedMasteryItemInfo info)
    {
        icon.Tint = Kit.White;
        sparkles.Burst(14);
        PopAndGlow();
        // Three pieces paid as experience at 50 each fly up as 150.
        if (info.RewardedAsXp > 0)
            FlyXp(info.XpPerItem * info.RewardedAsXp);
        if (info.Granted > 0)
            CountUp(initialAmount + info.Granted);
    }

    static void Pop(Node node) => TweenHelper.PopIn(node, POP_IN_SCALE, POP_IN_TIME);

    void PopAndGlow()
    {
        Pop(icon);
        // The silhouette rises in half the pop's time and runs back in the other half, so flash
        // and pop end together.
        icon.Animate(0, 1, POP_IN_TIME / 2, amount => icon.Silhouette = amount).PingPong(1);
    }

    // The experience has been granted already: this only lets the top bar catch up.
    void FlyXp(int amount)
    {
        TopBarPro.ShowBar();
        xpAmount.Text = TextFormatter.Cash(amount);
        xp.Active = true;
        Pop(xp);
        // The pop takes .4, so waiting .6 lets it finish before the icon leaves for the bar.
        this.Delay(
            DELAY_BEFORE_XP_TWEEN,
            () =>
            {
                Audio.Play("awardXp");
                xp.SendUp(TopBarPro.LevelBar.Icon, onHitTarget: () => TopBarPro.CommitLevelChanges());
            }
        );
    }

    void CountUp(int total)
    {
        Pop(amountText);
        TweenHelper.TweenCount(
            amountText,
            initialAmount,
            total,
            TWEEN_AMOUNT_TIME,
            count => TextFormatter.Fraction((int)count, required)
        );
        // Celebrates only when this count crosses the requirement. Of 5 needed, 3 to 5 does; 3 to
        // 4 falls short, and 5 to 6 was complete before.
        if (total < required || initialAmount >= required)
            return;
        // The wait outlasts the .4 of counting, so the tick follows the final number.
        this.Delay(
            DELAY_BETWEEN_POPS,
            () =>
            {
                PopAndGlow();
                checkmark.Active = true;
                Pop(checkmark);
            }
        );
    }
}
