namespace Brindlex.Lobby;

/// <summary>The cards of the events panel, one under another.</summary>
public sealed class EventBannerList : Node
{
    readonly Column cardContainer = new(20) { FitContent = true, Padding = new(20, 8, 20, 48) };
    readonly IconButton backButton = new(Glyph.Back) { Place = At(20, 112, 56, 56) };

    public EventBannerList() =>
        Children = [
            new ScrollArea(cardContainer) { Place = Fill(top: 184, bottom: 110), Thumb = Kit.ScrollThumb },
            backButton,
        ];

    public void Initialize(List<IStageMiniLogic> miniLogics, Action backButtonAction)
    {
        cardContainer.DestroyChildren();
        foreach (var logic in miniLogics)
        {
            var card = cardContainer.Add(new StageMini());
            if (card.Initialize(logic))
                continue;
            card.Destroy();
            Log.Exception("StageMiniException", "event_mini_stage is missing for " + logic.GetReference());
        }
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
        foreach (var card in cardContainer.Children)
            card.RiseIn(delay += .06f);
    }
}
