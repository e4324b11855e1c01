namespace Brindlex.Analytics;

/// <summary>A record with free entries only.</summary>
public sealed class GenericEvent(string type, string name) : BaseEvent(new(type, name, new()));
