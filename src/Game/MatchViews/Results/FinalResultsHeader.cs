namespace Brindlex.MatchViews;

/// <summary>The title over the standings. It keeps the verdict to itself until the scores have been counted.</summary>
public sealed class FinalResultsHeader : Node
{
    readonly Rays rays;
    readonly ZText title;
    readonly Confetti confetti;

    public FinalResultsHeader()
    {
        Alpha = 0;
        Children =
        [
            rays = new Rays { Place = Anchored((.5f, .72f), 1280, 1280), Active = false },
            confetti = new Confetti
            {
                Place = Fill(bottom: 240),
                Active = false,
                Bleed = true,
            },
            title = ZText.Title(
                TranslationStore.GetTranslation("results.title"),
                65,
                Anchored((.5f, .93f), 600, 96, y: 26)
            ),
        ];
    }

    public void SlideIn()
    {
        this.FadeTo(1, .2f);
        title.SlideFrom((0, 120), .35f, Ease.OutBack);
    }

    /// <param name="alone">There was nobody to beat, as in a tournament, where a board decides the places.</param>
    public void ShowVerdict(bool won, bool alone)
    {
        if (!won)
            return;
        title.Text = TranslationStore.GetTranslation(alone ? "results.well_played" : "results.you_win");
        title.TextSize = 80;
        title.Color = Kit.Gold;
        title.Slam();
        rays.Appear(.5f);
        confetti.Throw();
    }
}
