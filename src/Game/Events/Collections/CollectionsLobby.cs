/*
 * Connects the lobby to the collection events: it fills the banner and buttons, opens the room
 * that fits the kind of collection, and delivers rewards left unclaimed. TimedFeaturesChanged is
 * the centre, run at set-up, when timed features change and after a room closes. Delivery may
 * raise the player's level; that is queued as a pop-up, which the handler registered in Enter
 * shows later.
 */
namespace Brindlex.Events;

/// <summary>The banner, button and tile of the collection events, and the way into their rooms.</summary>
public sealed class CollectionsLobby : LobbyFeature
{
    const string SubscriptionListener = "LobbyController";

    public override void Enter() => PopUps.Handle<LevelUpData>(ActionType.CheckLevelUp, ShowLevelUpModal);

    public override void SetUp()
    {
        // The banners are built again when a subscription message arrives. Destroyed must
        // unregister with the same type and name, or the callback would outlive this lobby.
        MailboxMessageStore.RegisterCallback(
            MailboxMessage.MessageTypes.IapSubscription,
            SubscriptionListener,
            _ => UpdateEventBanners()
        );
        TimedFeaturesChanged();
    }

    public override void TimedFeaturesChanged()
    {
        UpdateJourneyCollectionButton();
        UpdateEventBanners();
        // Not while a room is open, which may be in the middle of a claim; this runs again when it closes.
        if (!Modals.IsOpen<CollectionRoomModal>() && !Modals.IsOpen<GeneratedRewardsModal>())
            DeliverUnclaimedRewards();
    }

    /// <summary>Opens its room, or says at which level that opens.</summary>
    public void ViewCollection(JourneyCollection collection)
    {
        // The level is checked here because ShowJourneyCollectionEventModal does not check it. A
        // player exactly at the unlock level gets in.
        if (User.Level < collection.UnlockLevel)
            Lobby.ShowFeatureLockedModal(UnlockableFeature.Events, collection.UnlockLevel);
        else
            ShowJourneyCollectionEventModal(collection, claimPointsOnOpening: false);
    }

    public void ShowJourneyCollectionEventModal(JourneyCollection collection, bool claimPointsOnOpening)
    {
        // The event may have ended since the button or banner was drawn; then nothing opens.
        if (collection.ActiveEvent is not { } running)
            return;
        if (collection.IsInstantRewardEvent)
            ShowMountains(running, collection, claimPointsOnOpening);
        else if (collection.IsRewardGenerationEvent)
            new RewardGeneratorModals(Modals, running).ShowRoom(RoomClosed);
    }

    public void UpdateEventBanners()
    {
        // The current event may be null, and it may lack a collection or a banner template. The
        // list is then empty and FirstOrDefault hands over no banner.
        var banners = GetEventBannerDataForJourneyCollectionEvents([
            JourneyCollectionStore.CurrentInstantRewardEvent(),
        ]);
        Home.InitializeCollectionEventBanner(banners.FirstOrDefault(), Lobby.ShowFeatureLockedModal);
    }

    protected override void Destroyed() =>
        MailboxMessageStore.UnregisterCallback(MailboxMessage.MessageTypes.IapSubscription, SubscriptionListener);

    IEnumerable<EventBannerData> GetEventBannerDataForJourneyCollectionEvents(List<Event?> events)
    {
        foreach (var timed in events)
        {
            if (timed is not { JourneyCollection: { } collection } || timed.Banner() is not { } template)
                continue;
            yield return new EventBannerData
            {
                BannerTemplate = template,
                Locked = User.Level < collection.UnlockLevel,
                LockedLevel = collection.UnlockLevel,
                Priority = SettingStore.GetInt("lobby_banner.collection_event_banner_priority"),
                EventName = new(collection.LangKey),
                TimedFeature = timed,
                OnClick = () =>
                {
                    BrindlexLogger.LobbyEventBannerClick(timed.LoggingReference()!);
                    // The flag is read at the click, not when the banner was built, so points
                    // earned in between are still claimed on opening.
                    ShowJourneyCollectionEventModal(collection, timed.RewardClaimable);
                },
            };
        }
    }

