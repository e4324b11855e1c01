namespace Brindlex.Engine;

/// <summary>A loop's beat, in bars of four. Loops of one <paramref name="Piece"/> run in step, and one takes over where the other is.</summary>
public sealed record Tune(float BeatsPerMinute = 0, string? Piece = null);
