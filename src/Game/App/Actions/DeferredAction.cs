namespace Brindlex.App;

/// <summary>Something that waits to be shown; a larger priority is more urgent.</summary>
public readonly record struct DeferredAction(ActionType Type, int Priority, object? Data);
