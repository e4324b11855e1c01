using System.Text.Json;

namespace Brindlex.Engine;

/// <summary>What sounds/plan.json says: which sounds push the music back, and how the loops follow each other.</summary>
sealed record SoundPlan(HashSet<string> Ducking, Dictionary<string, Tune> Music)
{
    static readonly JsonSerializerOptions SnakeCase = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    static readonly Lazy<SoundPlan> shipped = new(() =>
        JsonSerializer.Deserialize<SoundPlan>(Engine.Shipped.Text("sounds/plan.json") ?? "null", SnakeCase)
        ?? new([], [])
    );

    public static SoundPlan Shipped => shipped.Value;

    public Tune Tune(string name) => Music.GetValueOrDefault(name) ?? new();

    /// <summary>This loop first, then the others of its piece.</summary>
    public string[] InStepWith(string name) =>
        [
            name,
            .. Music.Keys.Where(other => other != name && Tune(other).Piece is { } piece && piece == Tune(name).Piece),
        ];
}
