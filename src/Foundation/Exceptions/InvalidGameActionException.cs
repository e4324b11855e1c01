namespace Brindlex;

/// <summary>The rules of the match do not allow the action.</summary>
public sealed class InvalidGameActionException(string message) : Exception(message);
