/*
 * Turns club actions into log events in two steps. A Queue method captures its arguments in a
 * closure and stores it in the property of that kind; a reply handler, such as those in
 * ClubManager, later invokes the property. Queueing replaces the closure, and invoking does not
 * empty it. Numbers and roles are frozen when queued, but lists and progress objects are captured
 * by reference and read when invoked, so they must not change in between.
 */
namespace Brindlex.Clubs;

/// <summary>
/// A club action is logged once the server has accepted it, with the facts of the moment when it was sent. Each kind
/// keeps what it will log until the next action of that kind.
/// </summary>
public sealed class ClubLogger
{
    /// <summary>
    /// Starting from Empty rather than null lets a handler invoke the property without a check,
    /// even if nothing of its kind was queued.
    /// </summary>
    public Action Create { get; private set; } = ActionExtensions.Empty;
    public Action Update { get; private set; } = ActionExtensions.Empty;
    public Action Join { get; private set; } = ActionExtensions.Empty;
    public Action Apply { get; private set; } = ActionExtensions.Empty;
    public Action ApplicationAccept { get; private set; } = ActionExtensions.Empty;
    public Action ApplicationReject { get; private set; } = ActionExtensions.Empty;
    public Action Invite { get; private set; } = ActionExtensions.Empty;
    public Action Leave { get; private set; } = ActionExtensions.Empty;
    public Action Kick { get; private set; } = ActionExtensions.Empty;
    public Action SetRole { get; private set; } = ActionExtensions.Empty;
    public Action GoalProgress { get; private set; } = ActionExtensions.Empty;
    public Action BonusGameUnlockContribution { get; private set; } = ActionExtensions.Empty;
    public Action LogRelevantPurchaseLogs { get; private set; } = ActionExtensions.Empty;
    public Action ClubDonate { get; private set; } = ActionExtensions.Empty;

    public void ClubRequest(string itemReference) => BrindlexLogger.ClubRequest(itemReference);

    public void QueueCreate(string name, string badge, ClubJoinType joinType, string costItemReference, int cost) =>
        Create = () => BrindlexLogger.ClubCreate(name, badge, joinType, costItemReference, cost);

    public void QueueUpdate(string iconType, ClubJoinType joinType) =>
        Update = () => BrindlexLogger.ClubUpdate(iconType, joinType);

    /// <summary>
    /// numMembers is the count before the join, so 12 is logged as 13. A level below 1 logs
    /// nothing.
    /// </summary>
    public void QueueJoin(
        int clubLevel,
        ClubJoinContext context,
        ClubAcceptanceContext acceptContext,
        int numMembers
    ) =>
        Join = () =>
        {
            if (clubLevel >= 1)
                BrindlexLogger.ClubJoin(clubLevel, context, acceptContext, numMembers + 1);
        };

    public void QueueApply(int clubLevel, ClubJoinContext context, int numMembers) =>
        Apply = () => BrindlexLogger.ClubApply(clubLevel, context, numMembers + 1);

    /// <summary>
    /// An accepted applicant is counted as a member, so numMembers goes up by one here; a rejection
    /// logs it unchanged.
    /// </summary>
    public void QueueJoinApplicationAccept(ClubMemberRole decisionMakerRole, int numMembers, int applicantId) =>
        ApplicationAccept = () =>
            BrindlexLogger.ClubJoinApplicationDecision(
                decisionMakerRole,
                numMembers + 1,
                ClubApplicationDecision.Accepted,
                applicantId
            );

    public void QueueJoinApplicationReject(ClubMemberRole decisionMakerRole, int numMembers, List<int> applicantIds) =>
        ApplicationReject = () =>
        {
            // One event for each applicant, all with the same member count.
            foreach (var id in applicantIds)
                BrindlexLogger.ClubJoinApplicationDecision(
                    decisionMakerRole,
                    numMembers,
                    ClubApplicationDecision.Rejected,
                    id
                );
        };

    public void QueueInvite(ClubMemberRole inviterRank, int numMembers, List<string> inviteeFbIds) =>
        Invite = () => inviteeFbIds.ForEach(id => BrindlexLogger.ClubInvite(inviterRank, numMembers, id));

    /// <summary>
    /// numMembers still counts the leaver. From 5 it logs 4; from 1 it logs 0 and then the end of
    /// the club, since nobody is left.
    /// </summary>
    public void QueueLeave(int clubLevel, int numMembers) =>
        Leave = () =>
        {
            BrindlexLogger.ClubLeave(clubLevel, numMembers - 1);
            if (numMembers == 1)
                BrindlexLogger.ClubDestroy(clubLevel);
        };

