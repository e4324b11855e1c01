/*
 * Sends friend challenges and answers through NetworkManager and turns the server's named replies,
 * to which Load subscribes, into events for the rest of the game. HandleLoad stores each full
 * payload and splits its inbound challenges: those without a cached answer wait to be played, the
 * others have their answer sent again. The lookups read that last payload and find nothing before
 * the first load. Load has to run before the requests, as most outcomes arrive only through its
 * subscriptions.
 */
namespace Brindlex.Data;

/// <summary>
/// Friend challenges: a recorded match goes to friends, who play it and answer with their score. Players are known by
/// their social-network id. Outcomes come as events.
/// </summary>
public static class ChallengeStore
{
    const string CacheKeyHeader = "ChallengeResult:";
    /// <summary>
    /// Goes with the key above: one holds the score, this one the end time of the challenge that
    /// the score answers. ForgetAnswer deletes both together.
    /// </summary>
    const string AnsweredKeyHeader = "ChallengeAnswered:";

    sealed class State
    {
        /// <summary>
        /// Inbound challenges without a cached answer. HandleLoad rebuilds the list and
        /// RespondToChallenge takes entries out, while the last payload keeps an answered challenge
        /// until the next load.
        /// </summary>
        public List<Challenge> Actives { get; } = [];
        public ChallengeLoadPayload? PreviousLoadPayload { get; set; }
        public ChallengesFriendsStats? PreviousLoadFriendsStatsPayload { get; set; }
    }

    /// <summary>
    /// Looked up on every use, so that the state follows the lifetime that owns it; do not keep the
    /// object in a static field.
    /// </summary>
    static State Held => Lifetime.Player.Of<State>();

    static readonly VocalSuccessSilentFailureBnFPair<ChallengesFriendsStats> friendsActivityLoadEvent = new();
    static readonly VocalSuccessSilentFailureBnFPair<ChallengesRandomOpponent> challengeStrangerLoadEvent = new();

    sealed class RunState
    {
        public bool Listening { get; set; }
    }

    /// <summary>
    /// The listening flag belongs to the run and not to the player, because the subscriptions must
    /// not be made again for another player state.
    /// </summary>
    static RunState ThisRun => Lifetime.Run.Of<RunState>();

    public static event Action? ChallengeCreateRequestSentEvent;
    public static event Action? ChallengeCreateFailNotAuthorizedWithFacebookEvent;
    public static event Action? ChallengeCreateFailEvent;
    public static event Action? ChallengeCreateInternetLostEvent;
    public static event Action<ChallengeCreatePayload>? ChallengeCreateSuccessEvent;
    public static event Action<ChallengeCreatePayload>? ChallengeCreateSuccessSomeChallengesExistEvent;
    public static event Action<ChallengeRespondPayload>? ChallengeRespondSuccessEvent;
    public static event Action? ChallengeRespondFailEvent;
    public static event Action<ChallengeLoadPayload>? ChallengeLoadSuccess;
    public static event Action? ChallengeLoadFailure;

    /// <summary>
    /// Null until the first load has arrived.
    /// </summary>
    public static ChallengeLoadPayload? PreviousLoadPayload => Held.PreviousLoadPayload;
    public static ChallengesFriendsStats? PreviousLoadFriendsStatsPayload => Held.PreviousLoadFriendsStatsPayload;

    /// <summary>A copy of the challenges that wait to be played.</summary>
    public static List<Challenge> ActiveInboundChallenges => [.. Held.Actives];

    public static ISuccessFailureBnFListener<Action<ChallengesFriendsStats>, Action> FriendsActivityLoadOperator =>
        friendsActivityLoadEvent;
    public static ISuccessFailureBnFListener<Action<ChallengesRandomOpponent>, Action> ChallengeStrangerLoadOperator =>
        challengeStrangerLoadEvent;

