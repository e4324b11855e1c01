/*
 * Finds the rewards for the result's tier on its stage and posts one message for each. An active
 * event on the same stage, if there is one, replaces the stage as the source named in those
 * messages. RewardsOf also serves the tournament processor, with a tournament's reference in place
 * of the stage's.
 */
namespace Brindlex.Data;

/// <summary>Pays for the player's rank on a stage's leaderboard that has ended.</summary>
public sealed class LeaderboardRewardCommandProcessor : CommandProcessor
{
    public override void Process(Command command)
    {
        var result = command.DataAs<LeaderboardReward>();
        var timed = GetEventForPotentialEventStage(result.StageReference);
        foreach (var reward in RewardsOf(result, result.StageReference))
        {
            Mail(
                command,
                MailboxMessage.MessageTypes.LeaderboardReward,
                new
                {
                    quantity = reward.RewardQuantity,
                    reward_type = reward.RewardType,
                    reference = reward.RewardReference,
                    object_model = (object?)null,
                    leaderboard_id = result.LeaderboardId,
                    leaderboard_type = result.LeaderboardType,
                    stage_reference = result.StageReference,
                    final_rank = result.FinalRank,
                    source = timed == null ? result.StageReference : timed.LoggingReference(),
                    event_class = timed?.ClassLoggingReference(),
                }
            );
        }
    }

    /// <summary>
    /// Either the board or the tier may be unknown; both cases throw, so the command is retried
    /// rather than dropped.
    /// </summary>
    internal static List<StageLeaderboardReward> RewardsOf(LeaderboardReward result, string? stageOrTournament) =>
        StageLeaderboardRewardStore.Get(result.LeaderboardType, stageOrTournament)?.Get(result.RewardTierReference)
        ?? throw new InvalidValueException(
            $"No rewards for the tier {result.RewardTierReference} of {result.LeaderboardType}, {stageOrTournament}"
        );

    static Event? GetEventForPotentialEventStage(string? stageReference)
    {
        var events = EventStore.Get("Stage", stageReference ?? "", Event.EventTypes.Active);
        // Of several active events the one that finishes last is taken: with ends on day 3 and day
        // 8, the second. Without any, the result is null.
        events.Sort((a, b) => a.Finish.CompareTo(b.Finish));
        return events.LastOrDefault();
    }
}
