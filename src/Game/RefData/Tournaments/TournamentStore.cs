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

    static List<Tournament> tournaments = [];
    static List<TournamentBucket> buckets = [];
    static List<TournamentLeaderboard> leaderboards = [];
    static bool loaded;

    static TournamentStore() => Vesker.ShutDown += RemoveAll;

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        ReferenceDataStore.Load();
        tournaments = ReferenceDataStore.RefData.All<Tournament>();
        buckets = ReferenceDataStore.RefData.All<TournamentBucket>();
        loaded = true;
    }

    public static void Unload() => loaded = false;

    /// <summary>The store's own list.</summary>
    public static List<Tournament> All() => tournaments;

    public static List<Tournament> AllActive() => tournaments.Filter(tournament => tournament.Active);

    public static List<Tournament> AllActiveWithStage() =>
        AllActive().Filter(tournament => StageStore.Exists(tournament.Reference));

    public static List<string> AllReferences() =>
        tournaments.Map(tournament => tournament.Reference).DistinctPreservingOrder();

    public static Tournament? Get(string? reference) =>
        tournaments.FindLast(tournament => tournament.Reference == reference);

    public static TournamentBucket? GetBucket(string tournamentReference, string? bucketReference) =>
        BucketsOf(tournamentReference).Find(bucket => bucket.Reference == bucketReference);

    /// <summary>A score that no bucket holds goes to the last one.</summary>
    public static TournamentBucket? GetBucket(string tournamentReference, int score)
    {
        var own = BucketsOf(tournamentReference);
        return own.Find(bucket => bucket.Contains(score)) ?? own.LastOrDefault();
    }

    public static void SetTournamentLeaderboards(string json) =>
        SetTournamentLeaderboards(Json.Read<TournamentLeaderboardPayload>(json)?.TournamentLeaderboards ?? []);

    public static void SetTournamentLeaderboards(IEnumerable<TournamentLeaderboard> delivered)
    {
        leaderboards = [.. delivered];
        leaderboards.Sort((a, b) => a.StartDate.CompareTo(b.StartDate));
    }

    /// <summary>The running iteration, or else the next one.</summary>
    public static TournamentLeaderboard? GetTournamentLeaderboard(string tournamentReference) =>
        leaderboards.Find(board => board.TournamentReference == tournamentReference && !board.Past);

    public static void Add(Tournament tournament) => tournaments.Add(tournament);

    public static void Remove(string reference)
    {
        tournaments.RemoveAll(tournament => tournament.Reference == reference);
        buckets.RemoveAll(bucket => bucket.TournamentReference == reference);
        leaderboards.RemoveAll(board => board.TournamentReference == reference);
    }

    public static void RemoveAll()
    {
        tournaments.Clear();
        buckets.Clear();
        leaderboards.Clear();
    }

    static List<TournamentBucket> BucketsOf(string tournamentReference) =>
        buckets.Filter(bucket => bucket.TournamentReference == tournamentReference);
}
