/*
 * Keeps a player's uploaded rows in player_rows, one JSON text per row, and answers questions
 * about them. Accept merges an upload by the keys in Lists, checks the limits and sets a new mark;
 * Whole gives everything back with that mark. Card, Value and SubjectStats serve what others see,
 * and for a resident they turn to ResidentData instead of the stored rows. Nothing is cached here:
 * each call asks the database again.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.Server;

/// <summary>The server's copy of one player's data: rows as the game sent them, merged by each list's own key.</summary>
sealed class PlayerCopy(Db db, long account)
{
    const string Mailbox = "mailbox_messages";

    /// <summary>After half a year of busy evenings it is not half as large.</summary>
    const int MostRows = 4000,
        MostBytes = 2 * 1024 * 1024;

    /// <summary>Of what others see. The catalogue stays far below each.</summary>
    const int HighestLevel = 999,
        LongestText = 40,
        MostSubjectStats = 100;

    /// <summary>
    /// These are both references in player_data and the keys of a card's decorations. They are
    /// pasted into the SQL of CardQuery, so they must stay constants without quotes.
    /// </summary>
    static readonly string[] Worn =
    [
        "equipped_title",
        "equipped_frame",
        "equipped_board",
        "equipped_stamp",
        "league_badge",
    ];

    /// <summary>
    /// One query fetches name, level and decorations together. Values are cut to $2 characters in
    /// the database, so an overlong one is never handed over whole.
    /// </summary>
    static readonly string CardQuery = $"""
        SELECT key, substr(json ->> 'value', 1, $2) FROM player_rows WHERE account = $1 AND list = 'player_data'
        AND key IN ('unique_identifier_player_name', 'level', '{string.Join("', '", Worn)}')
        """;

    /// <summary>
    /// The fields that tell a list's rows apart, joined into the key column. The first must be
    /// filled in every row; a later one may be absent and then counts as empty. Changing the fields
    /// of a list would let new rows stand beside stored ones that they ought to replace.
    /// </summary>
    static readonly (string Name, string[] Key)[] Lists =
    [
        ("player_items", ["item_reference"]),
        ("player_offers", ["offer_group"]),
        ("player_achievements", ["achievement_reference"]),
        ("player_goals", ["number"]),
        ("player_goal_pros", ["guid"]),
        ("player_collectibles", ["collectible_reference", "level"]),
        ("player_event_participations", ["event_reference"]),
        ("player_tournament_participations", ["tournament_reference", "tournament_iteration"]),
        ("player_reward_generators", ["reference"]),
        ("player_limited_time_stage_parameters", ["stage_reference", "parameter_type", "requirement_type"]),
        ("player_data", ["reference"]),
        ("stage_stats", ["stage_reference"]),
        (Mailbox, ["guid"]),
    ];

    /// <summary>Changes with every accepted upload; empty before the first.</summary>
    public string Mark => db.Text("SELECT sync_mark FROM accounts WHERE id = $1", account) ?? "";

    /// <summary>
    /// Appending '' turns a JSON number into text, while a missing value stays null.
    /// </summary>
    public string? Value(string reference) =>
        db.Residents.ByAccount(account) is { } resident
            ? ResidentData.Value(db, resident, reference)
            : db.Text(
                "SELECT json ->> 'value' || '' FROM player_rows WHERE account = $1 AND list = 'player_data' AND key = $2",
                account,
                reference
            );

    /// <summary>
    /// Absent, fractional or otherwise unreadable values count as 0.
    /// </summary>
    public long NumberValue(string reference) => long.TryParse(Value(reference), out var number) ? number : 0;

    public long Quantity(string item) =>
        db.Number(
            "SELECT json ->> 'quantity' FROM player_rows WHERE account = $1 AND list = 'player_items' AND key = $2",
            account,
            item
        ) ?? 0;

    /// <summary>
    /// What other players see, whatever this one has uploaded. A leaderboard needs it for every row, so it asks little.
    /// </summary>
    public PlayerCard Card()
    {
        if (db.Residents.ByAccount(account) is { } resident)
            return new(
                Member.Of(resident).Name,
                resident.SocialId,
                resident.Level,
                Worn.ToDictionary(key => key, key => ResidentData.Value(db, resident, key))
            );
        // The account and list are fixed and the key completes the primary key, so no key comes
        // twice and ToDictionary cannot throw.
        var values = db.Rows(
                row => (row.GetString(0), row.IsDBNull(1) ? null : row.GetString(1)),
                CardQuery,
                account,
                LongestText
            )
            .ToDictionary();
        var socialId = GreenRoom.SocialId(db, account);
        var member = socialId == null ? null : GreenRoom.Find(db, socialId);
        // The Green Room's name comes first, then the uploaded one after ClubWords.Plain. If that
        // leaves nothing, account 12 is shown as "Player 12".
        var name = member?.Name ?? ClubWords.Plain(values.GetValueOrDefault("unique_identifier_player_name") ?? "");
        return new(
            name == "" ? $"Player {account}" : name,
            socialId,
            long.TryParse(values.GetValueOrDefault("level"), out var level)
                ? (int)Math.Clamp(level, 1, HighestLevel)
                : 1,
            Worn.ToDictionary(key => key, values.GetValueOrDefault)
        );
    }

    /// <summary>The clues answered, and answered correctly, in each subject.</summary>
    public Dictionary<string, string> SubjectStats() =>
        db.Residents.ByAccount(account) is { } resident
            ? ResidentData.SubjectStats(db, resident)
            : db.Rows(
                    row => (Key: row.GetString(0), Value: row.GetString(1)),
                    """
                    SELECT key, substr(ifnull(json ->> 'value', '0'), 1, $2) FROM player_rows
                    WHERE account = $1 AND list = 'player_data' AND key GLOB 'number_of_*_questions_answered*'
                    LIMIT $3
                    """,
                    account,
                    LongestText,
                    MostSubjectStats
                )
                .ToDictionary();

    /// <summary>Stores the rows of an upload and answers with their GUIDs and the new mark.</summary>
    public JsonObject Accept(Payload upload, bool replace)
    {
        // The game sends only unread mail, so what was read must outlive a replacement.
        if (replace)
            db.Run(
                "DELETE FROM player_rows WHERE account = $1 AND NOT (list = $2 AND json ->> 'read' IS 1)",
                account,
                Mailbox
            );

        var reply = new JsonObject();
        // Runs on across all lists, so the limit holds for the upload as a whole.
        var count = 0;
        foreach (var (name, key) in Lists)
        {
            var guids = new JsonArray();
            // A list absent from the upload has no items: its stored rows stay as they are, unless
            // a replacement removed them, and its reply is an empty array.
            foreach (var row in upload[name].Items)
            {
                if (++count > MostRows)
                    throw TooLarge();
                if (row[key[0]].Text is not { Length: > 0 })
                    throw Http.Bad($"A row of {name} has no {key[0]}.");
                // A row with a known key takes the place of the old one, and of two alike in one
                // upload the later wins. A tournament "cup" in iteration 3 has the key "cup|3".
                db.Run(
                    "INSERT OR REPLACE INTO player_rows VALUES ($1, $2, $3, $4)",
                    account,
                    name,
                    string.Join('|', key.Select(field => row[field].Text)),
                    row.Raw
                );
                // A row without a GUID adds a null, so the reply keeps the same positions as the
                // rows sent.
                guids.Add((JsonNode?)row["guid"].Text);
            }
            reply[name] = guids;
        }
        // Checked after the merge, because the limits are for all that is stored, including rows
        // from earlier uploads.
        KeepWithinLimits();

        // A new mark comes even with an upload that changes nothing. A game still holding the old
        // one then no longer counts as up to date.
        var mark = Guid.NewGuid().ToString("N");
        db.Run("UPDATE accounts SET sync_mark = $2 WHERE id = $1", account, mark);
        reply["last_sync"] = mark;
        return reply;
    }

    /// <summary>
    /// Every list is present, even when empty, in the form in which an upload names them.
    /// </summary>
    public Dictionary<string, object> Whole()
    {
        var copy = Lists.ToDictionary(list => list.Name, list => (object)Rows(list.Name));
        copy["last_sync"] = Mark;
        return copy;
    }

    /// <summary>As they were sent, put together without taking them apart.</summary>
    JsonElement Rows(string list) =>
        JsonElement.Parse(
            db.Text(
                "SELECT '[' || ifnull(group_concat(json), '') || ']' FROM player_rows WHERE account = $1 AND list = $2",
                account,
                list
            )!
        );

    /// <summary>Over the years only the read letters pile up.</summary>
    void KeepWithinLimits()
    {
        // Read letters are kept as long as there is room, so the deletion waits until a limit is
        // passed.
        if (!IsTooLarge())
            return;
        db.Run("DELETE FROM player_rows WHERE account = $1 AND list = $2 AND json ->> 'read' IS 1", account, Mailbox);
        // Unread mail and the other lists are never dropped to make room; if they alone are too
        // much, the upload is refused.
        if (IsTooLarge())
            throw TooLarge();
    }

    /// <summary>
    /// Without rows the sum is NULL and so is the whole condition, which does not equal 1: an empty
    /// copy is within the limits. Sizes are counted in bytes, not characters.
    /// </summary>
    bool IsTooLarge() =>
        db.Number(
            "SELECT count(*) > $2 OR sum(octet_length(json)) > $3 FROM player_rows WHERE account = $1",
            account,
            MostRows,
            MostBytes
        ) == 1;

    static BadHttpRequestException TooLarge() =>
        Http.Bad("A player's data is not so large.", StatusCodes.Status413PayloadTooLarge);
}
