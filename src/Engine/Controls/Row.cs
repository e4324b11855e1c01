namespace Brindlex.Engine;

/// <summary>Children from left to right.</summary>
public class Row(float spacing = 0) : Line(vertical: false, spacing);
