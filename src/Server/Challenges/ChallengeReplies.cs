/*
 * Builds the objects that replies about challenges are serialised from. Pending describes an open
 * challenge with its recording, Result an answered one, and History the tally of wins between two
 * members. All of them add each member's decorations through Worn, which remembers them for the
 * life of the instance, so an instance should not outlast its reply.
 */
namespace Brindlex.Server;

/// <summary>Challenges in the shapes that the game reads, for one reply.</summary>
sealed class ChallengeReplies(Db db)
{
    /// <summary>
    /// Null is a remembered answer too, for a member without an account; hence the ContainsKey in
    /// Worn.
    /// </summary>
    readonly Dictionary<string, object?> worn = [];

    /// <summary>
    /// Takes open challenges only, since the recording is erased once one is answered or expires.
    /// </summary>
    public object Pending(Challenge open)
    {
        var recording = Challenges.RecordingOf(db, open);
        return new
        {
            sender_fb_id = open.Sender,
            sender_equipped_decorations = Worn(open.Sender),
            receiver_fb_id = open.Receiver,
            receiver_equipped_decorations = Worn(open.Receiver),
            challenge_datum = new
            {
                content = recording.Content,
                moves = recording.Moves,
                final_score = recording.FinalScore,
                stage_reference = recording.StageReference,
                has_final_brindlex = recording.HasFinalBrindlex,
                expiration = open.SentAt + Challenges.OpenFor,
                required_packs = ChallengeBoards.PacksFor(db.Content, recording),
            },
        };
    }

    /// <summary>
    /// Takes answered challenges only. A score of 4000 answered with 5200 makes the receiver the
    /// winner with 5200 and the sender the loser with 4000.
    /// </summary>
    public object Result(Challenge answered)
    {
        var loser = answered.Other(answered.Winner);
        return new
        {
            winner_fb_id = answered.Winner,
            winner_equipped_decorations = Worn(answered.Winner),
            winner_score = answered.SenderWon ? answered.Score : answered.Answer,
            loser_fb_id = loser,
            loser_equipped_decorations = Worn(loser),
            loser_score = answered.SenderWon ? answered.Answer : answered.Score,
            stage_reference = answered.Stage,
            created_at = answered.AnsweredAt,
        };
    }

    /// <summary>
    /// Enumerates the challenges twice, so they should be in memory, as the groups in Load are.
    /// </summary>
    public object History(string me, string opponent, IEnumerable<Challenge> answered) =>
        new
        {
            player_1_fb_id = me,
            player_1_score = answered.Count(challenge => challenge.Winner == me),
            player_1_equipped_decorations = Worn(me),
            player_2_fb_id = opponent,
            player_2_score = answered.Count(challenge => challenge.Winner == opponent),
            player_2_equipped_decorations = Worn(opponent),
        };

    object? Worn(string member)
    {
        if (!worn.ContainsKey(member))
            worn[member] = GreenRoom.Account(db, member) is { } account
                ? new PlayerCopy(db, account).Card().Decorations
                : null;
        return worn[member];
    }
}
