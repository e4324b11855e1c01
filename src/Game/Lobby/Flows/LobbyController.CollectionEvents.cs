/*
 * Fills the home panel's event banner and its two collection buttons with the running event and
 * with what a tap does. Taps that would open a collection end in ShowCollectionLockedModal, which
 * names the level from LevelInLobby whether or not the player has reached it.
 */
namespace Brindlex.Lobby;

// The home panel tells of the collection events that are running. They have no room to open, so a tap names their level.
public sealed partial class LobbyController
{
    void UpdateEventBanners()
    {
        // Without a running event, or with one that has no JourneyCollection, data is null and the
        // panel is still told so. The lock compares strictly: with LevelInLobby 12, level 11 is
        // locked and level 12 is not.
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
        homePanel.InitializeCollectionEventBanner(data, ShowFeatureLockedModal);
    }

    void UpdateJourneyCollectionButton()
    {
        var logic = CollectionEventButtonLogicFactory.Get();
        // With no current event the pattern fails on null and the choice is CollectionEvents.
        var feature = logic.CurrentEvent?.JourneyCollection is { IsRewardGenerationEvent: true }
            ? UnlockableFeature.Events
            : UnlockableFeature.CollectionEvents;
        homePanel.InitializeJourneyCollectionEventButton(logic, Open, ShowLocked);
        homePanel.InitializeOrnamentsEventsGridButton(logic, Open, ShowLocked);

        void Open(JourneyCollection collection, bool claimPointsOnOpening) => ShowCollectionLockedModal(collection);
        void ShowLocked(int level) => ShowFeatureLockedModal(feature, level);
    }

    void ShowCollectionLockedModal(JourneyCollection collection) =>
        ShowFeatureLockedModal(UnlockableFeature.Events, collection.LevelInLobby());
}
