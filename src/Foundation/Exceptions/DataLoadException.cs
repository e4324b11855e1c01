namespace Brindlex;

/// <summary>Shipped or downloaded data could not be loaded.</summary>
public sealed class DataLoadException(string message) : Exception(message);
