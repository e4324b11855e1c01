/*
 * Builds a title and its rays once and starts hidden; Show brings in the title alone, ShowWithRays
 * calls it and then adds the rays, and Hide switches off both.
 */
namespace Brindlex.MatchViews;

/// <summary>The words that announce a daily double over its flying cell, and the rays behind it.</summary>
public sealed class CategoryDailyDoubleAnimator : Node
{
    readonly Rays rays;
    readonly ZText title;

    public CategoryDailyDoubleAnimator()
    {
        Active = false;
        Children =
        [
            rays = new Rays { Place = Centre(900, 900, y: -105) },
            title = ZText.Title(
                TranslationStore.GetTranslation("board.daily_double"),
                72,
                Centre(620, 90, y: 210),
                Kit.Gold
            ),
        ];
    }

    public void ShowWithRays()
    {
        // Comes first, because it switches the rays off.
        Show();
        rays.Appear(.4f);
    }

    public void Show()
    {
        Active = true;
        // QuestionCellAnimator fades this whole node out, so its alpha has to be restored.
        Alpha = 1;
        rays.Active = false;
        title.Appear(.36f);
    }

    public void Hide() => Active = false;
}
