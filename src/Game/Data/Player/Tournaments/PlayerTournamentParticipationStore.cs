namespace Brindlex.Data;

/// <summary>The tournaments that the player takes part in, each among players of like strength (a bucket).</summary>
public static class PlayerTournamentParticipationStore
{
    sealed class State
    {
        public Dictionary<Tournament.Key, PlayerTournamentParticipation> ParticipationByTournament { get; set; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static event Action<PlayerTournamentParticipation>? BucketingSuccessEvent;
    public static event Action? BucketingFailedEvent;

    public static List<PlayerTournamentParticipation> AllParticipations => [.. Held.ParticipationByTournament.Values];

    internal static void Listen()
    {
        NetworkManager.AddListenerOnce("TournamentsBucketNumber", HandleBucketComplete);
        NetworkManager.AddListenerOnce("TournamentsBucketNumberError", HandleBucketingError);
    }

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Held.Loaded = false;
        Database.Load();
        Held.ParticipationByTournament = [];
        foreach (var row in Database.All<PlayerTournamentParticipation>())
            Held.ParticipationByTournament[row.TournamentKey] = row;
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    public static PlayerTournamentParticipation? Get(Tournament tournament) =>
        Get(tournament.Reference, tournament.Iteration);

    public static PlayerTournamentParticipation? Get(string tournamentReference, int tournamentIteration) =>
        Held.ParticipationByTournament.GetValueOrDefault(new(tournamentReference, tournamentIteration));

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
        Held.ParticipationByTournament[participation.TournamentKey] = participation;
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
        Held.ParticipationByTournament = [];
        Database.DeleteAll<PlayerTournamentParticipation>();
    }

    public static void Replace(List<PlayerTournamentParticipation>? newParticipations) =>
        PlayerTable.Replace(newParticipations);
}
