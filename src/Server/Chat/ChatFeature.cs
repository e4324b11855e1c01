namespace Brindlex.Server;

/// <summary>The clubs' chat: history, sending, and each player's list of those they would rather not hear.</summary>
sealed class ChatFeature() : Feature("chat")
{
    sealed record Line(string ChannelName, string Type, string Text);

    sealed record Somebody(long UserId);

    const string Api = "/platform/chat/api";

    /// <summary>Of the residents' lines. Members who talk to each other would else have their club played forward line by line.</summary>
    static readonly TimeSpan LongestLag = TimeSpan.FromSeconds(10);

    LiveChannel live = null!;

    public override string[] Migrations => [ChatLog.Schema];

    public override void Map(Routes routes)
    {
        live = new LiveChannel(routes);
        routes.Get(Api + "/messages", History);
        routes.Post<Line>(Api + "/messages", Say);
        routes.Get(Api + "/ignored_users", Ignored);
        routes.Post<Somebody>(Api + "/ignored_users/ignore", Ignore);
        routes.Post<Somebody>(Api + "/ignored_users/unignore", Unignore);
    }

    object History(Request request)
    {
        var query = request.Http.Request.Query;
        var club = OwnClub(request, query["channel_name"].ToString());
        if (!int.TryParse(query["message_limit"], out var limit) || limit < 0)
            throw Http.Bad("A number of messages was expected.");
        return new
        {
            messages = ChatLog.After(request.Db, club, 0, limit),
            connection_details = live.Admit(request, club),
        };
    }

    static object Say(Request request, Line line)
    {
        var club = OwnClub(request, line.ChannelName);
        // The game announces a gift to the club. Anybody could write that, so the server has done it already.
        if (line.Type == ChatLog.InfoLine)
            return new { };
        if (line.Type != ChatLog.UserLine)
            throw Http.Bad("Members send no such lines.");
        var text = ClubWords.Plain(line.Text);
        if (text.Length > request.Db.Content.Number("chat.max_character_limit"))
            throw Http.Bad("The line is too long.");
        if (text.Length > 0)
            ChatLog.Add(request.Db, club, request.Account, line.Type, text, request.Db.Now);
        return new { };
    }

    /// <summary>The channel must be that of the player's club. What its residents have said meanwhile is written first.</summary>
    static long OwnClub(Request request, string channel)
    {
        var db = request.Db;
        if (ClubTable.IdOf(db, request.Account) is not { } club || channel != LiveChannel.Topic(club))
            throw Http.Bad("The chat is for members only.", StatusCodes.Status403Forbidden);
        if (ClubTable.PlayedUntil(db, club) < db.Now - LongestLag)
            ClubLife.Now(db, ClubTable.Load(db, club)!).Save();
        return club;
    }

    static object Ignored(Request request) =>
        new
        {
            user_ids = request.Db.Rows(
                row => $"{row.GetInt64(0)}",
                "SELECT ignored FROM chat_ignored WHERE account = $1",
                request.Account
            ),
        };

    static object Ignore(Request request, Somebody other)
    {
        if (other.UserId == request.Account || Accounts.CreatedAt(request.Db, other.UserId) == null)
            throw Http.Bad("There is nobody else of that id.");
        request.Db.Run("INSERT OR IGNORE INTO chat_ignored VALUES ($1, $2)", request.Account, other.UserId);
        return new { };
    }

    static object Unignore(Request request, Somebody other)
    {
        request.Db.Run("DELETE FROM chat_ignored WHERE account = $1 AND ignored = $2", request.Account, other.UserId);
        return new { };
    }
}
