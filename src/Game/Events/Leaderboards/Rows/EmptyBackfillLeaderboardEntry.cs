namespace Brindlex.Events;

/// <summary>An empty seat below the last row of a short list.</summary>
public sealed class EmptyBackfillLeaderboardEntry : Box
{
    static readonly Skin[] seats =
    [
        new() { Fill = Kit.Night.Fade(.3f), Radius = 22 },
        new() { Fill = Kit.Night.Fade(.18f), Radius = 22 },
    ];

    public EmptyBackfillLeaderboardEntry() => Place = Centre(600, LeaderboardRow.RowHeight);

    public void Initialize(int index, float? height = null)
    {
        Skin = seats[index & 1];
        Height = height ?? Height;
    }
}
