/*
 * Fills the rules page of a mountain collection with an icon and a line of text for the points,
 * the mountains and, where there is one, the premium track, then passes them to Explain together
 * with the title and diagram.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

/// <summary>How a collection with mountains is played.</summary>
public sealed class JourneyCollectionInfoModal : CollectionInfoModal
{
    public JourneyCollectionInfoModal() => UIEventName = "collection_event_info";

    public void Initialize(JourneyCollection journeyCollection, IModalCloseAction closeAction)
    {
        var running = journeyCollection.ActiveEvent;
        // Counts distinct bucket numbers, so regular and premium rewards of one bucket make one
        // mountain. Without a running event it is 0, which takes the plural text below, as only
        // exactly 1 takes the singular.
        var mountains = running?.GetRewards().DistinctBy(reward => reward.BucketNumber).Count() ?? 0;
        List<(Node, string)> lines =
        [
            (new Picture(running.Icon()), GetTranslation("journey_collection.info_modal.points_info")),
            (
                new Picture("flag"),
                mountains == 1
                    ? GetTranslation("journey_collection.info_modal.mountain_info.one_mountain")
                    : GetTranslation("journey_collection.info_modal.mountain_info.multiple_mountains", mountains)
            ),
        ];
        if (journeyCollection.IsPremiumCollectionEvent)
            lines.Add((new Picture("crown"), GetTranslation("journey_collection.info_modal.premium_info")));
        Explain(
            journeyCollection,
            GetTranslation("journey_collection.info_modal.title", journeyCollection.Name),
            journeyCollection.InfoModalMountainDiagram(),
            lines,
            closeAction
        );
    }
}
