/*
 * Handles the game's requests about friend challenges and registers the handlers of their timed
 * events. Create checks a recording and sends it to each free recipient, Respond closes an open
 * challenge with a score, and Load returns what is open and what was answered. FriendActivity and
 * FindStranger help to choose an opponent, with residents filling in for people. The rows
 * themselves belong to Challenges, the residents' moves to ResidentChallenges and the reply shapes
 * to ChallengeReplies. An account needs a social id to send or answer, since challenges name their
 * members by it.
 */
namespace Brindlex.Server;

/// <summary>Friend challenges: sending a recorded match, answering with a score, and whom to pick.</summary>
sealed class ChallengeFeature() : Feature("challenges")
{
    sealed record Recipients(List<string> RecipientIds);

    sealed record StageRecord(string Reference);

    sealed record Response(string OpponentFbId, int FinalScore);

    sealed record ActivityQuestion(List<string> FacebookIds, int RandomOpponentsCount);

    sealed record Activity(
        DateTime? LastDataUpload,
        DateTime? LastChallengeSent,
        DateTime? LastChallengeParticipation,
        bool IsRandom
    );

    /// <summary>
    /// The lowest answer that Respond accepts, far below what a sent recording may have as its
    /// final score.
    /// </summary>
    const int Forfeit = -100_000;

    /// <summary>Every clue missed, at twice its price.</summary>
    const int LowestScore = -20_000;
    /// <summary>
    /// Bounds an answer and also the change of a single move. Even 64 such moves add up to less
    /// than 640 million, which an int holds.
    /// </summary>
    const int HighestScore = 10_000_000;
    /// <summary>
    /// One limit for recipients, columns, clues in a column, moves and random opponents.
    /// </summary>
    const int MostOfAList = 64;
    const int MostFriends = 500;
    /// <summary>
    /// Applies to the listed results only; the history counts them all. A pair with 50 answered
    /// challenges shows wins out of 50 beside 20 results.
    /// </summary>
    const int ResultsShownOfAPair = 20;

    public override string[] Migrations => [Challenges.Table];

    public override void Map(Routes routes)
    {
        routes.Reads("challenges_load", Load);
        routes.Changes<Recording>("challenges_create", Create);
        routes.Changes<Response>("challenges_respond", Respond);
        routes.Reads<ActivityQuestion>("challenges_friend_activity", FriendActivity);
        routes.Reads("find_and_send_random_challenge", FindStranger);
        // Due entries are filed under these same constants, so a kind needs both its Due.Add and
        // its handler here.
        routes.Settles(Challenges.Expiry, Challenges.Expire);
        routes.Settles(ResidentChallenges.Answering, ResidentChallenges.Answer);
        routes.Settles(ResidentChallenges.Sending, ResidentChallenges.Send);
    }

    static void Load(Request request)
    {
        var db = request.Db;
        var me = GreenRoom.SocialId(db, request.Account) ?? "";
        if (me != "")
            ResidentChallenges.PlanChallenge(db, me);

        // One instance for the whole reply, so that a member who appears in many challenges is
        // looked up once.
        var replies = new ChallengeReplies(db);
        // Open challenges are left out when the other member no longer resolves to an account.
        var open = Challenges
            .Open(db, me)
            .Where(challenge => GreenRoom.Account(db, challenge.Other(me)) != null)
            .ToList();
        // Answered gives the newest first and GroupBy keeps that order, so the Take below picks
        // each pair's latest results.
        var pairs = Challenges.Answered(db, me).GroupBy(challenge => challenge.Other(me)).ToList();
        request.Reply(
            "ChallengesLoad",
            new
            {
                challenge_histories = pairs.Select(pair => replies.History(me, pair.Key, pair)),
                completed_challenges = pairs.SelectMany(pair => pair.Take(ResultsShownOfAPair)).Select(replies.Result),
                pending_outbound_challenges = open.Where(challenge => challenge.Sender == me).Select(replies.Pending),
                pending_inbound_challenges = open.Where(challenge => challenge.Receiver == me).Select(replies.Pending),
            }
        );
    }

    static void Create(Request request, Recording recording)
    {
        var db = request.Db;
        var me =
            GreenRoom.SocialId(db, request.Account)
            ?? throw new Refusal("ChallengesCreateFailNotAuthorizedWithFacebook");
        var asked = request.Payload.As<Recipients>().RecipientIds;
        if (asked.Count is 0 or > MostOfAList || !IsPlausible(db.Content, recording))
            throw new Refusal("ChallengesCreateFailInvalidParameters");

        // ToList resolves every id before anything is sent, so one unknown id, or the sender's
        // own, refuses the whole request. Distinct comes after the lookup because two different
        // ids can lead to one member.
        var recipients = asked.Select(Recipient).Distinct().ToList();
        // An open challenge in either direction rules a recipient out, which keeps two members to
        // one at a time.
        var free = recipients.Except(Challenges.Open(db, me).Select(open => open.Other(me))).ToList();
        foreach (var recipient in free)
        {
            var id = Challenges.Send(db, me, recipient, recording);
            // A person answers through Respond; for a resident the answer has to be scheduled.
            if (db.Residents.BySocialId(recipient) != null)
                ResidentChallenges.PlanAnswer(db, id);
        }
        // If three are asked and one already has an open challenge, two are sent and the second
        // event name goes out with those two ids. With nobody free it goes out with an empty list.
        request.Reply(
            free.Count == recipients.Count ? "ChallengesCreateSuccess" : "ChallengesCreateSuccessSomeChallengesExist",
            new { recipient_ids = free }
        );

        // Several ids name the same resident.
        string Recipient(string id) =>
            GreenRoom.Account(db, id) is { } account && account != request.Account
                ? GreenRoom.SocialId(db, account)!
                : throw new Refusal("ChallengesCreateFailInvalidParameters");
    }

