/*
 * Turns standings into the rows that the game is sent, and picks which of them to show.
 * AmongFriends narrows the standings and ranks them afresh, while Around cuts a stretch from a
 * ranked list, keeps its ranks and passes each row through Entry.
 */
namespace Brindlex.Server;

/// <summary>Standings as the game is sent them.</summary>
sealed class BoardRows(Db db)
{
    /// <summary>More than anybody has.</summary>
    const int MostFriends = 1000;

    public object Entry(Standing row)
    {
        // A club's row has to return here, since everything below takes the row's id for an
        // account.
        if (row.Club is { } club)
        {
            return new
            {
                entry_id = row.Id,
                entry_type = "Club",
                rank = row.Rank,
                score = row.Score,
                level = club.Level,
                name = club.Name,
                icon = club.Icon,
            };
        }

        var player = new PlayerCopy(db, row.Id).Card();
        var ownClub = ClubTable.Card(db, row.Id);
        return new
        {
            entry_id = row.Id,
            entry_type = "User",
            rank = row.Rank,
            score = row.Score,
            level = player.Level,
            name = player.Name,
            facebook_id = player.SocialId,
            club_name = ownClub?.Name,
            icon = ownClub?.Icon,
            equipped_decorations = player.Decorations,
        };
    }

    /// <summary>The player and their friends, ranked among themselves.</summary>
    public List<Standing> AmongFriends(IEnumerable<Standing> standings, long account, List<string> socialIds)
    {
        // An id that nobody has gives null, which matches no row.
        var friends = socialIds.Take(MostFriends).Select(id => GreenRoom.Account(db, id)).ToHashSet();
        return Standing.Ranked(standings.Where(row => row.Id == account || friends.Contains(row.Id)));
    }

    /// <summary>The player's row between its neighbours; nothing for a player without one.</summary>
    public List<object> Around(List<Standing> ranked, long account, int above, int below)
    {
        // With the player at index 2 of 10 rows, 5 above and 3 below give the range 0..6, which is
        // six rows. The end is exclusive, hence the added one.
        var index = ranked.FindIndex(row => row.Id == account);
        return index < 0
            ? []
            : ranked[Math.Max(0, index - above)..Math.Min(ranked.Count, index + below + 1)].ConvertAll(Entry);
    }
}
