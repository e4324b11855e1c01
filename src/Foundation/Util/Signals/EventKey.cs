namespace Brindlex.Util;

/// <summary>Names an event of the <see cref="EventManager"/> that carries nothing.</summary>
public readonly record struct EventKey(string Name);

/// <summary>Names an event that carries a value. Keys of one name and different types are different keys.</summary>
public readonly record struct EventKey<T>(string Name);
