/*
 * Adapts the common row to clubs: a badge takes the place of the avatar and the score is shown as
 * applause. InitializeWithEntryModel fills the row from a board entry. InitializeWitClub goes
 * through it as well, with an entry made up for a club that has no rank.
 */
namespace Brindlex.Events;

/// <summary>A club's row, with its activity points.</summary>
public sealed class ClubLeaderboardEntry : LeaderboardRow
{
    const int ClubNameLength = 24;

    readonly ClubBadge clubIcon;

    public ClubLeaderboardEntry()
    {
        Avatar.Active = false;
        // Created once and kept; later calls only change what it shows.
        clubIcon = Add(new ClubBadge { Place = LeftMiddle(66, 54, 60) });
    }

    public int ClubId { get; private set; }

    public void InitializeWithEntryModel(
        LeaderboardContext context,
        int index,
        LeaderboardEntry entry,
        bool enable = true,
        bool active = true
    )
    {
        Populate(context, index, entry.Rank, enable, active);
        ClubId = entry.EntryId;
        SetActivityPointCount(entry.Score);
        // Compares the full names, not the shortened one on display. Without a club of their own
        // the left side is null, which matches no named club.
        You = PlayerClub.Details?.Name == entry.Name;
        clubIcon.Show(entry.ClubIcon);
        UpdateUserName(entry.Name);
        SetRankChangedBy(entry.RankChange);
    }

    /// <summary>For the player's club when it is not on the board.</summary>
    public void InitializeWitClub(LeaderboardContext context, int index, int clubId, string? clubName, string? icon) =>
        InitializeWithEntryModel(
            context,
            index,
            new()
            {
                EntryId = clubId,
                Rank = -1,
                Name = clubName,
                ClubIcon = icon,
            }
        );

    public void SetActivityPointCount(long score) => ShowCash("applause", score);

    /// <summary>
    /// Shortens only what is shown, to 24 characters; the entry keeps its full name.
    /// </summary>
    public void UpdateUserName(string? name) => PlayerName = TextFormatter.Truncate(name, ClubNameLength);
}