    public void QueueKick(int clubLevel, int numMembers, int kickedUserId, ClubMemberRole kickerRole) =>
        Kick = () => BrindlexLogger.ClubKick(clubLevel, numMembers - 1, kickedUserId, kickerRole);

    public void QueueSetRole(int userId, ClubMemberRole originalRole, ClubMemberRole newRole, int clubLevel) =>
        SetRole = () =>
        {
            // Any change from Member counts as a rise, and a co-leader rises only to Leader. So
            // Coleader to Member, or Leader to anything, is logged as a demotion.
            var promoted =
                originalRole == ClubMemberRole.Member
                || (originalRole == ClubMemberRole.Coleader && newRole == ClubMemberRole.Leader);
            if (promoted)
                BrindlexLogger.ClubPromote(clubLevel, newRole, userId);
            else
                BrindlexLogger.ClubDemote(clubLevel, newRole, userId);
        };

    /// <summary>To be logged before the progress is applied: completion is judged on the old state.</summary>
    public void QueueGoalProgress(
        int clubLevel,
        long clubXp,
        List<ClubGoalProgress> currentGoalProgresses,
        Dictionary<ClubProgressType, long> progressAmounts
    ) =>
        GoalProgress = () =>
        {
            // Sum also does the logging, as LogProgress writes the events of each goal and returns
            // its reward. With 900 club XP and two goals worth 50 and 100, of which only the first
            // is completed, xp is 950.
            var xp = clubXp + currentGoalProgresses.Sum(goal => LogProgress(clubLevel, goal, progressAmounts));
            var level = ClubLevelStore.GetForXp(xp);
            // One event with the level reached, even if the reward skips several levels.
            if (level > clubLevel)
                BrindlexLogger.ClubLevelUp(level);
        };

    /// <summary>
    /// The games are read when the action runs, so it must run before the same points are applied
    /// to them; otherwise a game just unlocked could be filtered out and its unlock would not be
    /// logged.
    /// </summary>
    public void QueueBonusGameUnlockContribution(
        int clubLevel,
        List<ClubBonusGameProgress> currentGameProgresses,
        long activityPoints
    ) =>
        BonusGameUnlockContribution = () =>
        {
            foreach (var game in currentGameProgresses.Where(game => !game.Unlocked))
            {
                BrindlexLogger.ClubBonusGameUnlockContribution(
                    clubLevel,
                    activityPoints,
                    game.ProgressRequirement,
                    game.Id,
                    game.ClubBonusGameReference
                );
                if (game.CompletedByProgress(activityPoints))
                    BrindlexLogger.ClubBonusGameUnlocked(
                        game.Id,
                        game.ProgressRequirement,
                        clubLevel,
                        game.ClubBonusGameReference
                    );
            }
        };

    public void QueueRelevantPurchaseLogs(ClubItem item) =>
        LogRelevantPurchaseLogs = () => BrindlexLogger.ClubPurchase(item);

    public void QueueClubDonate(int donateAmount) =>
        ClubDonate = () => BrindlexLogger.ClubCashDonateAndReceive(donateAmount);

    /// <summary>Gives the club experience that the progress earns.</summary>
    static long LogProgress(int clubLevel, ClubGoalProgress goal, Dictionary<ClubProgressType, long> amounts)
    {
        var type = ClubProgressTypeExtensions.FromReference(goal.ClubGoalReference);
        // A goal earns nothing if it is already complete, its reference maps to no progress type,
        // or this batch has no amount for that type.
        if (goal.Complete || type == null || !amounts.TryGetValue(type.Value, out var amount))
            return 0;
        BrindlexLogger.ClubGoalProgress(clubLevel, amount, goal.Id, goal.ClubGoalReference);
        // Progress alone has been logged by now; the reward counts only if this amount completes
        // the goal.
        if (!goal.CompletedByProgress(amount))
            return 0;
        BrindlexLogger.ClubXpReceive(clubLevel, goal.ClubXpReward, goal.ClubGoalReference);
        BrindlexLogger.ClubGoalCompleted(clubLevel, goal.ProgressRequirement, goal.Id, goal.ClubGoalReference);
        return goal.ClubXpReward;
    }
}
