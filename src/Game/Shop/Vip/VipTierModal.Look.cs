using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

public sealed partial class VipTierModal
{
    // The share of a tall window's extra height that goes to the card; the ladder has the rest.
    const float Sinks = .45f,
        StandingFoot = 318;

    static readonly Skin panel = Kit.Panel with { Radius = 32 };
    static readonly Skin ring = new()
    {
        Fill = Kit.White.Fade(0),
        Radius = 20,
        Stroke = Kit.Ring(Kit.Cream, 4),
    };
    static readonly (string Picture, string Key)[] columns =
    [
        ("gem", "gems"),
        ("xp", "xp"),
        ("puzzle", "finds"),
        ("pot", "pot"),
        ("gift", "extra"),
    ];

    readonly Backdrop backdrop;
    readonly Node standing;

    public VipTierModal()
    {
        UIEventName = "vip_info";
        Components = [new TopBarBehind()];
        Content.Children =
        [
            backdrop = new Backdrop
            {
                Glow = (220, 300),
                Floor = 278,
                FloorPaint = new(0xC92667, 0x5C0A34),
            },
            new Rays { Place = Spread(-200, -300, 1040, 1040, Sinks) },
            vipTitleText = ZText.Title("", 54, Across(22, 60, 80), Kit.Gold),
            infoButton = new IconButton(Glyph.Info) { Place = At(20, 24, 56, 56) },
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = At(564, 24, 56, 56) },
            new Picture("shop/rope") { Place = Spread(6, 186, 180, 140, Sinks) },
            new Picture("shop/rope") { Place = Spread(454, 186, 180, 140, Sinks) },
            standing = new Node
            {
                Place = Spread(0, 0, 640, StandingFoot, Sinks),
                Pivot = (.5f, 0),
                Children =
                [
                    card = new VipTierCardHolder { Place = At(200, 150, 240, 168), Rotation = 5 },
                    new Picture("crown") { Place = At(160, 84, 96, 96), Rotation = 24 },
                ],
            },
            new Box
            {
                Skin = panel,
                Place = Spread(12, 342, 616, 150, Sinks),
                Children =
                [
                    progressBar = new VipProgressBar(bare: true) { Place = Across(14, 54, 28) },
                    vipProgressDescriptionText = new ZText("", 18, Kit.Lilac) { Align = TextAlign.Left },
                    expirationTimer = new CaptionClock { Place = FromRight(24, 88, 0, 40), Align = TextAlign.Right },
                ],
            },
            new Box
            {
                Skin = panel with { Fill = new(0x3A1854, 0x2A1040) },
                Place = Spread(12, 506, 616, 612, Sinks, grow: 1 - Sinks),
                Children =
                [
                    new ZText(GetTranslation("vip_modal.column.tier"), 18, Kit.Lilac) { Place = At(22, 62, 72, 26) },
                    .. columns.Select(
                        (column, i) =>
                            new Node
                            {
                                Place = At(
                                    12 + VipTier.FirstColumn + i * VipTier.ColumnWidth,
                                    14,
                                    VipTier.ColumnWidth,
                                    74
                                ),
                                Children =
                                [
                                    new Picture(column.Picture) { Place = TopCentre(0, 46, 46) },
                                    new ZText(GetTranslation("vip_modal.column." + column.Key), 18, Kit.Lilac)
                                    {
                                        Place = AcrossBottom(0, 26),
                                    },
                                ],
                            }
                    ),
                    ladder = new Node
                    {
                        Place = Fill(12, 98, 12, 10),
                        Children =
                        [
                            highlight = new Box
                            {
                                Skin = ring,
                                Children =
                                [
                                    new Chip(ShopChips.Flag(0xC41F63, Kit.White), 32, GetTranslation("vip_modal.you"))
                                    {
                                        Place = At(80, -16, 68, 32),
                                    },
                                ],
                            },
                        ],
                    },
                ],
            },
        ];
    }

    protected override void Activated() => Resized();

    protected override void Resized()
    {
        var extra = Height - Viewport.LeastHeight;
        standing.Scale = 1 + extra * .8f * Sinks / StandingFoot;
        backdrop.Floor = 278 - (1 - Sinks) * extra;
        PlaceRows();
    }
}
