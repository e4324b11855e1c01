namespace Brindlex.Server;

/// <param name="DataFile">The SQLite file that holds all accounts.</param>
public sealed record ServerOptions(string DataFile)
{
    /// <summary>The loopback port; 0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Where the packed catalogue and clues are.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The files of content/programme that the server follows, without their ending. All when not set.</summary>
    public IReadOnlyCollection<string>? Timetables { get; init; }

    /// <summary>When set, every reply tells the game to update to this version.</summary>
    public string? DemandedVersion { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Of a world that is made now; by chance when not set. A file keeps the seed that it has.</summary>
    public long? Seed { get; init; }

    /// <summary>Whose proof this is with a sign-in provider other than the Green Room, by its credential type. Here, nobody's.</summary>
    public Func<string, string, string?> OtherProviders { get; init; } = (_, _) => null;

    /// <summary>How many of the newest analytics events stay in the file, at one or two kilobytes each.</summary>
    public int AnalyticsKept { get; init; } = 50_000;

    /// <summary>Hears of refused requests and of errors, on any thread.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    /// <summary>False inside the game, where the window and not the server answers Ctrl+C.</summary>
    public bool OwnsProcess { get; init; } = true;
}
