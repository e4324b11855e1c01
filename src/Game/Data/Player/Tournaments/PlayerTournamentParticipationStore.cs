/*
 * Indexes the player's participations and gets new ones from the server. RequestBucketNumber sends
 * the request; the reply comes back through the handlers that Listen registers, so Listen has to
 * run first. HandleBucketComplete creates and stores the participation, then raises
 * BucketingSuccessEvent, while an error reply, a failed send or a timeout raises
 * BucketingFailedEvent.
 */
namespace Brindlex.Data;

/// <summary>The tournaments that the player takes part in, each among players of like strength (a bucket).</summary>
public sealed class PlayerTournamentParticipationStore
    : PlayerStore<PlayerTournamentParticipationStore, PlayerTournamentParticipation>
{
    /// <summary>
    /// The key includes the iteration, so a past participation stays beside the current one of the
    /// same tournament.
    /// </summary>
    Dictionary<Tournament.Key, PlayerTournamentParticipation> participationByTournament = [];

    /// <summary>
    /// Raised after the participation is stored, so a handler can already find it with Get.
    /// </summary>
    public static event Action<PlayerTournamentParticipation>? BucketingSuccessEvent;
    public static event Action? BucketingFailedEvent;

    public static List<PlayerTournamentParticipation> AllParticipations => [.. Held.participationByTournament.Values];

    internal static void Listen()
    {
        NetworkManager.AddListenerOnce("TournamentsBucketNumber", HandleBucketComplete);
        NetworkManager.AddListenerOnce("TournamentsBucketNumberError", HandleBucketingError);
    }

    public static PlayerTournamentParticipation? Get(Tournament tournament) =>
        Get(tournament.Reference, tournament.Iteration);

    /// <summary>
    /// Null when the player has no part in that iteration.
    /// </summary>
    public static PlayerTournamentParticipation? Get(string tournamentReference, int tournamentIteration) =>
        Held.participationByTournament.GetValueOrDefault(new(tournamentReference, tournamentIteration));

    /// <summary>A participation that exists keeps its first bucket.</summary>
    public static PlayerTournamentParticipation Create(
        string tournamentReference,
        string tournamentBucketReference,
        int tournamentIteration,
        int tournamentBucketNumber,
        string lastUnlockedStageReference
    )
    {
        // A repeated reply thus changes neither the bucket nor the matches counted so far.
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
        // Only the failures are dealt with here; success arrives at HandleBucketComplete.
        NetworkManager.SendObject(
            "TournamentsBucketNumber",
            payload,
            onFailure: _ => BucketingFailedEvent?.Invoke(),
            onTimeout: () => BucketingFailedEvent?.Invoke()
        );
    }

    public static void HandleBucketComplete(NetworkDataEvent reply)
    {
        // The stage is the one unlocked when the reply arrives, not when the request was sent.
        var stage = StageStore.LastUnlockedStage(UserDataStore.Level, false);
        // A reply that yields no result throws, and neither event is raised from here.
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

    protected override void Fill(List<PlayerTournamentParticipation> records)
    {
        // Starts from an empty index, so participations missing from the records are dropped.
        participationByTournament = [];
        // OnWrite only indexes a record, so loading does not write it back.
        records.ForEach(OnWrite);
    }

    /// <summary>
    /// Of two records with the same key, the later one wins.
    /// </summary>
    protected override void OnWrite(PlayerTournamentParticipation participation) =>
        participationByTournament[participation.TournamentKey] = participation;
}
