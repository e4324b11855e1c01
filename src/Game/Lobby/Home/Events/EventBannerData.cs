namespace Brindlex.Lobby;

/// <summary>What the home panel's banner says of one event.</summary>
public sealed record EventBannerData
{
    /// <summary>The art behind it, in place of the plain rose.</summary>
    public ArtTemplate? BannerTemplate { get; init; }
    public int Priority { get; init; }
    public bool Locked { get; init; }
    public int LockedLevel { get; init; }
    public Translateable EventName { get; init; }
    public required ITimedFeature TimedFeature { get; init; }
    public Action? OnShow { get; init; }
    public Action? OnClick { get; init; }

    /// <summary>Is given the view of <see cref="BannerTemplate"/>.</summary>
    public Action<Node>? OnInstantiate { get; init; }
    public Func<bool>? ShouldShowSubscriptionFlag { get; init; }

    /// <summary>Its clock names no end.</summary>
    public bool IsUnlimited { get; init; }
}
