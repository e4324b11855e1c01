namespace Brindlex.Data;

/// <summary>The tournaments that the player takes part in, each among players of like strength (a bucket).</summary>
public static class PlayerTournamentParticipationStore
{
    static Dictionary<Tournament.Key, PlayerTournamentParticipation> participationByTournament = [];
    static bool loaded;

    public static event Action<PlayerTournamentParticipation>? BucketingSuccessEvent;
    public static event Action? BucketingFailedEvent;

    public static List<PlayerTournamentParticipation> AllParticipations => [.. participationByTournament.Values];

    internal static void Listen()
    {
        NetworkManager.AddListenerOnce("TournamentsBucketNumber", HandleBucketComplete);
        NetworkManager.AddListenerOnce("TournamentsBucketNumberError", HandleBucketingError);
    }

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        loaded = false;
        Database.Load();
        participationByTournament = [];
        foreach (var row in Database.All<PlayerTournamentParticipation>())
            participationByTournament[row.TournamentKey] = row;
        loaded = true;
    }

    public static void Unload() => loaded = false;

    public static PlayerTournamentParticipation? Get(Tournament tournament) =>
        Get(tournament.Reference, tournament.Iteration);

    public static PlayerTournamentParticipation? Get(string tournamentReference, int tournamentIteration) =>
        participationByTournament.GetValueOrDefault(new(tournamentReference, tournamentIteration));

    /// <summary>A participation that exists keeps its first bucket.</summary>
    public static PlayerTournamentParticipation Create(
        string tournamentReference,
        string tournamentBucketReference,
        int tournamentIteration,
        int tournamentBucketNumber,
        string lastUnlockedStageReference
    )
    {
        if (Get(tournamentReference, tournamentIteration) is { } held)
            return held;
        var made = new PlayerTournamentParticipation(
            tournamentReference,
            tournamentBucketReference,
            tournamentBucketNumber,
            lastUnlockedStageReference,
            tournamentIteration
        );
        Write(made);
        return made;
    }

    public static void Write(PlayerTournamentParticipation participation)
    {
        participationByTournament[participation.TournamentKey] = participation;
        PlayerTable.Write(participation);
    }

    /// <summary>The outcome comes as one of the two bucketing events.</summary>
    public static void RequestBucketNumber(
        string tournamentReference,
        int tournamentIteration,
        string tournamentBucketReference
    )
    {
        var payload = new Dictionary<string, object>
        {
            ["tournament_reference"] = tournamentReference,
            ["tournament_iteration"] = tournamentIteration,
            ["tournament_bucket_reference"] = tournamentBucketReference,
        };
        NetworkManager.SendObject("TournamentsBucketNumber", payload, onFailure: _ => BucketingFailedEvent?.Invoke());
    }

    public static void HandleBucketComplete(NetworkDataEvent reply)
    {
        var stage = StageStore.LastUnlockedStage(UserDataStore.Level, false);
        var result =
            reply.ToObject<TournamentBucketingResult>()
            ?? throw new InvalidValueException("The bucket number is missing.");
        var participation = Create(
            result.TournamentReference,
            result.TournamentBucketReference,
            result.TournamentIteration,
            result.TournamentBucketNumber,
            stage.Reference
        );
        BucketingSuccessEvent?.Invoke(participation);
    }

    public static void HandleBucketingError(NetworkDataEvent reply) => BucketingFailedEvent?.Invoke();

    public static void RemoveAll()
    {
        participationByTournament = [];
        Database.DeleteAll<PlayerTournamentParticipation>();
    }

    public static void Replace(List<PlayerTournamentParticipation>? newParticipations) =>
        PlayerTable.Replace(newParticipations);
}
