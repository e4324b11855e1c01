/*
 * Fills the shared leaderboard list with clubs instead of players. EntryList does the loading and
 * building, and asks here for rows and for the player's own club.
 */
namespace Brindlex.Events;

/// <summary>The ranking of clubs, in which the player's own club is kept in sight.</summary>
public sealed class ClubEntries : EntryList<ClubLeaderboardEntry>
{
    protected override int? OwnId => PlayerClub.Details?.Id;
    protected override bool HasZones => false;

    protected override ClubLeaderboardEntry CreateRow(int index, LeaderboardEntry entry)
    {
        var row = Pool.Take(() => new ClubLeaderboardEntry());
        row.InitializeWithEntryModel(Context, index, entry, active: BoardIsActive);
        return row;
    }

    /// <summary>
    /// Used when the board has no entry for the club; without a club there is nothing to pin.
    /// </summary>
    protected override LeaderboardEntry? OffTheBoard() =>
        PlayerClub.Details is { } club
            ? new()
            {
                EntryId = club.Id,
                Rank = -1,
                Name = club.Name,
                ClubIcon = club.Icon,
            }
            : null;
}
