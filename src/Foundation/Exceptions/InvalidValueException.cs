namespace Brindlex;

/// <summary>A value is not what its reader needs.</summary>
public sealed class InvalidValueException(string message) : Exception(message);
