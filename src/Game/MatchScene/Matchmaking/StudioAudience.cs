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

    /// <summary>Somebody whose face is not among these yet, and is then; none when the faces have run out.</summary>
    public static OpponentData? Volunteer(HashSet<string> faces)
    {
        var free = members.Value.Where(member => !faces.Contains(member.Portrait)).ToList();
        if (free.Count == 0)
            return null;
        var (name, portrait) = free.PickOne();
        faces.Add(portrait);
        return new OpponentData(name, portrait, null);
    }
}
