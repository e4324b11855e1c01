namespace Brindlex;

/// <summary>Something was used before it was set up.</summary>
public sealed class InvalidAccessException(string message) : Exception(message);
