namespace Brindlex.MatchViews;

/// <summary>Explains the reels.</summary>
public sealed class PowerUpSlotsInfoModal : Modal
{
    readonly ZButton ok, cross;
    IModalCloseAction closeAction = null!;

    public PowerUpSlotsInfoModal() => Content.Children =
    [
        new HostBox(520, HostMood.Happy, TranslationStore.GetTranslation("powerup_slots.info.title")) { Children =
        [
            new Box { Skin = Kit.Treat, Place = At(40, 118, 480, 132), Children =
            [
                new Token(PowerUpType.Bomb.Icon()) { Place = Centre(96, 96, -124) },
                new Token(PowerUpType.ExtraTime.Icon()) { Place = Centre(96, 96) },
                new Token(Glyph.Lock) { Place = Centre(96, 96, 124) },
            ] },
            new ZText(TranslationStore.GetTranslation("powerup_slots.info.message"), 23, Kit.SoftInk) { Place = At(44, 264, 472, 136) },
            ok = PowerUpInfoPage.OkButton(),
            cross = IconButton.Close(),
        ] },
    ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(IModalCloseAction close) => closeAction = close;

    public override void OnOpen()
    {
        Bind(ok, closeAction);
        Bind(cross, closeAction);
    }
}
