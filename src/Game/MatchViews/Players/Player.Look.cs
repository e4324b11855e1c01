/*
 * Builds the card's node tree and scales it to a requested width. The nesting keeps motions apart:
 * animators and the pulse of Flash work on body, while Fit scales the card inside it. Icon, badge,
 * winnings and score change are children of the card, so they scale along with it, and they stay
 * inactive until a model or a score calls for them.
 */
namespace Brindlex.MatchViews;

public sealed partial class Player
{
    const float FloatDistance = 22;

    static readonly ChipStyle gain = Badge.Mint with { Font = Face.Display, Text = .68f, Margin = .3f };
    static readonly ChipStyle loss = Badge.Red with { Font = Face.Display, Text = .68f, Margin = .3f };
    /// <summary>
    /// Derives from gain and has to stay below it, since static initializers run in textual order.
    /// </summary>
    static readonly ChipStyle passed = gain with
    {
        Skin = gain.Skin! with { Fill = Kit.Lilac },
        Color = Kit.Ink,
        Text = .56f,
    };

    public Player()
    {
        Place = Centre(CardWidth, CardHeight);
        Children =
        [
            body = new Node
            {
                Children =
                [
                    card = new AvatarWithScoreboard
                    {
                        Children =
                        [
                            flash = new Box(Kit.White, 26) { Place = At(42, 10, 252, 92), Alpha = 0 },
                            iconBackdrop = new Box
                            {
                                Skin = Kit.Glow(Kit.Amber, .9f),
                                Place = At(212, 22, 108, 108),
                                Active = false,
                            },
                            icon = new Token { Place = At(242, 52, 48, 48), Active = false },
                            starburst = new Box
                            {
                                Skin = Kit.Glow(Kit.Gold, .9f),
                                Place = At(184, -38, 130, 100),
                                Active = false,
                            },
                            bestScore = new Badge(TranslationStore.GetTranslation("players.best_score"), Badge.Amber)
                            {
                                Place = FromRight(0, 0, 80, 26),
                                Align = TextAlign.Right,
                                Active = false,
                            },
                            currencyWinnings = new Price("coin", "") { Place = At(262, 60, 60, 34), Active = false },
                            scoreChange = new Chip(gain, 42, "")
                            {
                                Place = FromRight(-4, 10, 42, 42),
                                Align = TextAlign.Right,
                                Active = false,
                            },
                        ],
                    },
                ],
            },
        ];
    }

    void Fit(float width)
    {
        // A width of 382 gives a scale of about 1.3 and a height of about 140; Size carries the
        // scaled measures.
        var scale = width / CardWidth;
        Size = (width, CardHeight * scale);
        card.Scale = scale;
        // Relies on Initialize picking the animator before it calls Fit. On results screens the
        // chip is centred on x = 336, beyond the card's own 294, in units before scaling.
        if (animator is ResultsGamePlayerAnimator)
            scoreChange.Place = At(336 - scoreChange.Width / 2, 38, scoreChange.Width, 36);
    }
}
