/*
 * Runs the room where the player sees an event's generators and watches them rise. Initialize sets
 * up the room and a tile per generator, then OnOpen starts LevelUpAll, which takes each ready
 * generator through animation, level-up modal and refreshed tile. Tiles are looked up by the
 * generator's reference, so CreateTiles must run before LevelUpAll. The purchase modal comes back
 * through RefreshModal, which does both again. While LevelUpAll runs, clickBlocker is active and
 * the room cannot be dismissed.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>The street of an event's generators. Those that have gathered enough copies rise a level as the player comes in.</summary>
public sealed partial class RewardGeneratorCollectionRoomModal : CollectionRoomModal
{
    readonly Dictionary<string, LobbyModalRewardGeneratorView> tiles = [];
    readonly Panorama background;
    readonly SpeechBubble description;
    readonly Node street,
        clickBlocker;
    readonly ViewGeneratedRewardsButton generatedRewardsButton;
    readonly ZButton storeButton;
    readonly Dock dock;
    RewardGeneratorModals modals = null!;

    public override ModalDismissability Dismissability =>
        clickBlocker.Active ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    public void Initialize(Event timed, RewardGeneratorModals modals, IModalCloseAction closeAction, Action onClosed)
    {
        InitializeRoom(timed, closeAction, modals.ShowGenerationCollectionEventInfoModal, onClosed);
        this.modals = modals;
        generatedRewardsButton.Initialize(timed, modals.ShowGeneratedRewardsModal);
        description.Text = TranslationStore.GetTranslation(
            "reward_generator_collection_room_modal.description",
            Vesker.User.HighestUnlockedStage.Name
        );
        background.Path = Collection.RewardGenerationRoomBackground();
        CreateTiles();
        UpdateStoreButton();
        BrindlexLogger.RewardGeneratorModalAppear(timed.LoggingReference());
    }

    public override void OnOpen()
    {
        Bind(storeButton, () => modals.ShowRewardGeneratorPurchaseModal(RefreshModal));
        dock.SlideUp();
        base.OnOpen();
        Run(LevelUpAll());
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // Ends a level-up sequence that is still running. The button is stopped separately,
        // because its check repeats as a routine of its own.
        StopRoutines();
        generatedRewardsButton.Deactivate();
    }

    public void RefreshModal()
    {
        // This is the purchase modal's closing callback, and by then the room may be gone or the
        // event over, which leaves nothing to refresh.
        if (!ActiveInScene || !CurrentEvent.Active)
            return;
        CreateTiles();
        Run(LevelUpAll());
    }

    void CreateTiles()
    {
        street.DestroyChildren();
        tiles.Clear();
        foreach (var (index, generator) in RewardGeneratorStore.GetByEvent(CurrentEvent.Reference).Index())
        {
            var tile = street.Add(new LobbyModalRewardGeneratorView { Place = PlaceOfTile(index) });
            tile.Initialize(generator, 0);
            tiles[generator.Reference] = tile;
        }
    }

    void UpdateStoreButton() =>
        ShowStoreButton(RewardGeneratorPurchaseHelper.ArePurchasesAvailableToBuyForEvent(CurrentEvent.Reference));

    IEnumerator LevelUpAll()
    {
        // With no generator ready, the loop does not yield, so the blocker goes on and off again
        // in the same step.
        clickBlocker.Active = true;
        foreach (var generator in CurrentEvent.GetPlayerRewardGeneratorsReadyToLevelUp())
        {
            // At the first visit the rules lie on top, and would hide all of this.
            yield return Wait.Until(() => !RulesAreShown);
            // Copies enough for several levels are worked off one level at a time, each with its
            // own animation and modal.
            while (generator.CanLevelUp)
                yield return LevelUpRewardGenerator(generator);
        }
        UpdateStoreButton();
        clickBlocker.Active = false;
    }

    IEnumerator LevelUpRewardGenerator(PlayerRewardGenerator generator)
    {
        // Read before ProgressToNextLevel, so that it tells whether this rise starts from the
        // locked state and needs the unlock animation.
        var wasLocked = generator.IsLocked;
        var cumulative = generator.ProgressToNextLevel();
        BrindlexLogger.RewardGeneratorUpgrade(
            generator.Reference,
            generator.Level,
            CurrentEvent.LoggingReference(),
            cumulative
        );

        var tile = tiles[generator.Reference];
        var done = false;
        tile.AnimateLevelUp(wasLocked, () => done = true);
        yield return Wait.Until(() => done);

        done = false;
        // RewardGeneratorLevelUpModal sets done through its OnClose, so the tile shows the new
        // level once the player has closed the modal.
        modals.ShowRewardGenerationLevelUpModal(generator, () => done = true);
        yield return Wait.Until(() => done);
        tile.RefreshState(0);
    }
}