    /// <summary>Starts listening to the server. What it has heard outlives a reload of the stores.</summary>
    public static void Load()
    {
        // A second round of subscriptions would handle each reply twice.
        if (ThisRun.Listening)
            return;
        ThisRun.Listening = true;
        On<ChallengeLoadPayload>("ChallengesLoad", HandleLoad);
        On<ChallengeCreatePayload>(
            "ChallengesCreateSuccess",
            payload =>
            {
                ChallengeCreateSuccessEvent?.Invoke(payload);
                // The reply is not merged into the stored payload, so only a new load makes the
                // created challenge show up as pending outbound.
                LoadChallenges();
            }
        );
        On<ChallengeCreatePayload>(
            "ChallengesCreateSuccessSomeChallengesExist",
            payload => ChallengeCreateSuccessSomeChallengesExistEvent?.Invoke(payload)
        );
        Vesker.Listen("ChallengesCreateFailInvalidParameters", _ => ChallengeCreateFailEvent?.Invoke());
        Vesker.Listen(
            "ChallengesCreateFailNotAuthorizedWithFacebook",
            _ => ChallengeCreateFailNotAuthorizedWithFacebookEvent?.Invoke()
        );
        On<ChallengeRespondPayload>(
            "ChallengesRespondSuccess",
            payload => ChallengeRespondSuccessEvent?.Invoke(payload)
        );
        // The three reasons complete the event name, as in
        // "ChallengesRespondFailInvalidParameters", and end in the same event, which does not tell
        // them apart.
        foreach (var reason in new[] { "NotAuthorizedWithFacebook", "InvalidParameters", "NonexistentChallenge" })
            Vesker.Listen("ChallengesRespondFail" + reason, _ => ChallengeRespondFailEvent?.Invoke());
        // The assignment runs before the broadcast, so listeners already find the new statistics
        // in PreviousLoadFriendsStatsPayload.
        On<ChallengesFriendsStats>(
            "ChallengesFriendActivity",
            payload => friendsActivityLoadEvent.BroadcastSuccess(Held.PreviousLoadFriendsStatsPayload = payload)
        );
        Vesker.Listen("ChallengesFriendActivityFail", _ => friendsActivityLoadEvent.BroadcastFailure());
        On<ChallengesRandomOpponent>("RandomChallengeSuccess", challengeStrangerLoadEvent.BroadcastSuccess);
        Vesker.Listen("RandomChallengeNoOpponent", _ => challengeStrangerLoadEvent.BroadcastFailure());
    }

    public static bool Unauthorized() => FacebookHelper.GetAuthStatus() != FacebookAuthStatus.FullyAuthorized;

    /// <summary>
    /// Success does not come back through this call but as the "ChallengesLoad" event that
    /// HandleLoad takes. Without authorization the failure is raised at once and nothing is sent.
    /// </summary>
    public static void LoadChallenges()
    {
        static void Failed() => ChallengeLoadFailure?.Invoke();
        if (Unauthorized())
            Failed();
        else
            NetworkManager.SendObject("ChallengesLoad", new { }, onFailure: _ => Failed(), onTimeout: Failed);
    }

    public static void SendChallenges(List<string> recipients, ChallengeDatum datum)
    {
        // Raised before the checks, so a listener may get this and then a failure at once. The
        // checks stop at the first that applies: an unauthorized player with no recipients hears
        // only of the authorization.
        ChallengeCreateRequestSentEvent?.Invoke();
        if (Unauthorized())
            ChallengeCreateFailNotAuthorizedWithFacebookEvent?.Invoke();
        else if (recipients.IsEmpty())
            ChallengeCreateFailEvent?.Invoke();
        else if (!Vesker.IsOnline)
            ChallengeCreateInternetLostEvent?.Invoke();
        else
            NetworkManager.SendObject(
                "ChallengesCreate",
                new
                {
                    recipient_ids = recipients,
                    content = datum.Content,
                    moves = datum.Moves,
                    final_score = datum.FinalScore,
                    stage_reference = datum.StageReference,
                    has_final_brindlex = datum.HasFinalBrindlex,
                }
            );
    }

    /// <summary>The answer is kept on the device until it has reached the server, and sent again after every load till then.</summary>
    public static void RespondToChallenge(string opponentFbId, int finalScore)
    {
        // Without authorization the answer is neither cached nor sent, and the challenge stays
        // active.
        if (Unauthorized())
            return;
        // Taken out before the server replies, so that the challenge cannot be offered again
        // meanwhile.
        Held.Actives.RemoveAll(challenge => challenge.SenderFbId == opponentFbId);
        // A cached answer is not overwritten. This also lets ResendIfCached come through here with
        // the cached score and leave both keys as they are.
        if (!HasCachedChallenge(opponentFbId))
        {
            ZPlayerPrefs.SetInt(GetSaveKey(opponentFbId), finalScore);
            // Remembers which challenge was answered, so that HandleLoad can tell it from a later
            // one by the same opponent. If the last payload has none from this opponent, only the
            // score is kept.
            if (GetPendingInboundChallenge(opponentFbId) is { } answered)
                ZPlayerPrefs.SetString(AnsweredKeyHeader + opponentFbId, EndOf(answered));
        }
        // Only a successful reply clears the cache. After a failure the keys remain and the next
        // load tries again.
        NetworkManager.SendObject(
            "ChallengesRespond",
            new { opponent_fb_id = opponentFbId, final_score = finalScore },
            onSuccess: _ => ForgetAnswer(opponentFbId)
        );
    }

    public static string GetSaveKey(string opponentFbId) => CacheKeyHeader + opponentFbId;

    public static bool HasCachedChallenge(string fbid) => ZPlayerPrefs.HasKey(GetSaveKey(fbid));

    /// <summary>
    /// True means that an answer was cached, not that it has reached the server.
    /// </summary>
    public static bool ResendIfCached(string fbid)
    {
        if (!HasCachedChallenge(fbid))
            return false;
        RespondToChallenge(fbid, ZPlayerPrefs.GetInt(GetSaveKey(fbid)));
        return true;
    }

