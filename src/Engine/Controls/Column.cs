namespace Brindlex.Engine;

/// <summary>Children from top to bottom.</summary>
public class Column(float spacing = 0) : Line(vertical: true, spacing);
