namespace Brindlex.MatchViews;

/// <summary>The whole studio celebrates a jackpot.</summary>
public sealed class JackpotWonOverlay : Node
{
    readonly Node prize;

    public JackpotWonOverlay()
    {
        Active = false;
        Children =
        [
            new Box { Skin = Kit.Dim, Bleed = true },
            new Rays(Rays.Amber),
            prize = new Node
            {
                Place = Centre(600, 420),
                Children =
                [
                    new Picture("trophy") { Place = TopCentre(0, 280, 280) },
                    ZText.Title(
                        TranslationStore.GetTranslation("results.jackpot_won"),
                        80,
                        AcrossBottom(0, 110),
                        Kit.Gold
                    ),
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
    }

    public Tween Hide() => this.FadeOut();
}
