namespace Brindlex.Lobby;

/// <summary>One star for each tier, side by side across its place and as large as that is high.</summary>
public sealed class AnimatableStars(int count = 3) : Node
{
    const float SelectedScale = 1.2f,
        SelectScaleTime = .3f;

    AnimatableStar[] stars = [];
    int selectedStar = -1;

    public IReadOnlyList<AnimatableStar> Stars => stars;

    /// <summary>Gives the star that would be filled next, if one is left.</summary>
    public AnimatableStar? Initialize(int tiersCompleted, bool sparkle)
    {
        DestroyChildren();
        Children = stars = Make(
            count,
            i => new AnimatableStar { Place = Anchored(((i + .5f) / count, .5f), Height, Height) }
        );
        selectedStar = -1;
        UpdateTier(tiersCompleted, sparkle);
        return tiersCompleted < count ? stars[Math.Max(0, tiersCompleted)] : null;
    }

    /// <summary>Never empties a star.</summary>
    public void UpdateTier(int tiersCompleted, bool sparkle)
    {
        for (var i = 0; i < Math.Min(tiersCompleted, stars.Length); i++)
            stars[i].Fill(sparkle);
    }

    /// <summary>A negative index only deselects.</summary>
    public void SelectStar(int index)
    {
        if (index == selectedStar)
            return;
        if (selectedStar >= 0)
            stars[selectedStar].ScaleTo(1, SelectScaleTime);
        selectedStar = index;
        if (index >= 0)
            stars[index].ScaleTo(SelectedScale, SelectScaleTime);
    }

    protected override void Resized()
    {
        foreach (var star in stars)
            star.Size = Height;
    }
}
