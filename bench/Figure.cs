namespace Brindlex.Bench;

/// <summary>A measured value beside its goal.</summary>
sealed record Figure(string Value, string Goal, bool Met);
