using System.Collections;

namespace Brindlex.Events;

/// <summary>
/// The scrolling body of a leaderboard, as wide as the canvas. It has its board loaded and looks at the store every frame:
/// until there is a board it says why not, and each new one it builds rows for. While a board that is being looked at is
/// loaded again, its rows stay, and so does the place in them.
/// </summary>
public abstract class EntryList<TRow> : ScrollList
    where TRow : LeaderboardRow
{
    const float SCROLLING_THRESHOLD_TO_LOAD_AVATARS_AT = 1;
    const float SecondsBetweenAttempts = 5;
    const float RowStep = LeaderboardRow.RowHeight + 4;
    const int RowsRevealedAtOnce = 5;
    const string NoEntriesKey = "leaderboards.no_entries";

    readonly ZText title;
    LeaderboardStoreHelper? store;
    FullBoard? shownBoard;
    int rankLastViewed;
    TRow? pinnedRow;
    string? shownMessage;
    bool attemptedLoad;
    bool visitLogged;
    float secondsSinceFailure;
    float lastScrolled;

    protected EntryList() => title = Add(new ZText("", 23, Kit.Cream, Face.Display) { Place = Across(12, 32, 20) });

    public ScrollArea ScrollRect => Area;
    public List<LeaderboardEntry> VisibleEntries { get; private set; } = [];
    public float VerticalScrollAmount => Area.Scrolled;
    public int LeaderboardEntryIndexAtTopOfScreen => Math.Max(0, (int)(Area.Scrolled / RowStep));

    protected ILeaderboardAugmenter Augmenter { get; private set; } = new NonAugmentingLeaderboardAugmenter();
    protected LeaderboardStoreHelper Store => store!;
    protected LeaderboardContext Context { get; private set; }

    /// <summary>Whether the board is the current one.</summary>
    protected bool BoardIsActive { get; private set; }

    /// <summary>The id of the entry that is the player's.</summary>
    protected abstract int? OwnId { get; }

    protected virtual bool HasZones => true;
    protected virtual bool HasFillers => true;

    public void SetAugmenter(ILeaderboardAugmenter augmenter) => Augmenter = augmenter;

    public void Show(LeaderboardStoreHelper store, string leaderboardType, bool active)
    {
        if (!ActiveInScene)
            return;
        var isUpToDate = IsUpToDate(store);
        var isLookedAt = visitLogged && shownMessage == null && this.store?.Key == store.Key;
        this.store = store;
        if (isUpToDate)
        {
            foreach (var row in Rows.Children)
                row.Active = true;
            return;
        }

        BoardIsActive = active;
        title.Text = TranslationStore.GetTranslation("leaderboards.titles." + leaderboardType);
        if (!isLookedAt)
        {
            shownBoard = null;
            shownMessage = null;
            ShowMessage("loading");
        }
        AttemptLoad();
    }

    /// <summary>Rows that are still up to date come back a few at a time.</summary>
    public void ShowSlowly(LeaderboardStoreHelper store, string leaderboardType, bool active)
    {
        if (IsUpToDate(store))
            Run(Reveal());
        else
            Show(store, leaderboardType, active);
    }

    public void Hide()
    {
        StopRoutines();
        foreach (var row in Rows.Children)
            row.Active = false;
        Area.Scrolled = 0;
    }

    /// <param name="index">-1 for the copy that sticks to the edge.</param>
    protected abstract TRow CreateRow(int index, LeaderboardEntry entry);

    /// <summary>Stands in for the player's entry on a board that has none.</summary>
    protected abstract LeaderboardEntry? OffTheBoard();

    protected virtual void Augment(List<TRow> rows) { }

    protected override void Created() => LeaderboardStore.OnLeaderboardExpired += AllowLoad;

    protected override void Destroyed() => LeaderboardStore.OnLeaderboardExpired -= AllowLoad;

    protected override void Activated() => visitLogged = false;

    protected override void Update()
    {
        if (store == null)
            return;
        if (store.GetData() is not { } board)
        {
            AwaitBoard();
            return;
        }

        if (board != shownBoard)
            Build(board);
        LogVisit(board);
        LoadOneAvatar();
    }

    bool IsUpToDate(LeaderboardStoreHelper asked) =>
        shownBoard != null && shownBoard == asked.GetData() && asked.RecentlyLoaded();

    void AllowLoad() => attemptedLoad = false;

    void AttemptLoad()
    {
        secondsSinceFailure = 0;
        attemptedLoad = true;
        if (Vesker.IsOnline)
            Store.LoadLeaderboard();
    }

    // The failure's text stays while the list tries again, so that it does not flicker.
    void AwaitBoard()
    {
        if (!attemptedLoad)
            AttemptLoad();
        if (Store.TryingToLoad())
            return;

        if (secondsSinceFailure == 0)
            ShowMessage(Vesker.IsOnline ? "leaderboard_load_error" : "offline_inaccessible");
        secondsSinceFailure += World.Delta;
        if (secondsSinceFailure >= SecondsBetweenAttempts)
            AttemptLoad();
    }

    void ShowMessage(string key)
    {
        if (key == shownMessage)
            return;
        ClearRows();
        shownMessage = key;
        title.Active = true;
        if (key == "loading")
            ShowLoading();
        else if (key == NoEntriesKey)
            ShowEmpty(TranslationStore.GetTranslation(key));
        else
            ShowFailed(TranslationStore.GetTranslation(key));
    }

    void ClearRows()
    {
        StopRoutines();
        pinnedRow?.Destroy();
        pinnedRow = null;
        shownMessage = null;
        title.Active = false;
    }

    void Build(FullBoard board)
    {
        // A board that only replaces the stored one must not wipe out the places gained since the last visit.
        if (shownBoard == null)
            rankLastViewed = Store.GetLastPlayerRankViewed();
        shownBoard = board;
        Context = new(board.Leaderboard);
        VisibleEntries = [.. board.TopEntries, .. Augmenter.GetAdditionalEntries(board.TopEntries)];
        if (VisibleEntries.IsEmpty())
        {
            ShowMessage(NoEntriesKey);
            return;
        }

        var replacesRows = shownMessage == null;
        var scrolled = Area.Scrolled;
        ClearRows();
        var own = VisibleEntries.Find(entry => entry.EntryId == OwnId) ?? board.IndividualEntry;
        own?.RankChange = rankLastViewed >= 1 ? rankLastViewed - own.Rank : 0;

        // The old rows go first, so that the new ones can be made of them.
        Show([]);
        var rows = VisibleEntries.Select((entry, index) => CreateRow(index, entry)).ToList();
        rows.ForEach(row => row.SetScoreTextParentScrollRect(Area));
        Show(WithZones(rows));
        if ((own ?? OffTheBoard()) is { } shown)
            rows.Add(KeepInSight(shown, rows.ElementAtOrDefault(VisibleEntries.IndexOf(shown))));
        if (own != null)
            Store.UpdateLastRankViewed(own.Rank);
        Augment(rows);
        if (HasFillers)
            AddFillers();
        if (!replacesRows)
            return;
        Area.Scrolled = scrolled;
        foreach (var row in RowsAwaitingAvatar())
            row.LoadAvatar();
    }

    IEnumerable<Node> WithZones(List<TRow> rows)
    {
        var zones = (HasZones ? Augmenter.GetLeaderboardZoneEntries(VisibleEntries) : []).ToLookup(zone =>
            zone.NumEntriesBefore
        );
        for (var before = 0; before <= rows.Count; before++)
        {
            foreach (var zone in zones[before])
                yield return new LeaderboardZoneEntryView(zone);
            if (before < rows.Count)
                yield return rows[before];
        }
    }

    TRow KeepInSight(LeaderboardEntry entry, TRow? listed)
    {
        var copy = CreateRow(-1, entry);
        copy.Stuck = true;
        copy.Touchable = true;
        if (listed != null)
            Stick(listed, copy);
        else
        {
            // The blank row lets the last one scroll out from under the copy.
            Rows.Add(new Node { Place = Centre(600, LeaderboardRow.RowHeight) });
            copy.Place = BottomCentre(0, 600, LeaderboardRow.RowHeight);
            pinnedRow = Add(copy);
        }
        (copy as PlayerLeaderboardRow)?.LoadAvatar();
        return copy;
    }

    void AddFillers()
    {
        Rows.LayOutNow();
        var count = Tollver.CalculateNumberOfBackfillEntries(Area, Rows, RowStep);
        var blank = pinnedRow == null ? null : Rows.Children[^1];
        EmptyBackfillLeaderboardEntry? last = null;
        for (var i = 0; i < count; i++)
        {
            last = Rows.Add(new EmptyBackfillLeaderboardEntry());
            last.Initialize(VisibleEntries.Count + i);
        }
        blank?.ToFront();
        if (last == null)
            return;
        // The last seat ends with the window: there is nothing to scroll to.
        Rows.LayOutNow();
        last.Height = Math.Max(0, last.Height - Area.Range);
    }

    IEnumerator Reveal()
    {
        yield return null;
        foreach (var (index, row) in Rows.Children.Index().ToList())
        {
            row.Active = true;
            if (index % RowsRevealedAtOnce == 0)
                yield return null;
        }
    }

    void LogVisit(FullBoard board)
    {
        if (visitLogged)
            return;
        visitLogged = true;
        BrindlexLogger.VisitedLeaderboard(
            Store.LeaderboardType,
            board.IndividualEntry,
            VisibleEntries.Count,
            board.Leaderboard.Reference
        );
    }

    void LoadOneAvatar()
    {
        var isAtRest = Math.Abs(Area.Scrolled - lastScrolled) <= SCROLLING_THRESHOLD_TO_LOAD_AVATARS_AT;
        lastScrolled = Area.Scrolled;
        if (isAtRest)
            RowsAwaitingAvatar().FirstOrDefault()?.LoadAvatar();
    }

    /// <summary>Of what is in sight or one window below.</summary>
    IEnumerable<PlayerLeaderboardRow> RowsAwaitingAvatar() =>
        Rows
            .Children.Take((int)MathF.Ceiling((Area.Scrolled + 2 * Height) / RowStep))
            .Skip(LeaderboardEntryIndexAtTopOfScreen)
            .OfType<PlayerLeaderboardRow>()
            .Where(row => !row.AvatarLoaded);
}
