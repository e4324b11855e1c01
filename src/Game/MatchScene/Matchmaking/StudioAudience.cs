using System.Text.Json.Serialization;

namespace Brindlex.MatchScene;

/// <summary>The residents as the game ships them: they play against you when the server cannot be asked.</summary>
public static class StudioAudience
{
    sealed record Member(
        [property: JsonPropertyName("name")] string Name,
        [property: JsonPropertyName("portrait")] string Portrait
    );

    static readonly Lazy<List<Member>> members = new(() =>
        Json.Read<List<Member>>(Shipped.Text("data/residents.json") ?? "[]") ?? []
    );

    /// <summary>No two with the same face, so fewer than asked for when the faces run out.</summary>
    public static Queue<OpponentData> Volunteers(int count)
    {
        List<Member> seated = [.. members.Value];
        Queue<OpponentData> volunteers = [];
        while (volunteers.Count < count && seated.Count > 0)
        {
            var (name, portrait) = seated.PickOne();
            seated.RemoveAll(member => member.Portrait == portrait);
            volunteers.Enqueue(new OpponentData(name, portrait, null));
        }
        return volunteers;
    }
}
