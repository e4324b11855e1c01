using Brindlex.Protocol.Inbox;
using Google.Protobuf.WellKnownTypes;

namespace Brindlex.Server;

/// <summary>
/// The pictures that announce something once: each showing of an event, or a part of the game. They follow from the
/// content and the programme; only who has closed which is stored.
/// </summary>
static class PopUps
{
    const string Folder = "pop-ups";

    /// <param name="Announces">The name of an entry of the programme. Without one it comes once, in the lobby.</param>
    sealed record PopUp(string Picture, int FromLevel, string? Announces = null);

    sealed record Offered(string Id, string Trigger, PopUp PopUp);

    public static List<UserSystemMessageResponse> For(Db db, long account, string picturesAddress)
    {
        var level = new PlayerCopy(db, account).Card().Level;
        var read = db.Rows(row => row.GetString(0), "SELECT id FROM read_pop_ups WHERE account = $1", account);
        return
        [
            .. OnOffer(db)
                .Where(offered => offered.PopUp.FromLevel <= level)
                .Select(offered => new UserSystemMessageResponse
                {
                    Id = offered.Id,
                    Read = read.Contains(offered.Id),
                    Body = Any.Pack(Message(offered, picturesAddress)),
                }),
        ];
    }

    public static void MarkRead(Db db, long account, string id)
    {
        if (OnOffer(db).Any(offered => offered.Id == id))
            db.Run("INSERT OR IGNORE INTO read_pop_ups VALUES ($1, $2)", account, id);
    }

    public static void MapPictures(Routes routes, string path)
    {
        var folder = Path.Combine(routes.Options.ContentFolder, Folder);
        // A request only ever picks among these files; it never makes a path.
        var files = new Lazy<Dictionary<string, string>>(() =>
            Directory.Exists(folder)
                ? Directory.GetFiles(folder, "*.webp").ToDictionary(file => Path.GetFileName(file))
                : []
        );
        routes.Web.MapGet(
            path + "/{file}",
            http =>
            {
                if (!files.Value.TryGetValue($"{http.GetRouteValue("file")}", out var file))
                    throw Http.Bad("There is no such picture.", StatusCodes.Status404NotFound);
                http.Response.ContentType = "image/webp";
                return http.Response.SendFileAsync(file);
            }
        );
    }

    // The game fetches seldom, so it is told ahead; a trigger keeps each pop-up back until its event runs.
    static IEnumerable<Offered> OnOffer(Db db)
    {
        var showings = db.Programme.Between(db.Now, db.Now.AddDays(Programme.DaysAhead));
        return db
            .Content.File<List<PopUp>>($"{Folder}/pop-ups.json")
            .SelectMany(popUp =>
                popUp.Announces == null
                    ? [new Offered(popUp.Picture, "LOBBY", popUp)]
                    : showings
                        .Where(showing => showing.Name == popUp.Announces)
                        .Select(showing => new Offered(
                            showing.Reference,
                            $"EVENT_IS_ACTIVE{{{showing.Reference}}}",
                            popUp
                        ))
            );
    }

    static PopupMessage Message(Offered offered, string picturesAddress) =>
        new()
        {
            BodyImageUrl = $"{picturesAddress}/{offered.PopUp.Picture}.webp",
            // The game only closes a pop-up, so its button promises no more.
            ButtonImageUrl = $"{picturesAddress}/button.webp",
            Triggers = { offered.Trigger },
        };
}
