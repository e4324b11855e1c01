/*
 * Lays out a notice with the host, three tokens and two buttons, which both close it. Initialize
 * only stores the close action and OnOpen binds it, so Initialize has to come first.
 */
namespace Brindlex.MatchViews;

/// <summary>Explains the reels.</summary>
public sealed class PowerUpSlotsInfoModal : Modal
{
    readonly ZButton ok,
        cross;
    IModalCloseAction closeAction = null!;

    public PowerUpSlotsInfoModal()
    {
        // The host stands on the screen below, too.
        Overlay.Skin = Kit.DeepDim;
        // The tokens sit at -124, 0 and 124 from the middle, so 96 wide each they leave gaps of
        // 28.
        Content.Children =
        [
            new NoticeBox(HostMood.Happy, "powerup_slots.info.title", "powerup_slots.info.message")
            {
                Pictures =
                [
                    new Token(PowerUpType.Bomb.Icon()) { Place = Centre(96, 96, -124) },
                    new Token(PowerUpType.ExtraTime.Icon()) { Place = Centre(96, 96) },
                    new Token(Glyph.Lock) { Place = Centre(96, 96, 124) },
                ],
                Children = [ok = NoticeBox.MainButton("ok"), cross = IconButton.Close()],
            },
        ];
    }

    /// <summary>
    /// Gives way to a modal opened above it, so the two are not seen together.
    /// </summary>
    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(IModalCloseAction close) => closeAction = close;

    public override void OnOpen()
    {
        Bind(ok, closeAction);
        Bind(cross, closeAction);
    }
}