    void UpdateJourneyCollectionButton()
    {
        var logic = CollectionEventButtonLogicFactory.Get();
        // Chooses which feature the locked message names. Without a current event the pattern
        // fails, and CollectionEvents is used.
        var feature = logic.CurrentEvent?.JourneyCollection is { IsRewardGenerationEvent: true }
            ? UnlockableFeature.Events
            : UnlockableFeature.CollectionEvents;
        Home.InitializeJourneyCollectionEventButton(logic, ShowJourneyCollectionEventModal, ShowLocked);
        Home.InitializeOrnamentsEventsGridButton(logic, ShowJourneyCollectionEventModal, ShowLocked);

        void ShowLocked(int level) => Lobby.ShowFeatureLockedModal(feature, level);
    }

    /// <summary>
    /// Opens the room of an instant reward collection and hands it its ways out and its follow-up
    /// modals as callbacks, so that the room needs no reference to the lobby. RoomClosed brings the
    /// lobby up to date afterwards.
    /// </summary>
    void ShowMountains(Event running, JourneyCollection collection, bool claimPointsOnOpening) =>
        Modals.ShowNew(
            new JourneyCollectionEventModal(),
            (room, close) =>
                room.Initialize(
                    running,
                    new()
                    {
                        Close = close(),
                        OnClosed = RoomClosed,
                        GoToSocialPanel = close(() => Lobby.SelectPanelByName(LobbyPanelName.SocialChallenges)),
                        ShowInfo = () =>
                            Modals.ShowNew(
                                new JourneyCollectionInfoModal(),
                                (info, closeInfo) => info.Initialize(collection, closeInfo())
                            ),
                        ShowPremiumRewardsModal = updateBucketView =>
                            ShowPremiumRewardsModal(collection, updateBucketView),
                        FollowUps = new(Modals, running),
                    },
                    claimPointsOnOpening
                )
        );

    void ShowPremiumRewardsModal(JourneyCollection collection, Action updateBucketView)
    {
        // The room can stay open past the event's end, so the event is looked up again rather than
        // taken from the room.
        if (collection.ActiveEvent is not { } running)
            return;
        var granter = new JourneyCollectionPremiumRewardGranter(User, collection.PremiumRewardUnlockCost);
        var data = JourneyCollectionPremiumRewardModalDataFactory.Get(
            collection,
            running.GetPlayerParticipation(),
            granter,
            updateBucketView,
            User
        );
        // Prepared in advance, but shown only if the modal calls back that the player cannot
        // afford the purchase.
        var warning = new CurrencyWarnModalData
        {
            CurrencyItemReference = Item.HARD_CURRENCY,
            Description = new("lobby.cannot_afford_purchase"),
        };
        Modals.ShowNew(
            new JourneyCollectionPremiumRewardsModal(),
            (modal, close) =>
                modal.Initialize(data, new(Modals, running), () => Modals.ShowCurrencyWarnModal(warning), close()),
            [new ShowableObject(Lobby.TopBar, Interactable: false)]
        );
    }

    // Experience does not fit into a letter: it is granted at once, and may bring a level with its rewards.
    void DeliverUnclaimedRewards()
    {
        // Both values must be read before Deliver, which changes the user in place; afterwards
        // there would be nothing to compare with.
        var level = User.Level;
        var xp = User.CumulativeXp;
        UnclaimedCollectionRewards.Deliver(User);
        if (User.Level > level)
        {
            Allowance.Count();
            // Carries the old level and the data of the new one: from 4 to 6, it holds 4 and the
            // data of level 6, in one pop-up. It is queued, since other pop-ups may come first.
            LobbyPopUps.Queue(ActionType.CheckLevelUp, new LevelUpData(level, LevelDataStore.Get(User.Level)));
        }
        // Experience can grow without a new level, so the bar is refreshed on this condition
        // separately.
        if (User.CumulativeXp > xp)
            Lobby.UpdateTopBarWhenIdle();
    }

    void ShowLevelUpModal(LevelUpData levelUp)
    {
        // The bar takes on the new level at once, without its animation, before the modal covers
        // it.
        TopBarPro.CommitLevelChanges(new() { SkipAnimation = true });
        Modals.ShowLevelUpModal(levelUp, null);
    }

    /// <summary>
    /// Deliveries held back while the room was open are made up for here, through
    /// TimedFeaturesChanged.
    /// </summary>
    void RoomClosed()
    {
        TimedFeaturesChanged();
        // A room that is left in the middle of a claim has granted more than the top bar shows.
        Lobby.UpdateTopBarWhenIdle();
    }
}
