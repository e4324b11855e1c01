/*
 * Checks the required fields, finds the tournament and the player's participation in the given
 * iteration, and posts one message for each reward of the tier. The rewards come from
 * LeaderboardRewardCommandProcessor.RewardsOf, which throws when there are none for the tier.
 * Their quantities depend on a stage, and the participation is looked up to find that stage.
 */
namespace Brindlex.Data;

/// <summary>Pays for the player's rank in a tournament that has ended.</summary>
public sealed class TournamentLeaderboardRewardCommandProcessor : CommandProcessor
{
    static readonly (string Key, bool IsText)[] Required =
    [
        ("leaderboard_id", false),
        ("leaderboard_type", true),
        ("reward_tier_reference", true),
        ("tournament_reference", true),
        ("tournament_bucket_reference", true),
        ("tournament_iteration", false),
        ("final_rank", false),
    ];

    public override void Process(Command command)
    {
        // All stops at the first field that fails, so only that one is reported.
        if (!Required.All(field => Validate(command, field.Key, field.IsText)))
            return;
        if (TournamentStore.Get(Text(command.Data, "tournament_reference")) is not { } tournament)
        {
            Reject(command, "Unable to find Tournament");
            return;
        }

        var iteration = command.Data.SafeGetInt("tournament_iteration", 0);
        var participation = PlayerTournamentParticipationStore.Get(tournament.Reference, iteration);
        // This is reported but does not end the work: the rewards are still posted, with the last
        // stage unlocked at the player's present level in place of the recorded one.
        if (participation == null)
            Reject(command, "Unable to find PlayerTournamentParticipation");
        var stage =
            participation == null
                ? StageStore.LastUnlockedStage(UserDataStore.Level, false)
                : StageStore.Get(participation.LastUnlockedStageReference);

        var result = command.DataAs<LeaderboardReward>();
        foreach (var reward in LeaderboardRewardCommandProcessor.RewardsOf(result, tournament.Reference))
        {
            Mail(
                command,
                MailboxMessage.MessageTypes.LeaderboardReward,
                new
                {
                    quantity = LeaderboardRewardHelper.GetRewardQuantityForTournament(tournament, stage, reward),
                    reward_type = reward.RewardType,
                    reference = reward.RewardReference,
                    object_model = (object?)null,
                    leaderboard_id = result.LeaderboardId,
                    leaderboard_type = result.LeaderboardType,
                    tournament_reference = tournament.Reference,
                    tournament_logging_reference = tournament.LoggingReference(iteration),
                    final_rank = result.FinalRank,
                }
            );
        }
    }

    bool Validate(Command command, string key, bool isText)
    {
        // A missing key has to be ruled out first, since Text and Whole throw on it. Null, a
        // number sent as text such as "3", or 5.0 where a whole number is due fails the second
        // test.
        if (!command.Data.ContainsKey(key))
            Reject(command, key + " did not exist");
        else if (isText ? Text(command.Data, key) == null : Whole(command.Data, key) == null)
            Report($"Invalid type received for key: {key} in command with id: {command.Id}");
        else
            return true;
        return false;
    }
}
