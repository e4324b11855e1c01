/*
 * Shows one subject's progress and doubles as a button. UpdateProgress chooses between a one-line
 * and a two-line layout and marks a full count. The nameplate stays hidden until
 * PrepareForInfoOverlay lifts it above the overlay; ResetAfterShowingInfoOverlay undoes that and
 * may be called without it. TriggerUpgradeAnimation sends off a copy of the icon, so the button
 * itself stays whole.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>One subject in the bank: how many of its collectibles are there, and how many the next set takes.</summary>
public sealed class ZDBankModalSubject : ZButton
{
    /// <summary>From here on the two counts are too long for one line.</summary>
    const int LongCount = 100;

    static readonly Skin done = Kit.Well with { Stroke = new(3, Kit.Mint), Glow = new(0, 0, 12, Kit.Mint.Fade(.35f)) };
    static readonly Skin named = Kit.Well with { Fill = Kit.Plum6 };

    readonly Box progress,
        nameplate;
    readonly Token icon;
    readonly Mark checkMark;
    readonly ZText text,
        goal;
    readonly Bar bar;
    /// <summary>
    /// Set only while the nameplate is lifted.
    /// </summary>
    Lift? aboveOverlay;

    public ZDBankModalSubject(Collectible subject)
    {
        SubjectReference = subject.Reference;
        Children =
        [
            progress = new Box
            {
                Children =
                [
                    icon = new Token(subject.Icon()) { Place = At(7, 8, 62, 62) },
                    text = new ZText("", 26, font: Face.Display) { Wrap = false },
                    goal = new ZText("", 15, Kit.Lilac) { Place = At(70, 32, 68, 20), Wrap = false },
                    bar = new Bar(Bar.Mint),
                    checkMark = new Mark { Place = At(-3, -5, 30, 30) },
                ],
            },
            nameplate = new Box
            {
                Skin = named,
                Active = false,
                Children =
                [
                    new Picture(subject.Icon()) { Place = TopCentre(4, 46, 46) },
                    new ZText(subject.Name, 18) { Place = Across(48, 26, 4), Wrap = false },
                ],
            },
        ];
    }

    public string SubjectReference { get; }

    public void UpdateProgress(long amount, long required, bool max)
    {
        // A requirement of 0 is met by an amount of 0, so the division for the bar below is not
        // reached with a zero divisor.
        var full = amount >= required;
        // With 40 required, both counts share one line without spaces; with 250, the amount stands
        // alone and "/ 250" goes on a second line. At the top level a fixed text replaces both.
        text.Text =
            max ? GetTranslation("zd_bank_info.max_collectible_text")
            : required < LongCount ? TextFormatter.CashFraction(amount, required).Replace(" ", "")
            : TextFormatter.Cash(amount);
        goal.Text = max || required < LongCount ? "" : $"/ {TextFormatter.Cash(required)}";
        // A lone line sits lower, at 12; with the goal beneath it moves up to 3, and the bar moves
        // down from 48 to 55.
        text.Place = At(70, goal.Text == "" ? 12 : 3, 68, 32);
        bar.Place = goal.Text == "" ? At(76, 48, 56, 16) : At(76, 55, 56, 14);
        // The cast avoids whole-number division: 30 of 40 gives .75 instead of 0. A surplus stops
        // at 1.
        bar.Value = full ? 1 : (float)amount / required;
        checkMark.Active = full;
        progress.Skin = full ? done : Kit.Well;
    }

    public void PrepareForInfoOverlay()
    {
        nameplate.Active = true;
        // A second call before the reset keeps the first lift; a new one would overwrite the only
        // reference through which it can be ended.
        aboveOverlay ??= nameplate.Lift(SortingLayer.Modals, 1, touchable: false);
    }

    public void ResetAfterShowingInfoOverlay()
    {
        nameplate.Active = false;
        aboveOverlay?.End();
        aboveOverlay = null;
    }

    /// <summary>A copy of its collectible flies into the pot.</summary>
    public void TriggerUpgradeAnimation(Node pot, float delay)
    {
        // Starts as a child of this button, so that the icon's own place is valid for it; it then
        // moves to the parent without changing its position on screen.
        var find = Add(new Token(icon.Path) { Place = icon.Place });
        find.SetParent(Parent, keepWorldPlacement: true);
        find.ScaleTo(.3f, .6f, Ease.InQuad).After(delay);
        // The copy destroys itself on arrival, so that repeated upgrades leave none behind.
        find.FlyTo(pot, .6f).After(delay).Then(find.Destroy);
    }
}
