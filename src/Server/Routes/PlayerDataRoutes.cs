namespace Brindlex.Server;

/// <summary>Synchronisation. A game that has not seen the newest copy may only write over it by force.</summary>
static class PlayerDataRoutes
{
    public static void Map(EventChannel channel)
    {
        channel.Changes(
            "upload_remote_data",
            request =>
            {
                var copy = request.Copy;
                var force = request.Payload["force"].IsTrue;
                if (force || IsUpToDate(request))
                    InStep(request, "UploadedRemoteData", copy.Accept(request.Payload, replace: force));
                else
                    request.Reply("RemoteDataConflict", copy.Whole());
            }
        );
        channel.Reads(
            "download_remote_data",
            request =>
            {
                if (IsUpToDate(request))
                    InStep(request, "RemoteDataUpToDate");
                else
                    request.Reply("DownloadedRemoteData", request.Copy.Whole());
            }
        );
    }

    // The game asks for commands only when it resumes, so they also come whenever its data is the newest.
    static void InStep(Request request, string reply, object? content = null)
    {
        request.Reply(reply, content);
        if (CommandRoutes.Waiting(request) is { Count: > 0 } commands)
            request.Reply("GetCommands", commands);
    }

    static bool IsUpToDate(Request request) =>
        request.Copy.Mark is var mark && (mark == "" || mark == request.Payload["last_sync"].Text);
}
