/*
 * Sells hearts and shows how many the player holds. Initialize must run before the modal opens,
 * because it stores the close action that OnOpen binds and fills the row of packs. OnOpen also
 * puts the top bar into challenge mode and starts the clock, and Activated keeps redrawing the
 * hearts. ImmediatelyOnClose gives the top bar back and then runs the caller's callback.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The packs of hearts, under the hearts that the player has and the time to the next.</summary>
public sealed class HeartPackModal : Modal
{
    /// <summary>
    /// Limits the pictures, not the hearts a player can hold: with 9 held out of 10, seven full
    /// hearts are drawn.
    /// </summary>
    const int MostHeartsShown = 7;

    readonly Row hearts,
        packs;
    readonly CaptionClock nextHeart;
    readonly ZText allFull;
    readonly ZButton closeButton = IconButton.Close();
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// The action that undoes the challenge mode of the top bar, kept from opening until closing.
    /// </summary>
    Action? immediatelyOnClose,
        unlockTopBar;

    public HeartPackModal()
    {
        Overlay.Skin = Kit.DeepDim;
        UIEventName = "challenge_energy_store";
        Content.Add(
            Kiosk.WithHost(
                ZText.Title(GetTranslation("store.hearts.title"), 48, Fill(), Kit.Gold),
                closeButton,
                new Box
                {
                    Skin = Kit.Well with { Radius = 28 },
                    Place = At(18, 156, 588, 120),
                    Children =
                    [
                        hearts = new Row(4) { Place = Fill(left: 20) },
                        nextHeart = new CaptionClock(GetTranslation("challenge_mode.heart_next_in"))
                        {
                            Place = RightMiddle(20, 0, 44),
                            Align = TextAlign.Right,
                        },
                        allFull = new ZText(GetTranslation("challenge_mode.hearts_full"), 23)
                        {
                            Place = RightMiddle(28, 160, 44),
                            Align = TextAlign.Right,
                        },
                    ],
                },
                packs = new Row(12) { Place = Across(314, 292), Gravity = Gravity.Middle }
            )
        );
    }

    public void Initialize(IModalCloseAction close, Action<PurchaseFlowData> purchaseAction, Action? onClosing)
    {
        closeAction = close;
        immediatelyOnClose = onClosing;
        // Initialize can run again on the same modal, and the old packs would otherwise stay
        // beside the new ones.
        packs.DestroyChildren();
        foreach (
            var purchase in PurchaseHelper.RetrievePurchasesWithItemReference(
                ChallengeEnergyStore.ITEM_REFERENCE,
                Vesker.User
            )
        )
            packs.Add(new PurchaseRow(188, 292)).Set(purchase, request => purchaseAction(new(request)));
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        // A second opening without a close in between keeps the first unlock action instead of
        // locking again and losing it.
        unlockTopBar ??= TopBarPro.ActivateAndLockChallengeMode(new() { OnComplete = () => TopBarPro.ShowBar() });
        nextHeart.Initialize(() => ChallengeEnergyStore.TimeUntilNextEnergy);
        nextHeart.StartTicking();
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // Releases the challenge mode before the normal mode is set. The field goes by ref so that
        // it can be cleared, which lets the next OnOpen take a new lock.
        ActionExtensions.InvokeOnce(ref unlockTopBar);
        // Coins come back, unless the screen below holds the hearts in their place.
        TopBarPro.ActivateAndLockNormalMode()();
        // Comes last so that a caller who wants the bar hidden again, as HeartPurchaseFlow may,
        // has the final say over the mode set above.
        immediatelyOnClose?.Invoke();
    }

    protected override void Activated() => Repeat(.5, ShowHearts);

    void ShowHearts()
    {
        var capacity = Math.Min(ChallengeEnergyStore.ChallengeEnergyCapacity, MostHeartsShown);
        // The pictures are rebuilt only when their number changes; the other runs of this repeated
        // method just recolour them.
        if (hearts.Children.Count != capacity)
        {
            // Shares 330 among the hearts, less the row's gap of 4: five get 330 / 5 - 4 = 62, the
            // largest size, and seven get 47 - 4 = 43.
            var size = Math.Min(62, 330 / capacity - 4);
            hearts.DestroyChildren();
            hearts.Children = Make(
                capacity,
                _ => new Picture("heart") { Place = Centre(size, size), SilhouetteColor = Kit.White }
            );
        }
        foreach (var (i, heart) in hearts.Children.Cast<Picture>().Index())
        {
            var held = i < ChallengeEnergyStore.CurrentChallengeEnergy;
            heart.Silhouette = held ? 0 : 1;
            heart.Alpha = held ? 1 : .16f;
        }
        // The clock and the text of full hearts share the right-hand side, so just one of them is
        // visible.
        allFull.Active = ChallengeEnergyStore.EnergyCapped;
        nextHeart.Active = !allFull.Active;
    }
}
