/*
 * Builds the two things a club board lacks: placeholder rows for members without a score, and
 * member details on rows already made. Both are matched by user id against the member list given
 * to the constructor. ClubMemberEntries makes a new augmenter each time it shows a board.
 */
namespace Brindlex.Clubs;

/// <summary>Lines up the members without a score below the others, and gives each row its member's role and presence.</summary>
public sealed class ClubLeaderboardAugmenter(IEnumerable<ClubMember> members, string scoreIcon)
    : NonAugmentingLeaderboardAugmenter
{
    const int DEFAULT_SCORE = 0;

    /// <summary>
    /// A copy taken at construction, so somebody who joins later appears only through a new
    /// augmenter.
    /// </summary>
    readonly List<ClubMember> clubMembers = [.. members];

    public override List<LeaderboardEntry> GetAdditionalEntries(List<LeaderboardEntry> existingEntries)
    {
        // With three scored ids, the first member without a score gets rank 4 and the next 5; the
        // index counts after the filter, so ranks have no gaps.
        var scored = existingEntries.Select(entry => entry.EntryId).ToHashSet();
        return
        [
            .. clubMembers
                .Where(member => !scored.Contains(member.UserId))
                .Select(
                    (member, index) =>
                        new LeaderboardEntry(
                            member.UserId,
                            scored.Count + index + 1,
                            member.Level,
                            member.Name,
                            member.FacebookId,
                            DEFAULT_SCORE,
                            member.EquippedDecorations,
                            null
                        )
                ),
        ];
    }

    public override void AugmentEntryViews(List<LeaderboardEntryView> entryViews)
    {
        // Find gives null for a scorer who is no longer a member, which FillDetailsFor accepts.
        foreach (var row in entryViews.OfType<ClubMemberEntry>())
            row.FillDetailsFor(clubMembers.Find(member => member.UserId == row.EntryId), scoreIcon);
    }
}
