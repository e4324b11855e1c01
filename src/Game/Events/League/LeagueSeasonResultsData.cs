/*
 * Reads a season's outcome from its mailbox message and carries out the claim on it. The league
 * data is cast once, at construction, and the properties take their values from there.
 */
namespace Brindlex.Events;

/// <summary>A finished season, as the mailbox message that reports it has it.</summary>
public sealed class LeagueSeasonResultsData(MailboxMessage message)
{
    readonly LeagueMailboxData data = message.CastData<LeagueMailboxData>();

    public MailboxMessage Message => message;

    /// <summary>The season's end, in seconds since 1970.</summary>
    public long Season => data.Season;
    public DateTime SeasonEndDateTime => data.SeasonEndTime;
    public int FinalRank => data.FinalRank;
    public long FinalScore => data.FinalScore;
    public int BucketId => data.BucketId;
    public int PreviousTier => data.PreviousTier;
    public int NewTier => data.NewTier;
    public Reward? TierReward => data.TierReward;
    public Reward? RankReward => data.RankReward;
    public bool HasTierReward => TierReward != null;
    public bool HasRankReward => RankReward != null;

    /// <summary>
    /// Marks the message, grants whichever rewards there are and logs them inside one transaction,
    /// so an exception before Commit leaves it uncommitted. The caller sees to it that this runs
    /// once for a message.
    /// </summary>
    public void Claim(User user)
    {
        using var transaction = new Transaction();
        Message.MarkAsReadAndSeen();
        TierReward?.Grant(1, user);
        RankReward?.Grant(1, user);
        BrindlexLogger.LeagueRewardsReceive(
            TierReward,
            RankReward,
            FinalRank,
            PreviousTier,
            BucketId,
            SeasonEndDateTime
        );
        transaction.Commit();
    }
}
