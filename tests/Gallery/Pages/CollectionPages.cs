/*
 * Shows the timed events: journey collections, reward generator streets and sweepstakes. Run
 * readies the player and writes one programme entry into the reference stores as a running event.
 * InLobby calls it before building the lobby, then clears the lobby's modals and hands lobby and
 * event to the page's action. Street and Climb add the player's progress on top, and Letter shows
 * a mailbox message without a lobby.
 */
using System.Text.Json;
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Events;
using Brindlex.Launch;
using Brindlex.Lobby;
using Brindlex.Match;
using Brindlex.Progression;
using Brindlex.RefData;
using Brindlex.Server;

namespace Brindlex.Gallery;

sealed class CollectionPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        // InLobby only returns a maker here. The event is loaded when the view is shown, not at
        // registration.
        foreach (var name in (string[])["kites", "lanterns"])
            views[name] = InLobby(name, (lobby, timed) => Climb(lobby, timed));
        views["kites-info"] = InLobby("kites", View);
        foreach (var bought in (bool[])[false, true])
            views[bought ? "kites-premium-bought" : "kites-premium"] = InLobby(
                "kites",
                (lobby, timed) =>
                {
                    // Premium is unlocked before Climb opens the collection, so the view starts
                    // out with it.
                    if (bought)
                        PlayerEventParticipationStore.Get(timed.Reference).UnlockPremium();
                    Climb(lobby, timed);
                    // The bucket view exists only once the collection is open, so it is looked up
                    // after a further delay.
                    lobby.Schedule(.6, () => World.Find<JourneyCollectionBucketView>()!.ShowPremiumRewardsModal());
                }
            );
        // Hyphens go into the view's name only; the programme entry is still looked up with its
        // underscore.
        foreach (var name in (string[])["sweet_shop", "toy_town"])
            views[name.Replace('_', '-')] = Street(name, modals => modals.ShowRoom(() => { }));
        views["sweet-shop-info"] = Street("sweet_shop", modals => modals.ShowGenerationCollectionEventInfoModal());
        views["sweet-shop-treats"] = Street("sweet_shop", modals => modals.ShowGeneratedRewardsModal());
        views["sweet-shop-boxes"] = Street("sweet_shop", modals => modals.ShowRewardGeneratorPurchaseModal(() => { }));
        views["sweet-shop-level-up"] = InLobby(
            "sweet_shop",
            (lobby, timed) =>
            {
                // Owned is called afresh each time, which relies on GetOrCreate handing back the
                // stored generator with the changes made to it.
                Owned(timed)[1].SetQuantity(3);
                Owned(timed)[1].SetLevel(2);
                new RewardGeneratorModals(lobby.Modals, timed).ShowRewardGenerationLevelUpModal(
                    Owned(timed)[1],
                    () => { }
                );
            }
        );
        views["sweet-shop-grant"] = InLobby(
            "sweet_shop",
            (lobby, timed) =>
            {
                var gift = RewardGeneratorPurchaseStore.All()[^1];
                // The box comes from the purchase's template, while the rewards come from
                // processing the purchase, which also raises its bought count.
                var box = RewardGeneratorPurchaseHelper.GetTemplateReferenceForRewardGeneratorPurchase(gift);
                lobby.Modals.ShowRewardGeneratorGrantModal(
                    RewardGeneratorEventRewards.ForPurchase(
                        gift.ProcessPurchase(incrementBoughtCount: true),
                        timed,
                        box
                    )
                );
            }
        );
        views["sweepstakes"] = InLobby(
            "grand_draw",
            (lobby, timed) => lobby.Get<SweepstakesLobby>().ShowFromMailbox(timed)
        );
        views["sweepstakes-goals"] = InLobby(
            "grand_draw",
            (lobby, timed) =>
            {
                // Signing up and setting up the goals come before the lobby is asked to show the
                // event, so it opens on the goals and not on the sign-up.
                new SweepstakesSignUpService(timed.Sweepstakes!).MarkSignedUp();
                SweepstakesGoalsServiceFactory.Get(timed, Vesker.User).InitialProgressSetUp("nova@example.com");
                lobby.Get<SweepstakesLobby>().ShowFromMailbox(timed);
            }
        );
        views["sweepstakes-info"] = InLobby(
            "grand_draw",
            (lobby, timed) =>
                lobby.Modals.Show<SweepstakesInfoModal>(
                    (modal, close) => modal.Initialize(timed.Sweepstakes!, () => { }, close())
                )
        );
        views["sweepstakes-letter"] = Letter;
    }

    static void View(LobbyController lobby, Event timed) =>
        lobby.Get<CollectionsLobby>().ViewCollection(timed.JourneyCollection!);

    /// <summary>
    /// The points are added before the view opens, so it has progress to show. The rules are
    /// skipped because they would otherwise come up first.
    /// </summary>
    static void Climb(LobbyController lobby, Event timed)
    {
        SkipTheRules(timed);
        timed.GetPlayerParticipation().AddPointsEarned(150);
        View(lobby, timed);
    }

    /// <summary>
    /// The key uses the event's own reference, which belongs to the showing and is not the entry's
    /// name.
    /// </summary>
    static void SkipTheRules(Event timed) => ZPlayerPrefs.SetInt(timed.Reference + "_collection_room_opened", 1);

    static List<PlayerRewardGenerator> Owned(Event timed) =>
        RewardGeneratorStore.GetByEvent(timed.Reference).ConvertAll(PlayerRewardGeneratorStore.GetOrCreate);

    static Func<Node> Street(string name, Action<RewardGeneratorModals> show) =>
        InLobby(
            name,
            (lobby, timed) =>
            {
                SkipTheRules(timed);
                // The first generator gets 15 pieces at level 5 and the next three get one at
                // level 1, so a well-stocked one stands beside beginners. Take copes with fewer
                // than four.
                foreach (var (index, generator) in Owned(timed).Take(4).Index())
                {
                    generator.SetQuantity(index == 0 ? 15 : 1);
                    generator.SetLevel(index == 0 ? 5 : 1);
                }
                show(new(lobby.Modals, timed));
            }
        );

    static Func<Node> InLobby(string entry, Action<LobbyController, Event> show) =>
        () =>
        {
            // The event must be in the stores before the lobby is built, since the lobby sets
            // itself up from them.
            var timed = Run(entry);
            var lobby = World.Add(new LobbyController(LobbyFeatures.Create()));
            lobby.Schedule(
                .3,
                () =>
                {
                    // Whatever the lobby opened by itself in the first moments is closed, so that
                    // only the page's own modal is left.
                    lobby.Modals.CloseAll();
                    show(lobby, timed);
                }
            );
            return lobby;
        };

    static Node Letter()
    {
        var letter = new SweepstakesMailboxMessage { Place = Across(80, 156, 24) };
        var sheet = World.Add(new Node { Children = [new Backdrop(), letter] });
        letter.Initialize("3 entries earned", Run("grand_draw").Sweepstakes!, () => { });
        return sheet;
    }

    /// <summary>Loads a showing of that entry of the programme, which began yesterday.</summary>
    internal static Event Run(string entry)
    {
        StagedResults.SkipTheTutorial(level: 20);
        PlayerAchievementStore.MarkAllComplete();
        // Stage facts have an achievement per stage, named from the stage, so they are added one
        // by one.
        foreach (var stage in StageStore.AllNonSpecial())
            PlayerAchievementStore.Add(AchievementType.StageFactSeen(stage), completed: true);
        Rooms.RemoveFirstCollection();
        SystemTime.SetServerTime(SystemTime.Now);
        AssetBundleMetadataStore.Load();
        foreach (var bundle in AssetBundleMetadataStore.All())
            AssetBundleManager.LoadLocalAssetBundle(bundle.Name);

        var programme = Programme.Load(Path.Combine(AppContext.BaseDirectory, "content"));
        // The showing has five of its six days left. An unknown entry gives null here, in spite of
        // the null-forgiving mark.
        var showing = new Showing(
            programme.Entry(entry)!,
            entry + "_now",
            0,
            SystemTime.Now.AddDays(-1),
            SystemTime.Now.AddDays(5)
        );
        foreach (var (name, record) in showing.Records())
        {
            // Single throws when no depot, or more than one, has the record's name, so a mismatch
            // shows at once.
            var depot = Depot.All.Single(depot => depot.Name == name);
            // The record is wrapped in the layout that ReferenceData.Parse reads, under the
            // depot's key, so it passes through the game's own parsing and comes out as the
            // depot's record type.
            var document = new Dictionary<string, object>
            {
                [depot.Key] = new { entities = new[] { new { document = record } } },
            };
            var parsed = ReferenceData.Parse(JsonSerializer.SerializeToUtf8Bytes(document)).All(depot.RecordType)!;
            // The record type is known only at run time, so the generic store is closed by
            // reflection. nameof supplies just the word Set, and the null target means that the
            // method must be static. The document held one entity, hence parsed[0].
            typeof(ReferenceStore<>)
                .MakeGenericType(depot.RecordType)
                .GetMethod(nameof(EventStore.Set))!
                .Invoke(null, [parsed[0]]);
        }
        // Works only after the loop, which is what stores the event under this reference.
        return EventStore.Get(showing.Reference)!;
    }
}
