/*
 * Shows the page of a single power-up in a box with an OK button. Initialize puts in the page and
 * stores both actions, so it must run before OnOpen binds the button. Dismissal then passes on to
 * the caller's action.
 */
namespace Brindlex.MatchViews;

/// <summary>Explains a power-up that the reels show for the first time.</summary>
public sealed class PowerUpInfoModal : Modal
{
    readonly Node page;
    readonly ZButton ok;
    IModalCloseAction closeAction = null!;
    Action? onDismiss;

    public PowerUpInfoModal() =>
        Content.Children = [
            new HostBox(PowerUpInfoPage.BoxHeight, HostMood.Happy)
            {
                Children =
                [
                    page = new Node { Place = PowerUpInfoPage.InBox },
                    new Badge(TranslationStore.GetTranslation("powerups.new"), Badge.Mint)
                    {
                        Place = At(24, -14, 70, 38),
                        Align = TextAlign.Left,
                    },
                    ok = NoticeBox.MainButton("ok"),
                ],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(PowerUpType type, Action? dismissed, IModalCloseAction close)
    {
        onDismiss = dismissed;
        closeAction = close;
        // The old page goes first, so that initializing the modal again does not lay one page over
        // another.
        page.DestroyChildren();
        page.Add(new PowerUpInfoPage(type));
    }

    /// <summary>
    /// Bound here and not in the constructor, because the close action arrives only with
    /// Initialize.
    /// </summary>
    public override void OnOpen() => Bind(ok, closeAction);

    /// <summary>
    /// The action is optional, and null simply means that nobody is told.
    /// </summary>
    public override void OnDismiss() => onDismiss?.Invoke();
}
