/*
 * Initialize hands the inherited Explain a title, a background decoration and four pairs of
 * picture and text, in the order given. The texts and the art templates come from the collection,
 * while the coin heap and the bags are fixed pictures.
 */
namespace Brindlex.Events;

/// <summary>How a collection with generators is played, in its own words and pictures.</summary>
public sealed class GenerationCollectionEventInfoModal : CollectionInfoModal
{
    public void Initialize(JourneyCollection collection, IModalCloseAction closeAction) =>
        Explain(
            collection,
            collection.InfoModalTitle(),
            collection.GeneratedRewardsModalBackgroundDecoration(),
            [
                (new ArtView { Template = collection.InfoRewardGenerator() }, collection.RewardSlotInfoDescription()),
                (new ArtView { Template = collection.InfoReward() }, collection.RewardHolderInfoDescription()),
                (new Heap("coin", 3) { Offset = (0, 16) }, collection.RewardInfoDescription()),
                (new Picture("bags"), collection.PurchasingInfoDescription()),
            ],
            closeAction
        );
}
