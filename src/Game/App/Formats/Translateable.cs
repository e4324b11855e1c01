namespace Brindlex.App;

/// <summary>A translation key with the values for its placeholders, translated when it is shown.</summary>
public readonly record struct Translateable(string Key, params object[]? Parameters);
