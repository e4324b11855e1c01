namespace Brindlex.Server;

/// <summary>A member's request, with the club as it stands now.</summary>
sealed class ClubRequest(Request request, ClubLife life, ClubMember member)
{
    public Db Db => request.Db;
    public ClubLife Life => life;
    public Club Club => life.Club;
    public ClubMember Member => member;
    public ClubContent Content => ClubContent.Of(Db);

    /// <summary>Runs the handler for a member, and keeps what it has changed in the club.</summary>
    /// <exception cref="Refusal">The player is in no club, or the handler refuses.</exception>
    public static void Serve(Request request, Action<ClubRequest> handle)
    {
        var club = Club.Of(request.Db, request.Account) ?? throw new Refusal("ClubsErrorNotInClub");
        request.Db.Atomically(() =>
        {
            var life = ClubLife.Now(request.Db, club);
            var member = club.Member(request.Account)!;
            member.SeenAt = club.PlayedUntil;
            ClubRanking.TakePart(request.Db, club);
            handle(new ClubRequest(request, life, member));
            life.Save();
        });
    }

    /// <summary>A handler for <see cref="Routes"/> that only members get through to.</summary>
    public static Action<Request, T> OfMember<T>(Action<ClubRequest, T> handle) =>
        (request, asked) => Serve(request, member => handle(member, asked));

    public void Reply(string name, object? content = null) => request.Reply(name, content);

    public void RequireLeader() => Require(member.Role == ClubRole.Leader);

    public void RequireManager() => Require(member.Manages);

    public static void Require(bool allowed)
    {
        if (!allowed)
            throw new Refusal("ClubsErrorUnauthorized");
    }
}
