namespace Brindlex.Events;

/// <summary>The collection events' share of the lobby.</summary>
public sealed class CollectionsLobby : LobbyFeature
{
    public override void SetUp() => TimedFeaturesChanged();

    public override void TimedFeaturesChanged()
    {
        UpdateJourneyCollectionButton();
        UpdateEventBanners();
    }

    public void ShowCollectionLockedModal(JourneyCollection collection) =>
        Lobby.ShowFeatureLockedModal(UnlockableFeature.Events, collection.LevelInLobby());

    public void UpdateEventBanners()
    {
        var data = JourneyCollectionStore.CurrentInstantRewardEvent() is { JourneyCollection: { } collection } running
            ? new EventBannerData
            {
                BannerTemplate = StageExtensions.BundlePicture(running.AssetBundleName, "banner"),
                Locked = User.Level < collection.LevelInLobby(),
                LockedLevel = collection.LevelInLobby(),
                EventName = new(collection.LangKey),
                TimedFeature = running,
                OnClick = () => ShowCollectionLockedModal(collection),
            }
            : null;
        Home.InitializeCollectionEventBanner(data, Lobby.ShowFeatureLockedModal);
    }

    void UpdateJourneyCollectionButton()
    {
        var logic = CollectionEventButtonLogicFactory.Get();
        var feature = logic.CurrentEvent?.JourneyCollection is { IsRewardGenerationEvent: true }
            ? UnlockableFeature.Events
            : UnlockableFeature.CollectionEvents;
        Home.InitializeJourneyCollectionEventButton(logic, Open, ShowLocked);
        Home.InitializeOrnamentsEventsGridButton(logic, Open, ShowLocked);

        void Open(JourneyCollection collection, bool claimPointsOnOpening) => ShowCollectionLockedModal(collection);
        void ShowLocked(int level) => Lobby.ShowFeatureLockedModal(feature, level);
    }
}
