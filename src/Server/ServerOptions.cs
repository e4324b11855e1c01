namespace Brindlex.Server;

/// <param name="DataFile">The SQLite file that holds all accounts.</param>
public sealed record ServerOptions(string DataFile)
{
    /// <summary>The loopback port; 0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Where the packed catalogue and clues are.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>When set, every reply tells the game to update to this version.</summary>
    public string? DemandedVersion { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>False inside the game, where the window and not the server answers Ctrl+C.</summary>
    public bool OwnsProcess { get; init; } = true;
}