    static void Respond(Request request, Response response)
    {
        var db = request.Db;
        var me =
            GreenRoom.SocialId(db, request.Account)
            ?? throw new Refusal("ChallengesRespondFailNotAuthorizedWithFacebook");
        if (response.FinalScore is < Forfeit or > HighestScore)
            throw new Refusal("ChallengesRespondFailInvalidParameters");
        // Only the receiver can answer. An answered or expired challenge is no longer open, so a
        // second response is refused as nonexistent.
        var open =
            Challenges
                .Open(db, me)
                .Find(challenge => challenge.Sender == response.OpponentFbId && challenge.Receiver == me)
            ?? throw new Refusal("ChallengesRespondFailNonexistentChallenge");

        var answered = Challenges.Answer(db, open, response.FinalScore);
        request.Reply("ChallengesRespondSuccess", new { challenge_result = new ChallengeReplies(db).Result(answered) });
    }

    static void FriendActivity(Request request, ActivityQuestion asked)
    {
        var db = request.Db;
        if (GreenRoom.SocialId(db, request.Account) is not { } me || asked.FacebookIds.Count > MostFriends)
        {
            request.Reply("ChallengesFriendActivityFail");
            return;
        }

        // A lookup gives an empty sequence for an id it lacks, so someone never challenged gets
        // null dates instead of an exception. All sorts by id, which makes the last match the
        // latest.
        var challenges = Challenges.All(db, me).ToLookup(challenge => challenge.Other(me));
        var activity = asked.FacebookIds.Distinct().ToDictionary(id => id, id => ActivityOf(id, isRandom: false));
        // TryAdd leaves an id that the game asked for as it is, not marked random. A count of -5
        // becomes 0, and 500 becomes 64.
        foreach (var stranger in Strangers(db, me, Math.Clamp(asked.RandomOpponentsCount, 0, MostOfAList)))
            activity.TryAdd(stranger.SocialId, ActivityOf(stranger.SocialId, isRandom: true));
        request.Reply("ChallengesFriendActivity", new { friend_activity = activity });

        // The server does not know when a person last played. They count as active now, so that people rank before
        // residents.
        Activity ActivityOf(string id, bool isRandom) =>
            new(
                db.Residents.BySocialId(id) is { } resident ? db.Residents.LastSeen(resident, db.Now) : db.Now,
                challenges[id].LastOrDefault(challenge => challenge.Sender == id)?.SentAt,
                challenges[id].Max(challenge => challenge.AnsweredAt),
                isRandom
            );
    }

    static void FindStranger(Request request)
    {
        // The list pattern matches exactly one resident, so an empty draw falls to the other
        // reply.
        if (GreenRoom.SocialId(request.Db, request.Account) is { } me && Strangers(request.Db, me, 1) is [var stranger])
            request.Reply("RandomChallengeSuccess", new { facebook_id = stranger.SocialId });
        else
            request.Reply("RandomChallengeNoOpponent");
    }

    static List<Resident> Strangers(Db db, string me, int count)
    {
        // Friends and anyone with an open challenge to or from this member are no strangers.
        var taken = Friendships.Of(db, me).Concat(Challenges.Open(db, me).Select(open => open.Other(me))).ToHashSet();
        return db.Residents.Draw(
            db.Chance($"strangers/{me}").For(db.Now.Ticks),
            count,
            resident => !taken.Contains(resident.SocialId)
        );
    }

    /// <summary>
    /// Everything must hold before a recording is stored. A known category matters later too:
    /// PacksFor skips unknown ones, and the receiver would not be told of a pack for that column.
    /// </summary>
    static bool IsPlausible(ServerContent content, Recording recording) =>
        recording.Content.Count is > 0 and <= MostOfAList
        && recording.Content.All(column =>
            column.QuestionReferences.Count is > 0 and <= MostOfAList
            && ChallengeBoards.IsKnown(content, column.CategoryReference)
        )
        && recording.Moves.Count is > 0 and <= MostOfAList
        && recording.Moves.All(move => move.PointDelta is > -HighestScore and < HighestScore)
        && recording.FinalScore >= LowestScore
        && recording.FinalScore <= content.Number("leaderboards.most_points_a_match")
        && content.Records<StageRecord>("stage").Exists(stage => stage.Reference == recording.StageReference);
}
