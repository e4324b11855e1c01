/*
 * Keeps the tournaments, their buckets and the announced leaderboards in one State held by
 * Lifetime.Player. Load fills the first two from the reference data, once unless forced, while the
 * leaderboards arrive separately through SetTournamentLeaderboards. The three lists are joined
 * only by the tournament's reference. Tournament calls back into this store for its leaderboard,
 * so filters such as AllActive depend on both sources having been filled.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>The tournaments with their buckets, and the iterations that the server has announced. Those outlive a reload.</summary>
public static class TournamentStore
{
    public sealed class TournamentLeaderboardPayload
    {
        [JsonPropertyName("tournament_leaderboards")]
        public TournamentLeaderboard[]? TournamentLeaderboards { get; init; }
    }

    sealed class State
    {
        public List<Tournament> Tournaments { get; set; } = [];
        public List<TournamentBucket> Buckets { get; set; } = [];
        public List<TournamentLeaderboard> Leaderboards { get; set; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        // Has to run before RefData is read in the lines below.
        ReferenceDataStore.Load();
        Held.Tournaments = ReferenceDataStore.RefData.All<Tournament>();
        Held.Buckets = ReferenceDataStore.RefData.All<TournamentBucket>();
        Held.Loaded = true;
    }

    /// <summary>
    /// Clears only the flag: the lists stay readable until the next Load replaces them.
    /// </summary>
    public static void Unload() => Held.Loaded = false;

    /// <summary>The store's own list.</summary>
    public static List<Tournament> All() => Held.Tournaments;

    public static List<Tournament> AllActive() => Held.Tournaments.Filter(tournament => tournament.Active);

    public static List<Tournament> AllActiveWithStage() =>
        AllActive().Filter(tournament => StageStore.Exists(tournament.Reference));

    public static List<string> AllReferences() =>
        Held.Tournaments.Map(tournament => tournament.Reference).DistinctPreservingOrder();

    /// <summary>
    /// When several records share a reference the last one wins, so a tournament put in with Add
    /// hides an earlier one of the same reference.
    /// </summary>
    public static Tournament? Get(string? reference) =>
        Held.Tournaments.FindLast(tournament => tournament.Reference == reference);

    public static TournamentBucket? GetBucket(string tournamentReference, string? bucketReference) =>
        BucketsOf(tournamentReference).Find(bucket => bucket.Reference == bucketReference);

    /// <summary>A score that no bucket holds goes to the last one.</summary>
    public static TournamentBucket? GetBucket(string tournamentReference, int score)
    {
        var own = BucketsOf(tournamentReference);
        // With buckets 0 to 100 and 101 to 200, a score of 250 gets the second, and so does a
        // score below 0. The result is null only for a tournament without buckets.
        return own.Find(bucket => bucket.Contains(score)) ?? own.LastOrDefault();
    }

    /// <summary>
    /// A payload without the list counts as an empty one, and so clears the leaderboards held so
    /// far.
    /// </summary>
    public static void SetTournamentLeaderboards(string json) =>
        SetTournamentLeaderboards(Json.Read<TournamentLeaderboardPayload>(json)?.TournamentLeaderboards ?? []);

    public static void SetTournamentLeaderboards(IEnumerable<TournamentLeaderboard> delivered)
    {
        // Copied into a list of its own, so that sorting leaves the caller's collection alone.
        Held.Leaderboards = [.. delivered];
        // GetTournamentLeaderboard takes the first leaderboard that is not past, so this order is
        // what puts the running iteration ahead of the next one.
        Held.Leaderboards.Sort((a, b) => a.StartDate.CompareTo(b.StartDate));
    }

    /// <summary>The running iteration, or else the next one.</summary>
    public static TournamentLeaderboard? GetTournamentLeaderboard(string tournamentReference) =>
        Held.Leaderboards.Find(board => board.TournamentReference == tournamentReference && !board.Past);

    public static void Add(Tournament tournament) => Held.Tournaments.Add(tournament);

    public static void Remove(string reference)
    {
        Held.Tournaments.RemoveAll(tournament => tournament.Reference == reference);
        Held.Buckets.RemoveAll(bucket => bucket.TournamentReference == reference);
        Held.Leaderboards.RemoveAll(board => board.TournamentReference == reference);
    }

    public static void RemoveAll()
    {
        // Loaded keeps its value, so after a completed Load the lists are filled again only by a
        // forced Load or one that follows Unload.
        Held.Tournaments.Clear();
        Held.Buckets.Clear();
        Held.Leaderboards.Clear();
    }

    static List<TournamentBucket> BucketsOf(string tournamentReference) =>
        Held.Buckets.Filter(bucket => bucket.TournamentReference == tournamentReference);
}
