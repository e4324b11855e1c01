using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

public sealed partial class VipTierModal
{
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

    public VipTierModal()
    {
        UIEventName = "vip_info";
        Components = [new TopBarBehind()];
        Content.Children =
        [
            new Backdrop
            {
                Glow = (220, 300),
                Floor = 278,
                FloorPaint = new(0xC92667, 0x5C0A34),
            },
            new Rays { Place = BottomCentre(396, 1040, 1040) },
            vipTitleText = ZText.Title("", 54, Across(22, 60, 80), Kit.Gold),
            infoButton = new IconButton(Glyph.Info) { Place = At(20, 24, 56, 56) },
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = At(564, 24, 56, 56) },
            new Node
            {
                Place = AcrossBottom(0, 1136),
                Children =
                [
                    new Picture("shop/rope") { Place = At(6, 186, 180, 140) },
                    new Picture("shop/rope") { Place = At(454, 186, 180, 140) },
                    card = new VipTierCardHolder { Place = At(200, 150, 240, 168), Rotation = 5 },
                    new Picture("crown") { Place = At(160, 84, 96, 96), Rotation = 24 },
                    new Box
                    {
                        Skin = panel,
                        Place = At(12, 342, 616, 150),
                        Children =
                        [
                            progressBar = new VipProgressBar(bare: true) { Place = Across(14, 54, 28) },
                            vipProgressDescriptionText = new ZText("", 18, Kit.Lilac) { Align = TextAlign.Left },
                            expirationTimer = new CaptionClock
                            {
                                Place = FromRight(24, 88, 0, 40),
                                Align = TextAlign.Right,
                            },
                        ],
                    },
                    new Box
                    {
                        Skin = panel with { Fill = new(0x3A1854, 0x2A1040) },
                        Place = At(12, 506, 616, 612),
                        Children =
                        [
                            new ZText(GetTranslation("vip_modal.column.tier"), 18, Kit.Lilac)
                            {
                                Place = At(22, 62, 72, 26),
                            },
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
                                Place = At(12, 98, 592, 504),
                                Children =
                                [
                                    highlight = new Box
                                    {
                                        Skin = ring,
                                        Children =
                                        [
                                            new Chip(
                                                ShopChips.Flag(0xC41F63, Kit.White),
                                                32,
                                                GetTranslation("vip_modal.you")
                                            )
                                            {
                                                Place = FromRight(12, -16, 68, 32),
                                            },
                                        ],
                                    },
                                ],
                            },
                        ],
                    },
                ],
            },
        ];
    }
}
