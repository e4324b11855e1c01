namespace Brindlex.Services;

/// <summary>
/// The game's own advertisement: a word from one of the show's invented sponsors. A scene that adds one to its modals has
/// advertisements. It can be closed at any time, but counts as watched only once its bar has run out.
/// </summary>
public sealed partial class HouseAdPanel : Modal, IAdPanel
{
    public const float RewardedSeconds = 5,
        InterstitialSeconds = 2.5f;

    static readonly string[] sponsors = ["coffee", "rocket", "couch", "plant", "cupcake"];

    readonly ModalView modalView;
    readonly IModal wrapped;
    readonly Picture product;
    readonly ZText brand,
        slogan,
        hint;
    readonly Bar timeLeft;
    readonly ZButton closeButton,
        continueButton;
    Action<bool>? onClosed;
    Tween? running;
    int sponsor = LookChance.Rand.Next(sponsors.Length);
    bool watched;

    public static void AddTo(ModalView modalView) => HouseAds.Panel = new HouseAdPanel(modalView);

    public void Show(bool rewarded, Action<bool> onClosed)
    {
        this.onClosed = onClosed;
        watched = false;
        var name = sponsors[++sponsor % sponsors.Length];
        product.Path = name;
        brand.Text = TranslationStore.GetTranslation($"house_ad.{name}.brand");
        slogan.Text = TranslationStore.GetTranslation($"house_ad.{name}.slogan");
        hint.Text = TranslationStore.GetTranslation(rewarded ? "house_ad.watch_to_the_end" : "house_ad.back_shortly");
        timeLeft.Active = true;
        hint.Active = true;
        continueButton.Active = false;
        modalView.Open(wrapped);
        product.Appear(.5f);
        running = this.Animate(
                1,
                0,
                rewarded ? RewardedSeconds : InterstitialSeconds,
                part => timeLeft.Value = part,
                Ease.Linear
            )
            .Then(() =>
            {
                watched = true;
                timeLeft.Active = false;
                hint.Active = false;
                if (rewarded)
                    continueButton.RiseIn();
                else
                    modalView.ForceClose(wrapped);
            });
    }

    public override void OnOpen()
    {
        var close = modalView.CreateCloseAction(wrapped);
        Bind(closeButton, close);
        Bind(continueButton, close);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        End();
    }

    // The scene can be taken away in the middle of an advertisement, and the service must hear that it is over.
    protected override void Destroyed()
    {
        base.Destroyed();
        if (HouseAds.Panel == this)
            HouseAds.Panel = null;
        End();
    }

    void End()
    {
        running?.Cancel();
        var closed = onClosed;
        onClosed = null;
        closed?.Invoke(watched);
    }

    // Above the top bar, which lies above the other modals.
    protected override void Created() => Lift(SortingLayer.Fade, -1);
}
