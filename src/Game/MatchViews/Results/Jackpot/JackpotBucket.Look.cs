namespace Brindlex.MatchViews;

public sealed partial class JackpotBucket
{
    static readonly Skin glow = Kit.Glow(Kit.Amber, .6f),
        gold = new() { Fill = Kit.AmberFill, Radius = 19 };

    public JackpotBucket()
    {
        Place = Fill(20, 140, 20, 60);
        Active = false;
        Children =
        [
            new Box { Skin = Kit.Panel },
            Background = new Box { Skin = glow, Place = TopCentre(-40, 560, 280) },
            ZText.Title(TranslationStore.GetTranslation("results.jackpot"), 64, Across(28, 76), Kit.Gold),
            lockHolder = new Box
            {
                Skin = Kit.LockDisc,
                Place = FromRight(60, 32, 68, 68),
                Children = [new Glyph(Glyph.Lock) { Place = Inset(14) }],
            },
            tiersContainer = new Node
            {
                Place = Fill(24, 170, 24, 110),
                Children =
                [
                    new Box
                    {
                        Skin = Kit.Well with { Radius = 22 },
                        Place = new(0, (0, 1), (58, -3), (102, 3)),
                        Children =
                        [
                            fill = new Box
                            {
                                Skin = gold,
                                Place = Inset(3),
                                Growth = Growth.Up,
                            },
                        ],
                    },
                    JackpotBucketAvatar = new JackpotBucketAvatar { Place = Anchored(0, 96, 96, x: 80) },
                ],
            },
        ];
    }
}
