/*
 * Registers console commands when the lobby starts. Level, Coins, Gems and Finds write to the
 * player's stores and then load the lobby again. Open looks the name up first as a stage, then as
 * a journey collection; for a special stage or a collection, Begin makes sure that a showing is
 * running, if need be through FetchAndShow, before it is opened. Input that cannot be used ends in
 * an exception.
 */
using System.Collections;
using System.Globalization;

namespace Brindlex.Lobby;

/// <summary>Console commands that bring whoever writes the content to what they wrote, without playing up to it.</summary>
public sealed class PreviewLobby : LobbyFeature
{
    static readonly TimeSpan LengthOfAPreview = TimeSpan.FromDays(3);

    public override void Enter() =>
        ConsoleCommands.Register(
            Lobby,
            new("Level", ["level"], "Sets the player's level", given => SetLevel(Whole(given[0]))),
            new("Coins", ["amount"], "Sets the coins", given => SetItem(Item.SOFT_CURRENCY, Whole(given[0]))),
            new("Gems", ["amount"], "Sets the gems", given => SetItem(Item.HARD_CURRENCY, Whole(given[0]))),
            new("Finds", ["amount"], "Sets the finds of every subject", given => SetFinds(Whole(given[0]))),
            new("Open", ["name"], "Opens a stage or an event by its reference", given => Open(given[0]))
        );

    /// <summary>
    /// Takes digits only: a sign, a space or a separator, as in -5 or 1,000, throws, so amounts are
    /// never negative.
    /// </summary>
    static int Whole(string argument) => int.Parse(argument, NumberStyles.None, CultureInfo.InvariantCulture);

    static void SetLevel(int level)
    {
        var curve = new PlayerLevelCurveInfo();
        // Checked before the transaction, so a refused level writes nothing.
        if (level < 1 || level > curve.MaxLevel)
            throw new FormatException($"Levels run from 1 to {curve.MaxLevel}.");
        using (var transaction = new Transaction())
        {
            var player = LevelFactory.GetPlayerLevel();
            player.SetLevel(level);
            // Level, total experience and progress are stored separately and have to agree: this
            // is the very start of the level.
            player.SetCumulativeXp(curve.GetXpRequired(level));
            player.SetProgressPercent(0);
            transaction.Commit();
        }
        ShowAnew();
    }

    static void SetItem(string reference, int amount)
    {
        // Grant is given the difference to what is held, and an item not yet held counts as 0. For
        // 500 with 200 held it grants 300; with 800 held, -300.
        PlayerItemStore.Grant(reference, amount - (PlayerItemStore.Get(reference)?.Quantity ?? 0));
        ShowAnew();
    }

    static void SetFinds(int amount)
    {
        using (var transaction = new Transaction())
        {
            // Emptied first, so that the grants end at the amount and do not add to older finds.
            // One transaction holds both steps.
            PlayerCollectibleStore.ConsumeAll();
            foreach (var subject in CollectibleStore.AllKeys())
                PlayerCollectibleStore.Grant(subject, amount, level: 1);
            transaction.Commit();
        }
        ShowAnew();
    }

    /// <summary>
    /// Enters the lobby scene anew, so that it is built from the changed stores.
    /// </summary>
    static void ShowAnew() => BaseController.TransitionToScene(SceneName.Lobby);

    void Open(string name)
    {
        var stage = StageStore.Get(name);
        // Ordinary stages are only brought into view on the home panel. Special ones need their
        // event and go through Begin.
        if (stage is { Special: false })
        {
            // A first visit's hint would wait for a button that is no longer there.
            Modals.CloseAll();
            Lobby.SelectPanelByName(LobbyPanelName.Home);
            Home.FocusOnStage(name, animate: false);
        }
        else if (stage != null)
            Begin(name, () => Lobby.ViewStage(stage, null, Parameters.LaunchLocations.Unspecified));
        else if (JourneyCollectionStore.Get(name) is { } collection)
            Begin(name, () => Lobby.Get<CollectionsLobby>().ViewCollection(collection));
        else
            throw new FormatException($"No stage and no event is called {name}.");
    }

    /// <summary>Has a showing of the event run now, and shows it once its pictures are there.</summary>
    void Begin(string name, Action show)
    {
        var showings = EventStore.All(timed => timed.TargetReference == name);
        // A name known to TournamentStore is shown at once, even without an active showing.
        // Otherwise the showing with the latest start is used; with no showings at all MaxBy gives
        // null, which leads to the exception.
        if (showings.Exists(timed => timed.Active) || TournamentStore.Get(name) != null)
            show();
        else if (showings.MaxBy(timed => timed.Start) is { } showing)
            Run(FetchAndShow(showing, show));
        else
            throw new FormatException($"{name} is on in more than two weeks. Start the game with a later --time.");
    }

    static IEnumerator FetchAndShow(Event showing, Action show)
    {
        // Only one collection runs at a time.
        if (showing.IsJourneyCollectionEvent)
            EventStore
                .GetActive(Event.JOURNEY_COLLECTION_MODEL)
                .ForEach(other => other.AdjustStartAndEndTimes(DateTime.MinValue, DateTime.MinValue));
        // The server still keeps to the timetable, so there is no leaderboard.
        showing.AdjustStartAndEndTimes(SystemTime.Now, SystemTime.Now + LengthOfAPreview);
        // Without both a name and an address there is nothing to fetch. The wait is for all
        // pending downloads, not only this one.
        if (showing is { AssetBundleName: { } name, AssetBundleUrl: { } url })
        {
            AssetBundleManager.LoadOrDownloadAssetBundle(name, url, showing.AssetBundleVersion);
            yield return Wait.Until(() => AssetBundleManager.PendingDownloads == 0);
        }
        // Cleared before show, so that the event no longer counts as waiting when it opens.
        showing.WaitingForAssetBundle = false;
        show();
    }
}
