namespace Brindlex.Events;

/// <summary>What a themed or speed room asks of the lobby.</summary>
public sealed record BettingRoomActions
{
    public required IModalCloseAction Close { get; init; }

    /// <summary>Enters the event at that bet.</summary>
    public required Action<IBetTier> Play { get; init; }
    public required Action ShowInfo { get; init; }
    public required AuthenticationModalActions AuthModalActions { get; init; }
    public Action? OnClose { get; init; }
}
