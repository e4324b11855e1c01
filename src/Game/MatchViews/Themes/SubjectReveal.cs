namespace Brindlex.MatchViews;

/// <summary>How a cell gives its subject away.</summary>
/// <param name="Ground">Lies behind the icon; without one the plain token does.</param>
public sealed record SubjectReveal(string? Icon, ArtTemplate? Ground);
