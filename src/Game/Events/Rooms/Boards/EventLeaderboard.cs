/*
 * Keeps a scrolling list in step with a leaderboard store by polling it. Show asks the store to
 * load, and Refresh, which runs then and at each update, compares the store's board with the drawn
 * one and either fills the list, shows a message or leaves it alone. The fields drawn and told
 * hold what the list shows now: Populate sets the first and clears the second, and Tell does the
 * reverse. Rows come from a pool and wait in a queue for their avatars. Initialize has to come
 * before Show, which needs the store.
 */
namespace Brindlex.Events;

/// <summary>One board of a room's stage, behind a tab. It draws what the store holds, and says so while there is nothing.</summary>
public sealed class EventLeaderboard : Node, ITabContent
{
    const float RetrySeconds = 10;

    readonly ScrollList list = new();
    readonly string tabName;
    readonly bool global;
    /// <summary>
    /// Rows of the present list whose avatar is still to be loaded. It is cleared whenever the list
    /// changes, so that no row of the old list is asked for one.
    /// </summary>
    readonly Queue<EventLeaderboardEntry> withoutAvatar = [];

    LeaderboardStoreHelper store = null!;
    Event activeEvent = null!;
    Action tabClick = null!;
    FullBoard? drawn;
    LeaderboardAction? told;

    /// <param name="global">Its rows show their prizes.</param>
    public EventLeaderboard(string tabName, bool global = true)
    {
        this.tabName = tabName;
        this.global = global;
        Active = false;
        Add(list);
    }

    Translateable ITabContent.Name => new(tabName);
    public string Type => store.LeaderboardType;
    public ScrollArea ScrollRect => list.Area;

    public void Initialize(LeaderboardStoreHelper store, Event activeEvent, Action tabClick)
    {
        // Another event makes the present list stale; with both fields null, the next Refresh
        // draws or tells afresh. The same event keeps its rows.
        if (activeEvent != this.activeEvent)
        {
            drawn = null;
            told = null;
        }
        this.store = store;
        this.activeEvent = activeEvent;
        this.tabClick = tabClick;
    }

    public void Show()
    {
        Active = true;
        // Loading starts before the first Refresh, so that the store's loading state is already up
        // to date when the action is chosen.
        TryToLoad();
        Refresh();
        tabClick();
    }

    public void Hide() => Active = false;

    public void TryToLoad() => store.LoadLeaderboard();

    /// <summary>
    /// The first retry waits its 10 seconds too, since Show has just asked for a load.
    /// </summary>
    protected override void Activated() => Repeat(RetrySeconds, RetryFailedLoad, first: RetrySeconds);

    protected override void Update()
    {
        Refresh();
        // One avatar per update spreads the loading of a long board over many frames.
        if (withoutAvatar.TryDequeue(out var row))
            row.LoadAvatar();
    }

    void RetryFailedLoad()
    {
        if (told == LeaderboardAction.FailedToLoad)
            TryToLoad();
    }

    void Refresh()
    {
        var board = store.GetData();
        // A drawn board still counts when the store has none for the moment, but not when it holds
        // a different one: with A drawn, null and A leave populated true, and B makes it false.
        var populated = drawn != null && (board == null || board == drawn);
        var action = LeaderboardHelper.GetAction(board, Vesker.IsOnline, populated, store.TryingToLoad());
        if (action == LeaderboardAction.PopulateEntries)
            Populate(board!);
        else if (action != LeaderboardAction.Done && action != told)
            Tell(action);
    }

    void Tell(LeaderboardAction action)
    {
        drawn = null;
        told = action;
        withoutAvatar.Clear();
        var subscribed = PlayerSubscriptionHelper.Active && PlayerSubscriptionHelper.IsSuitableThemedEvent(activeEvent);
        if (action == LeaderboardAction.Wait)
            list.ShowLoading();
        else if (action == LeaderboardAction.Offline)
            list.ShowFailed(TranslationStore.GetTranslation("offline_inaccessible"));
        else
            list.ShowFailed(
                TranslationStore.GetTranslation(
                    subscribed ? "subscription.leaderboard_load_error" : "leaderboard_load_error"
                )
            );
    }

    void Populate(FullBoard board)
    {
        drawn = board;
        told = null;
        withoutAvatar.Clear();
        var user = Vesker.User;
        var place = board.TopEntries.FindIndex(entry => entry.EntryId == user.Id);
        // The player's own entry comes from the top entries if it is there, then from the board's
        // individual entry, and failing both is made up for someone off the board.
        var own =
            place >= 0 ? board.TopEntries[place] : board.IndividualEntry ?? LeaderboardEntryFactory.OffTheBoard(user);
        // The old rows go first, so that the new ones can be made of them.
        list.Show([]);
        var copy = MakeRow(board, own, -1);
        copy.Stuck = true;

        // ToList makes the rows once; a lazy query would take new ones from the pool, and queue
        // them, at each pass.
        var rows = board.TopEntries.Select((entry, index) => MakeRow(board, entry, index)).ToList();
        if (rows.Count == 0)
        {
            list.ShowEmpty(TranslationStore.GetTranslation("leaderboards.no_entries"), copy);
            return;
        }
        // A player who is not among the top entries has a last row of their own, whose copy stays in sight.
        if (place < 0)
            rows.Add(MakeRow(board, own, rows.Count));
        list.Show(rows);
        // With 50 top entries and a player outside them, the added row is rows[50], and the copy
        // stands in for that one.
        list.Stick(place >= 0 ? rows[place] : rows[^1], copy);
    }

    EventLeaderboardEntry MakeRow(FullBoard board, LeaderboardEntry entry, int index)
    {
        var row = global
            ? WithReward(entry.Rank, board.TopEntries.Count)
            : Pool.Take(() => new EventLeaderboardEntry());
        row.Initialize(entry, index, EventHelper.GetLeaderboardEntryIcon(activeEvent), Vesker.User);
        withoutAvatar.Enqueue(row);
        return row;
    }

    EventLeaderboardEntryGlobal WithReward(int rank, int entries)
    {
        var rewards = store.GetRewards();
        // A rank below 1 has no tier and so a prize of 0. That 0 is set as well, because a pooled
        // row may still show the prize of its last use.
        var tier = rank < 1 ? null : rewards.OrderedTiers().FirstOrDefault(tier => tier.Fits(rank, entries));
        var row = Pool.Take(() => new EventLeaderboardEntryGlobal());
        row.ShowReward(rewards.GetMainRewardReference(), tier == null ? 0 : rewards.Get(tier)![0].RewardQuantity);
        return row;
    }
}
