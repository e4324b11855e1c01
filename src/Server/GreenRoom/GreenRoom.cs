namespace Brindlex.Server;

/// <summary>Who is who in the show's own social network, and which game account each of them plays.</summary>
static class GreenRoom
{
    /// <summary>None for an account that is not linked.</summary>
    public static string? SocialId(Db db, long account) =>
        db.Residents.ByAccount(account)?.SocialId ?? Credentials.Identifier(db, account, Credentials.GreenRoom);

    public static long? Account(Db db, string socialId) =>
        db.Residents.BySocialId(socialId)?.Account ?? Credentials.Owner(db, Credentials.GreenRoom, socialId);

    /// <summary>The accounts of the friends; a guest has none.</summary>
    public static List<long> Friends(Db db, long account) =>
        SocialId(db, account) is { } id
            ? [.. Friendships.Of(db, id).Select(friend => Account(db, friend)).OfType<long>()]
            : [];

    public static Member? Find(Db db, string socialId) =>
        db.Residents.BySocialId(socialId) is { } resident
            ? Member.Of(resident)
            : db.Row(
                row => new Member(row.GetString(0), row.GetString(1), "", row.GetString(2)),
                "SELECT id, name, portrait FROM green_room_people WHERE id = $1",
                socialId
            );
}
