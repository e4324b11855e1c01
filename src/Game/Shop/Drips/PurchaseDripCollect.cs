/*
 * Shows a running pack in one of three states and pays out its portion. Refresh derives the state
 * from the server time, the helper and the claiming flag, then sets colours, button and countdown
 * to match. Claim raises the flag and starts the flight to the top bar; Pay, run on its
 * completion, lowers the flag and calls the claim callback. Initialize must run before any of
 * this, as Refresh needs the helper.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>A running daily pack: today's portion to collect, or the time to the next. It goes by the server's clock.</summary>
public sealed class PurchaseDripCollect : Box
{
    const string DAYS_LEFT_KEY = "zd_gb_drip.shop.days_left";
    const float DESATURATION_LEVEL = .9f;

    enum State
    {
        Available,
        Used,
        Offline,
    }

    readonly PurchaseIcon icon;
    readonly Amount portion;
    readonly ZText daysLeft;
    readonly ZButton collectButton;
    readonly CaptionClock clock;
    readonly Node offlineContainer;
    PurchaseDripHelper helper = null!;
    Action<PurchaseDripHelper> onClaimAction = null!;
    State state;
    /// <summary>
    /// True from the tap until the flight lands. The claim callback runs only after landing, so
    /// until then this flag is what keeps the button from being used again.
    /// </summary>
    bool claiming;

    public PurchaseDripCollect(Purchase purchase)
    {
        Children =
        [
            icon = new PurchaseIcon { Place = At(10, -10, 146, 122) },
            new ZText(purchase.Name, 27, font: Face.Display)
            {
                Place = At(164, 11, 240, 32),
                Align = TextAlign.Left,
                Shadow = Kit.TextDrop,
            },
            portion = new Amount(null, "") { Place = At(164, 44, 0, 36), Align = TextAlign.Left },
            daysLeft = new ZText("", 18) { Place = At(164, 80, 200, 26), Align = TextAlign.Left },
            collectButton = new ZButton(Kit.Primary, GetTranslation("zd_gb_drip.shop.collect")),
            clock = new CaptionClock(GetTranslation("zd_gb_drip.clock_text"))
            {
                Place = FromRight(16, 68, 0, 36),
                Align = TextAlign.Right,
            },
            offlineContainer = new Tag(GetTranslation("offline")) { Place = At(420, 68, 164, 36) },
        ];
        icon.Set(purchase.Reference);
        collectButton.SetAction(Claim);
    }

    public void Initialize(PurchaseDripHelper dripHelper, Action<PurchaseDripHelper> onClaim)
    {
        helper = dripHelper;
        onClaimAction = onClaim;
        portion.Icon = ShopArt.Of(helper.ItemReference);
        portion.Text = TextFormatter.Cash(helper.DripQuantity);
        Refresh();
    }

    public void Refresh()
    {
        // The order matters: without server time the helper is not asked at all. A portion in
        // flight counts as Used.
        state =
            !Vesker.HasServerTime ? State.Offline
            : helper.IsDripClaimAvailable() && !claiming ? State.Available
            : State.Used;
        var available = state == State.Available;
        var tint = available ? ShopTint.Of(helper.ItemReference) : ShopTint.Spent;
        Skin = tint.Tile(tint.Light(84, 56, 120));
        icon.GroupGrey = available ? 0 : DESATURATION_LEVEL;
        daysLeft.Text = GetTranslation(DAYS_LEFT_KEY, helper.DaysLeft);
        collectButton.Usable = available;
        collectButton.Place = available ? At(420, 24, 164, 64) : At(420, 10, 164, 52);
        offlineContainer.Active = state == State.Offline;
        // Stopped before the state is looked at, so that a countdown from an earlier pass does not
        // run on. Only Used with a known next claim time starts it again.
        clock.StopTicking();
        clock.Active = false;
        if (state != State.Used || helper.GetDripNextClaimDateTime() is not { } next)
            return;
        clock.Initialize(() => next - SystemTime.Now, () => SystemTime.Now >= next, Refresh);
        clock.Active = true;
        clock.StartTicking();
    }

    protected override void Update()
    {
        // True when the card is out of step: server time is back while Offline is shown, or gone
        // while another state is shown.
        if (Vesker.HasServerTime == (state == State.Offline))
            Refresh();
    }

    void Claim()
    {
        // The portion may have lapsed since the card was drawn, so it is checked again; a refusal
        // only redraws.
        if (!Vesker.HasServerTime || !helper.IsDripClaimAvailable())
        {
            Refresh();
            return;
        }
        claiming = true;
        Refresh();
        TopBarPro.SendUpAndAdd(
            helper.ItemReference,
            helper.DripQuantity,
            portion,
            new() { RevertTopBarStateAfter = true, OnComplete = Pay }
        );
    }

    void Pay()
    {
        // Lowered before the closing Refresh, which would otherwise read Used even if the portion
        // were still open.
        claiming = false;
        // The last claim day may have ended during the flight.
        if (helper.IsDripClaimAvailable())
            onClaimAction(helper);
        TopBarPro.UpdateContents();
        // The card may have been removed during the flight; the claim above is made all the same.
        if (this.Exists())
            Refresh();
    }
}
