/*
 * Lays out the event cards in one scrolling column and passes unlocking and entrance on to them.
 * Initialize has to come first: it empties the column and makes a card for each logic that has
 * art. The other two methods keep no list of their own but search the column for its cards.
 */
namespace Brindlex.Lobby;

/// <summary>The cards of the events panel: a large one, and the others in pairs below it.</summary>
public sealed class EventBannerList : Node
{
    readonly Column cardContainer = new(16) { FitContent = true, Padding = new(20, 6, 20, 48) };
    readonly IconButton backButton = new(Glyph.Back) { Place = At(20, 102, 52, 52) };

    public EventBannerList() =>
        Children = [
            new ScrollArea(cardContainer) { Place = Fill(top: 162, bottom: 110), Thumb = Kit.ScrollThumb },
            backButton,
        ];

    public void Initialize(List<IStageMiniLogic> miniLogics, Action backButtonAction)
    {
        cardContainer.DestroyChildren();
        var pairs = cardContainer.Add(
            new Grid(292, 236, spacing: 16, columns: 2) { Place = Across(0, 0), FitContent = true }
        );
        foreach (var logic in miniLogics)
        {
            // The grid is already in the column, so a count of 1 means that no large card stands
            // yet. If the first logic has no art, its card is destroyed and the next logic is
            // tried as the large one. This relies on destroyed nodes leaving Children at once.
            var isFirst = cardContainer.Children.Count == 1;
            var card = (isFirst ? (Node)cardContainer : pairs).Add(new StageMini(large: isFirst));
            if (card.Initialize(logic))
                continue;
            card.Destroy();
            Log.Exception("StageMiniException", "event_mini_stage is missing for " + logic.GetReference());
        }
        // The grid was added before the large card, so it has to move behind it in the column's
        // order to lie below.
        pairs.ToFront();
        backButton.SetAction(backButtonAction);
    }

    /// <summary>A stage with both an event and a tournament has two cards, and both unlock.</summary>
    public void ShowRecentlyUnlockedStage(string eligibleStageReference)
    {
        foreach (var card in cardContainer.FindAll<StageMini>())
            if (card.Reference == eligibleStageReference)
                card.Unlock();
    }

    public void BringCardsIn(float delay)
    {
        // The delay grows before it is used, so the first card already waits .06 longer than the
        // value passed in.
        foreach (var card in cardContainer.FindAll<StageMini>())
            card.RiseIn(delay += .06f);
    }
}
