namespace Brindlex.Match;

/// <summary>The queue of packs still to download: one at a time, the most wanted first. A pack that failed waits to be asked for again.</summary>
public static class BackgroundContentFetcher
{
    public delegate void Fetcher(List<string> packReferences);

    public const string STAGE_PACK_PREFIX = "stage_";

    sealed class State
    {
        public OrderedDictionary<string, int> PriorityQueue { get; } = [];
        public Dictionary<string, List<GroupNotification>> Notifier { get; } = [];
        public Fetcher FetchMethod { get; set; } = PackManager.FetchPacks;
        public bool LockFetches { get; set; }
        public string? LastFetchedPack { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    /// <summary>Without a list, the packs of the unlocked stages. The callback comes once: at the first failure, or when all are there.</summary>
    public static void Fetch(IEnumerable<string>? packReferences = null, Action<bool>? onSuccessOrFailure = null) =>
        Enqueue(PackStore.MissingPackReferences(packReferences ?? AllRequiredPackReferences()), onSuccessOrFailure);

    /// <summary>Jumps the queue. Packs that are on the device are fetched too, as outdated ones, unless only missing ones are asked for.</summary>
    public static void CriticalFetch(
        IEnumerable<string> packReferences,
        Action<bool>? onSuccessOrFailure = null,
        bool onlyMissingPacks = false
    )
    {
        var wanted = onlyMissingPacks ? PackStore.MissingPackReferences(packReferences) : packReferences.ToList();
        foreach (var reference in wanted)
            Held.PriorityQueue[reference] = int.MaxValue;
        Lock();
        Enqueue(wanted, onSuccessOrFailure);
        Unlock();
    }

    public static List<string> CheckChallengeRequiredPacks(ChallengeDatum challengeDatum) =>
        challengeDatum
            .RequiredPacks.AsNotNull()
            .Filter(pack => PackStore.MissingPackOrOutOfDate(pack.Reference, pack.Version))
            .Map(pack => pack.Reference);

    public static List<string> AllRequiredPackReferences() =>
        PackStore.MissingPackReferences(
            StageStore.UnlockedStageReferences(UserDataStore.Level).Map(stage => STAGE_PACK_PREFIX + stage)
        );

    /// <summary>Called once by each download, with the packs that it imported, or null.</summary>
    public static void NotifyFetchSuccessOrFailure(List<string>? listIfSuccess)
    {
        var requested = Held.LastFetchedPack;
        Held.LastFetchedPack = null;
        if (requested != null && listIfSuccess?.Contains(requested) != true)
            Process(requested, success: false);
        foreach (var reference in listIfSuccess ?? [])
            Process(reference, success: true);
        ContinueQueue();
    }

    public static void Lock() => Held.LockFetches = true;

    public static void Unlock()
    {
        Held.LockFetches = false;
        ContinueQueue();
    }

    public static void Kill()
    {
        Held.PriorityQueue.Clear();
        Held.Notifier.Clear();
    }

    public static void SetFetchMethod(Fetcher method) => Held.FetchMethod = method;

    public static void ResetFetchMethod() => Held.FetchMethod = PackManager.FetchPacks;

    public static bool NoBackgroudPacksToFetch() => Held.PriorityQueue.Count == 0;

    static void Enqueue(List<string> references, Action<bool>? onSuccessOrFailure)
    {
        if (references.IsEmpty())
        {
            onSuccessOrFailure?.Invoke(true);
            return;
        }
        var group = onSuccessOrFailure == null ? null : new GroupNotification(onSuccessOrFailure, references.Count);
        foreach (var reference in references)
        {
            Held.PriorityQueue.TryGetValue(reference, out var priority);
            Held.PriorityQueue[reference] = priority == int.MaxValue ? priority : priority + 1;
            if (group != null)
                Held.Notifier.CreateOrAddToList(reference, group);
        }
        ContinueQueue();
    }

    static void ContinueQueue()
    {
        if (Held.LockFetches || Held.PriorityQueue.Count == 0 || PackManager.FetchPacksInProgress)
            return;
        var mostWanted = Held.PriorityQueue.GetAt(0);
        foreach (var entry in Held.PriorityQueue)
            if (entry.Value > mostWanted.Value)
                mostWanted = entry;
        Held.LastFetchedPack = mostWanted.Key;
        Held.FetchMethod([mostWanted.Key]);
    }

    static void Process(string reference, bool success)
    {
        // Out of the queue first: a callback may ask for the pack again.
        Held.PriorityQueue.Remove(reference);
        if (!Held.Notifier.Remove(reference, out var groups))
            return;
        foreach (var group in groups)
            group.Tell(success);
    }

    sealed class GroupNotification(Action<bool> onSuccessOrFailure, int remainingPacks)
    {
        bool hasNotifiedAlready;

        public void Tell(bool success)
        {
            remainingPacks--;
            if (hasNotifiedAlready || success && remainingPacks > 0)
                return;
            hasNotifiedAlready = true;
            onSuccessOrFailure(success);
        }
    }
}
