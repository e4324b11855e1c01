namespace Brindlex.MatchViews;

/// <summary>The whole studio celebrates a jackpot.</summary>
public sealed class JackpotWonOverlay : Node
{
    const float CountSeconds = 1.6f;

    readonly Node prize;
    readonly Amount coins;
    readonly long won;

    public JackpotWonOverlay(long won)
    {
        this.won = won;
        Active = false;
        Children =
        [
            new Box { Skin = Kit.Dim, Bleed = true },
            new Rays(Rays.Amber),
            prize = new Node
            {
                Place = Centre(600, 520),
                Children =
                [
                    new Picture("trophy") { Place = TopCentre(0, 280, 280) },
                    ZText.Title(
                        TranslationStore.GetTranslation("results.jackpot_won"),
                        80,
                        AcrossBottom(100, 110),
                        Kit.Gold
                    ),
                    coins = new Amount("coin", "0") { Place = BottomCentre(0, 80, 80) },
                ],
            },
            new Confetti(160, 4),
        ];
    }

    public void Show()
    {
        this.FadeIn();
        prize.Appear(.5f);
        Audio.Play("resultsWin");
        this.Count(0, won, CountSeconds, amount => coins.Text = TextFormatter.Commas(amount));
    }

    public Tween Hide() => this.FadeOut();
}
