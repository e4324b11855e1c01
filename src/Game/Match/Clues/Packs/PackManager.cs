/*
 * Runs a download from request to report. FetchPacks marks it as running and sends the packs
 * already held, with their versions, along with those required. The reply comes as a NewPacks or
 * NoNewPacks event, whose handler imports what there is and calls Finish. Finish clears the mark
 * and tells BackgroundContentFetcher, which may start the next download at once. The callbacks of
 * the request end a download that no event has ended.
 */
using System.Text.Json;

namespace Brindlex.Match;

/// <summary>Asks the server for packs, one request at a time, imports them and reports to <see cref="BackgroundContentFetcher"/>.</summary>
public static class PackManager
{
    public sealed record PacksPayload(
        Dictionary<string, int> CurrentPackVersions,
        bool LowOnContent,
        List<string> RequiredPackReferences
    );

    public const string FTUE_PACK_PREFIX = "ftue_";
    const string DownloadName = "fetch_packs";

    sealed class State
    {
        public string? RunningDownload { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    /// <summary>
    /// Runs before the first use of a method or property here, so both listeners are in place
    /// before a request goes out.
    /// </summary>
    static PackManager()
    {
        NetworkManager.AddListener("NewPacks", HandleNewPacksEvent);
        NetworkManager.AddListener("NoNewPacks", HandleNoNewPacksEvent);
    }

    public static bool FetchPacksInProgress => Held.RunningDownload != null;

    public static void FetchPacks(List<string> requiredPackReferences)
    {
        if (FetchPacksInProgress)
            return;
        var payload = new PacksPayload(PackStore.PacksInfo, IsLowOnContent(), [.. requiredPackReferences]);
        // Set before sending, so that a callback can tell its own download from a later one and a
        // second call meanwhile returns early.
        var identifier = Held.RunningDownload = GetDownloadIdentifier();
        BrindlexLogger.ContentDownloadStart(DownloadName, identifier);
        // Before sign-in NetworkManager drops a request without calling back.
        if (Settings.HasToken)
            NetworkManager.SendObject("Packs", payload, _ => Ended(true), _ => Ended(false), () => Ended(false));
        else
            Ended(false);

        void Ended(bool success)
        {
            // A reply's events come before its callback: if they have not ended this download, nothing will.
            if (Held.RunningDownload == identifier)
                Finish(null);
            // Takes the captured identifier, because Finish may already have put that of the next
            // download in RunningDownload.
            BrindlexLogger.ContentDownloadEnd(DownloadName, identifier, success);
        }
    }

    public static bool IsLowOnContent()
    {
        var few = SettingStore.GetInt("category_fetch_threshold");
        var fewOfSubject = SettingStore.GetInt("category_subject_fetch_threshold");
        // A count equal to the threshold is already low: with a threshold of 5, 5 categories are
        // too few and 6 are enough. The limit of one above the threshold leaves just enough room
        // to see that. One subject that runs short makes the whole content low.
        return few >= CategoryAndQuestionStore.UseableCategoriesLeft(atMost: few + 1)
            || !CollectibleStore
                .AllKeys()
                .All(subject =>
                    fewOfSubject
                    < CategoryAndQuestionStore.UseableCategoriesLeftForSubject(subject, atMost: fewOfSubject + 1)
                );
    }

    public static string GetDownloadIdentifier() => Guid.NewGuid().ToString();

    public static void HandleNewPacksEvent(NetworkDataEvent reply)
    {
        // Stays null when the import throws, and the pack that was asked for is then reported as
        // failed.
        List<string>? imported = null;
        try
        {
            imported = ImportAllPacks(reply);
        }
        catch (Exception error) when (error is DataLoadException or JsonException)
        {
            Log.Exception(error.GetType().Name, error.Message);
        }
        finally
        {
            // Runs for the exceptions that are not caught above too. Without it the download would
            // count as running and hold up the queue.
            Finish(imported);
        }
    }

    /// <summary>
    /// With null the requested pack leaves the queue as failed, and its callbacks are told so.
    /// </summary>
    public static void HandleNoNewPacksEvent(NetworkDataEvent reply) => Finish(null);

    public static List<string> ImportAllPacks(NetworkDataEvent reply)
    {
        var packs = reply.ToObject<List<Pack>>();
        CategoryAndQuestionStore.ImportPacks(packs);
        return packs.Map(pack => pack.Reference);
    }

    static void Finish(List<string>? imported)
    {
        // Must come before the notification: the queue goes on from inside that call and would
        // stop if a download still seemed to be running.
        Held.RunningDownload = null;
        BackgroundContentFetcher.NotifyFetchSuccessOrFailure(imported);
    }
}
