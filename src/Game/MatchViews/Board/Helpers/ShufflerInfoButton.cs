namespace Brindlex.MatchViews;

/// <summary>Tells a player who cannot afford a shuffle how many gems they have.</summary>
public sealed class ShufflerInfoButton(Place place) : InfoBubbleButton(place)
{
    protected override void FillBubble()
    {
        InfoBubbleBody = TranslationStore.GetTranslation("category_shuffler.cant_afford");
        InfoBubbleFooter = TranslationStore.GetTranslation(
            "category_shuffler.hard_currency_balance",
            Vesker.User.HardCurrency
        );
    }
}
