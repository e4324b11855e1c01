/*
 * Opens a dimmed overlay with one text bubble, whose texts are set once in the constructor;
 * PointAt places the bubble over the shuffler and OnOpen shows it.
 */
namespace Brindlex.MatchViews;

/// <summary>The tip that introduces the shuffler.</summary>
public sealed class CategoryShufflerFTUEModal : InfoOverlayModal
{
    readonly Node anchor;
    readonly InfoBubble bubble = new(380);

    public CategoryShufflerFTUEModal()
        : base(dims: true)
    {
        anchor = Add(new Node { Children = [bubble] });
        bubble.SetTexts(
            TranslationStore.GetTranslation("category_shuffler.tip_title"),
            TranslationStore.GetTranslation("category_shuffler.tip"),
            TranslationStore.GetTranslation("ftue.tap_to_dismiss")
        );
    }

    /// <summary>
    /// Size and centre are read once, at the call, so a shuffler that moves later needs another
    /// call.
    /// </summary>
    public void PointAt(Node shuffler) =>
        anchor.Place = Centre(shuffler.Width, shuffler.Height, shuffler.CanvasCentre.X, shuffler.CanvasCentre.Y);

    public override void OnOpen()
    {
        base.OnOpen();
        bubble.Show();
    }
}
