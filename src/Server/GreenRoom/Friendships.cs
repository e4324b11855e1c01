namespace Brindlex.Server;

/// <summary>A person's friends: a dozen residents from the start, those who were invited, and all other people here.</summary>
static class Friendships
{
    public const string Acceptance = "invitation";

    const int FirstFriends = 12;
    const int MostOpenInvitations = 3;

    // The game refuses points that are written as a whole number.
    const decimal SocialPoints = 5.0m;

    public static List<string> Of(Db db, string person) =>
        db.Rows(
            row => row.GetString(0),
            """
            SELECT identifier FROM credentials WHERE type = $2 AND identifier != $1
            UNION ALL SELECT resident FROM friendships WHERE person = $1 AND accepted
            """,
            person,
            Credentials.GreenRoom
        );

    public static void Begin(Db db, string person)
    {
        foreach (var resident in db.Residents.Draw(db.Chance($"friends/{person}"), FirstFriends))
            db.Run("INSERT INTO friendships VALUES ($1, $2, 1)", person, resident.SocialId);
    }

    /// <returns>Who was asked; nobody while too many have not answered yet.</returns>
    public static Resident? Invite(Db db, string person)
    {
        var known = db.Rows(
                row => (row.GetString(0), row.GetBoolean(1)),
                "SELECT resident, accepted FROM friendships WHERE person = $1",
                person
            )
            .ToDictionary();
        if (known.Values.Count(accepted => !accepted) >= MostOpenInvitations)
            return null;

        var chance = db.Chance($"invitation/{person}").For(known.Count);
        if (db.Residents.Draw(chance, 1, resident => !known.ContainsKey(resident.SocialId)) is not [var invited])
            return null;
        db.Run("INSERT INTO friendships VALUES ($1, $2, 0)", person, invited.SocialId);
        Due.Add(
            db,
            Acceptance,
            $"{person}/{invited.SocialId}",
            db.Now + TimeToAccept(known.Count - FirstFriends, chance)
        );
        return invited;
    }

    public static void Accept(Db db, Due due)
    {
        var pair = due.Key.Split('/');
        var accepted = db.Run(
            "UPDATE friendships SET accepted = 1 WHERE person = $1 AND resident = $2",
            pair[0],
            pair[1]
        );
        if (accepted > 0 && GreenRoom.Account(db, pair[0]) is { } account)
            Commands.Add(
                db,
                account,
                "friend_joined",
                new { social_points = SocialPoints, friend_facebook_id = pair[1] }
            );
    }

    // The first answer within the evening; later ones take hours, so that the invitations' rewards last for a week or two.
    static TimeSpan TimeToAccept(int invitedBefore, Chance chance) =>
        TimeSpan.FromMinutes(chance.Between(3, 10) * Math.Min(1 + invitedBefore * invitedBefore * 2, 240));
}
