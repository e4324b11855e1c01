/*
 * Lays out a grid of buttons that each call one static operation of the top bar, so its animations
 * can be tried by hand. The constructor builds the table of names and actions, turns it into
 * buttons, then adds the picture that flights start from, the bar and a modal host. Created
 * finishes the wiring once those children exist. Staging and committing are separate buttons, so
 * several changes can be staged before one commit.
 */
using Brindlex.App;

namespace Brindlex.Gallery;

/// <summary>Every animation of the top bar behind a button of its own.</summary>
sealed class TopBarSandbox : Node
{
    /// <summary>
    /// Gives the sandbox a modal host of its own, which Created hands to the top bar for its
    /// buttons.
    /// </summary>
    sealed class Modals : ModalHost;

    public TopBarSandbox()
    {
        // These two settings are shared by several buttons. The combined case is made with a
        // with-copy, which leaves the shared object unchanged for the others.
        var instant = new TopBarAnimProperties { SkipAnimation = true };
        var floating = new TopBarAnimProperties { ShowQuantityChange = true };
        Source = new Picture("pot") { Place = BottomCentre(40, 96, 96) };
        (string Name, Action Act)[][] rows =
        [
            [("Show", () => TopBarPro.ShowBar()), ("Show at once", () => TopBarPro.ShowBar(instant))],
            [("Hide", () => TopBarPro.HideBar()), ("Hide at once", () => TopBarPro.HideBar(instant))],
            [
                ("Level up", () => Vesker.User.GrantXp(Vesker.User.XpRemainingToLevel)),
                ("Commit level", () => TopBarPro.CommitLevelChanges(new() { RevertTopBarStateAfter = true })),
                ("Level at once", () => TopBarPro.CommitLevelChanges(instant)),
            ],
            [
                ("Stage coins", () => TopBarPro.AddSoftCurrency(100)),
                ("Commit coins", () => TopBarPro.CommitSoftCurrencyChanges(floating)),
                ("Coins at once", () => TopBarPro.CommitSoftCurrencyChanges(floating with { SkipAnimation = true })),
            ],
            [
                ("Stage gems", () => TopBarPro.AddHardCurrency(100)),
                ("Commit gems", () => TopBarPro.CommitHardCurrencyChanges(floating)),
                ("Gems at once", () => TopBarPro.CommitHardCurrencyChanges(floating with { SkipAnimation = true })),
            ],
            [
                Flight("Fly coins", "soft_currency", 23580),
                Flight("Fly gems", "hard_currency", 5),
                Flight("Fly hearts", "challenge_energy", 2),
            ],
            [Flight("Fly stars", "xp", 20), Flight("Fly tokens", "regular_spinner_token", 3)],
        ];
        Add(new Backdrop());
        // Cells are 204 apart across and 80 down, which leaves gaps of 12 and 16 around a 192 by
        // 64 button. The third button of the first row starts at 20 + 204 * 2 = 428 and ends at
        // 620; a fourth would start at 632.
        for (var row = 0; row < rows.Length; row++)
            foreach (var (column, (name, act)) in rows[row].Index())
                Add(new ZButton(Kit.Secondary, name) { Place = At(20 + 204 * column, 360 + 80 * row, 192, 64) })
                    .SetAction(act);
        Add(Source);
        Add(new TopBarPro());
        Add(new Modals());
    }

    /// <summary>
    /// Start point of the flights. It is public because the top-bar-coins view launches a flight
    /// from it as well.
    /// </summary>
    public Node Source { get; }

    /// <summary>
    /// Relies on the constructor having added both the bar and the modal host, since it uses the
    /// bar's static instance and searches for the host. The bar is then shown without animation, so
    /// the sandbox starts from a settled state.
    /// </summary>
    protected override void Created()
    {
        TopBarPro.Instance.InitializeButtons(() => { }, () => { }, () => { }, Find<Modals>()!);
        TopBarPro.ShowBar(new() { SkipAnimation = true });
    }

    (string, Action) Flight(string name, string item, int amount) =>
        (
            name,
            () => TopBarPro.SendUpAndAdd(item, amount, Source, tokenSettings: new() { RevertTopBarStateAfter = true })
        );
}
