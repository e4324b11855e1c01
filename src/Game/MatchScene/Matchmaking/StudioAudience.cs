namespace Brindlex.MatchScene;

/// <summary>The invented people who play against you when no social network lends real ones.</summary>
public static class StudioAudience
{
    sealed record Face(string Picture, List<string> Names);

    static readonly Lazy<List<Face>> faces = new(() =>
        Json.Read<List<Face>>(Shipped.Text("data/studio_audience.json") ?? "[]") ?? []
    );

    /// <summary>No two with the same face, so fewer than asked for when the faces run out.</summary>
    public static Queue<OpponentData> Volunteers(int count)
    {
        List<Face> seated = [.. faces.Value];
        Queue<OpponentData> volunteers = [];
        while (volunteers.Count < count && seated.Count > 0)
        {
            var (picture, names) = seated.PopAt(Tollver.Rand.Next(seated.Count));
            volunteers.Enqueue(new OpponentData(names.PickOne(), picture, null));
        }
        return volunteers;
    }
}
