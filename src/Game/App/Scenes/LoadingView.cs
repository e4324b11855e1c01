namespace Brindlex.App;

/// <summary>The scene between two scenes: the closed curtain, or the art of a promotion that is running.</summary>
public sealed class LoadingView : Node
{
    public LoadingView() => Children = [new Drapes()];

    protected override void Created()
    {
        Lift(SortingLayer.Fade, 1);
        var promotion = Vesker.StoresLoaded ? PromotionStore.CurrentEvent(Vesker.User.Level) : null;
        if (promotion.LoadingBackgroundTemplate() is { } art)
            Add(new ArtView { Template = art, Bleed = true });
    }
}
