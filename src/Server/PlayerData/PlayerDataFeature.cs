namespace Brindlex.Server;

/// <summary>Synchronisation. A game that has not seen the newest copy may only write over it by force.</summary>
sealed class PlayerDataFeature() : Feature("player_data")
{
    sealed record Sync(string? LastSync = null, bool Force = false);

    /// <summary>A game sends a tenth of it, even when it sends all that it has.</summary>
    const int LargestUpload = 1024 * 1024;

    public override string[] Migrations =>
        [
            """
                CREATE TABLE IF NOT EXISTS player_rows (
                    account INTEGER, list TEXT, key TEXT, json TEXT NOT NULL, PRIMARY KEY (account, list, key)) WITHOUT ROWID;
                """,
        ];

    // The game asks for commands only when it resumes, so they also come whenever its data is the newest.
    public override void Map(Routes routes)
    {
        routes.Changes<Sync>(
            "upload_remote_data",
            (request, sync) => Upload(request, sync, routes.Store.Settler),
            LargestUpload
        );
        routes.Reads<Sync>("download_remote_data", Download);
    }

    static void Upload(Request request, Sync sync, Settler settler)
    {
        if (!sync.Force && !IsUpToDate(request, sync))
        {
            request.Reply("RemoteDataConflict", request.Copy.Whole());
            return;
        }
        request.Reply("UploadedRemoteData", request.Copy.Accept(request.Payload, replace: sync.Force));
        settler.SettleAfterUpload(request.Db, request.Account);
        request.ReplyWithCommands();
    }

    static void Download(Request request, Sync sync)
    {
        if (!IsUpToDate(request, sync))
        {
            request.Reply("DownloadedRemoteData", request.Copy.Whole());
            return;
        }
        request.Reply("RemoteDataUpToDate");
        request.ReplyWithCommands();
    }

    static bool IsUpToDate(Request request, Sync sync)
    {
        var mark = request.Copy.Mark;
        return mark == "" || mark == sync.LastSync;
    }
}
