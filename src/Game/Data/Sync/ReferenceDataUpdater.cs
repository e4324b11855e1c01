using System.Text;
using System.Text.Json;

namespace Brindlex.Data;

/// <summary>
/// Fetches newer reference data: first the player's test assignments with a token, then the document for those assignments.
/// A document is saved at once but applied only between scenes, so that no scene sees its records change.
/// </summary>
public static class ReferenceDataUpdater
{
    const string AbTestLoad = "AbTestLoad";

    /// <summary>One update and the caller who waits for it.</summary>
    sealed class Run(Action<RequestResult>? callback)
    {
        public bool Answered { get; set; }
        public bool HasCaller => callback != null;

        public void Forget() => callback = null;

        public void Finish(RequestResult result)
        {
            var caller = callback;
            callback = null;
            Held.Runs.Remove(this);
            caller?.Invoke(result);
        }
    }

    sealed class State
    {
        public List<Run> Runs { get; } = [];

        /// <summary>The run whose request for assignments is on its way.</summary>
        public Run? Asking { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    sealed class RunState
    {
        public bool UpdatePending { get; set; }
    }

    static RunState ThisRun => Lifetime.Run.Of<RunState>();

    static ReferenceDataUpdater()
    {
        NetworkManager.AddListener(AbTestLoad, OnAbTestLoad);
        NetworkManager.AddListener(
            "TournamentLeaderboardsLoad",
            reply => TournamentStore.SetTournamentLeaderboards(reply.Payload ?? "{}")
        );
    }

    public static void Update(
        AbTestData? abTestRefDataOverride = null,
        Action<RequestResult>? callbackAction = null,
        float? timeoutSeconds = null
    )
    {
        if (Held.Asking != null)
            throw new InvalidAccessException("Reference data update is already in progress");
        var run = Held.Asking = new Run(callbackAction);
        Held.Runs.Add(run);
        var payload = new Dictionary<string, object?>
        {
            ["ab_tests"] = abTestRefDataOverride?.AbTests ?? AbTestStore.Choices,
        };
        BrindlexLogger.RefdataDownloadStart();
        NetworkManager.SendObject(
            AbTestLoad,
            payload,
            _ => EndRequest(run, RequestResult.Failure),
            _ => EndRequest(run, RequestResult.Failure),
            () => EndRequest(run, RequestResult.Timeout),
            timeoutSeconds ?? 10
        );
    }

    public static void BackgroundUpdate()
    {
        if (Held.Asking == null && !Held.Runs.Exists(run => run.HasCaller))
            Update();
    }

    /// <summary>Loads a downloaded document, if one waits. The caller then reloads every store.</summary>
    public static bool ApplyPendingUpdate()
    {
        if (!ThisRun.UpdatePending)
            return false;
        ReferenceDataStore.Load(force: true);
        ThisRun.UpdatePending = false;
        return true;
    }

    /// <summary>For a caller who stops waiting. A download that is under way is still saved.</summary>
    public static void ClearCallbacks()
    {
        Held.Asking = null;
        foreach (var run in Held.Runs)
            run.Forget();
        Held.Runs.Clear();
    }

    /// <summary>
    /// A reply's events are dispatched before this, so a run that has no assignments by now will not get any.
    /// </summary>
    static void EndRequest(Run run, RequestResult withoutAnswer)
    {
        if (Held.Asking == run)
            Held.Asking = null;
        if (!run.Answered)
            run.Finish(withoutAnswer);
    }

    static void OnAbTestLoad(NetworkDataEvent reply)
    {
        var run = Held.Asking is { Answered: false } ? Held.Asking : new Run(null);
        var previous = AbTestStore.SerializedData.AbTests;
        AbTestStore.SaveNewData(reply.Payload);
        if (AbTestStore.Parse(reply.Payload) is { Jwt.Length: > 0 } received)
        {
            WebController.AccessToken = received.Jwt;
            RefdsDownloader.GetData(
                received.AbTests,
                previous,
                ReferenceDataStore.GetDepotReferences(),
                Accept,
                result => Finish(run, result)
            );
            run.Answered = true;
        }
        else
        {
            Finish(run, RequestResult.Failure);
        }
    }

    /// <summary>Saves a document that is whole and sound; anything else leaves the game on the data that it has.</summary>
    static bool Accept(string document)
    {
        try
        {
            ReferenceDataCheck.EnsureComplete(ReferenceData.Parse(Encoding.UTF8.GetBytes(document)));
            ReferenceDataStore.SaveNewData(document);
            ThisRun.UpdatePending = true;
            return true;
        }
        catch (Exception error)
            when (error is JsonException or DataLoadException or IOException or UnauthorizedAccessException)
        {
            Log.Exception("ReferenceDataDownloadException", error.Message);
            return false;
        }
    }

    static void Finish(Run run, RequestResult result)
    {
        run.Finish(result);
        BrindlexLogger.RefdataDownloadEnd();
    }
}