    /// <summary>
    /// The activity itself arrives as an event that Load subscribes to; only failure and timeout
    /// are handled here, and both end in the same broadcast.
    /// </summary>
    public static void LoadFriendActivities(List<string> facebookIds) =>
        NetworkManager.SendObject(
            "ChallengesFriendActivity",
            new { facebook_ids = facebookIds, random_opponents_count = SettingStore.GetInt("random_opponents_count") },
            onFailure: _ => friendsActivityLoadEvent.BroadcastFailure(),
            onTimeout: friendsActivityLoadEvent.BroadcastFailure
        );

    public static void FindAndSendRandomChallenge() => NetworkManager.SendObject("FindAndSendRandomChallenge", new { });

    /// <summary>
    /// True for an inbound challenge without a cached answer or for a pending outbound one. An
    /// inbound challenge already answered on this device does not count, even while the payload
    /// still lists it.
    /// </summary>
    public static bool ActiveChallengeExistsWithOpponent(string facebookId) =>
        Listed(PreviousLoadPayload?.PendingInboundChallenges).Exists(challenge => challenge.SenderFbId == facebookId)
            && !HasCachedChallenge(facebookId)
        || GetPendingOutboundChallenge(facebookId) != null;

    /// <summary>Newest first.</summary>
    public static List<ChallengeResult> GetSortedChallengeResults(string opponentId)
    {
        // Listed makes a copy, so the sort below leaves the payload's own order alone.
        var results = Listed(PreviousLoadPayload?.CompletedChallenges)
            .Filter(result => result.LoserFbId == opponentId || result.WinnerFbId == opponentId);
        results.Sort((a, b) => b.CreatedAt.CompareTo(a.CreatedAt));
        return results;
    }

    /// <summary>
    /// The opponent may stand on either side of a history, so both ids are compared; null when no
    /// history names them.
    /// </summary>
    public static ChallengeHistory? GetChallengeHistory(string opponentId) =>
        Listed(PreviousLoadPayload?.ChallengeHistories)
            .Find(history => history.Player1FbId == opponentId || history.Player2FbId == opponentId);

    public static Challenge? GetPendingOutboundChallenge(string opponentId) =>
        Listed(PreviousLoadPayload?.PendingOutboundChallenges).Find(challenge => challenge.ReceiverFbId == opponentId);

    /// <summary>
    /// Reads the payload rather than Actives, because RespondToChallenge has already removed the
    /// challenge from Actives when it asks.
    /// </summary>
    static Challenge? GetPendingInboundChallenge(string opponentId) =>
        Listed(PreviousLoadPayload?.PendingInboundChallenges).Find(challenge => challenge.SenderFbId == opponentId);

    static void HandleLoad(ChallengeLoadPayload payload)
    {
        // Stored before ChallengeLoadSuccess is raised, so that listeners who query the store see
        // this load.
        Held.PreviousLoadPayload = payload;
        Held.Actives.Clear();
        foreach (var challenge in Listed(payload.PendingInboundChallenges))
        {
            // Has to come before the resend, or an old score would be sent as the answer to a new
            // challenge.
            ForgetAnswerToAnEarlierOne(challenge);
            // A challenge whose answer is still cached is not offered for play again.
            if (!ResendIfCached(challenge.SenderFbId))
                Held.Actives.Add(challenge);
        }
        ChallengeLoadSuccess?.Invoke(payload);
    }

    /// <summary>An answer stays cached when only its reply was lost. It must not answer the opponent's next challenge, too.</summary>
    static void ForgetAnswerToAnEarlierOne(Challenge waiting)
    {
        // The default is the waiting challenge's own end, so an answer without a stored end counts
        // as belonging to it and is kept. If the stored end is noon and the waiting challenge ends
        // at six, the texts differ and the answer is dropped.
        var answered = ZPlayerPrefs.GetString(AnsweredKeyHeader + waiting.SenderFbId, EndOf(waiting));
        if (answered != EndOf(waiting))
            ForgetAnswer(waiting.SenderFbId);
    }

    static void ForgetAnswer(string opponentFbId)
    {
        ZPlayerPrefs.DeleteKey(GetSaveKey(opponentFbId));
        ZPlayerPrefs.DeleteKey(AnsweredKeyHeader + opponentFbId);
    }

    /// <summary>Challenges have no number of their own. No two from the same opponent end at the same moment.</summary>
    static string EndOf(Challenge challenge) => challenge.ChallengeDatum.Expiration.ToString("O");

    /// <summary>
    /// Data that converts to null becomes an empty T, so handlers need no null check for the
    /// payload itself.
    /// </summary>
    static void On<T>(string eventName, Action<T> handler)
        where T : new() => Vesker.Listen(eventName, data => handler(data.ToObject<T>() ?? new T()));

    /// <summary>
    /// Turns null into an empty list and copies the rest, so callers may sort or change what they
    /// get.
    /// </summary>
    static List<T> Listed<T>(IEnumerable<T>? items) => [.. items ?? []];
}
