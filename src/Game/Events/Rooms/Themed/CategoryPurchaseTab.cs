/*
 * Shows how many categories the player holds and counts up or down when that number changes.
 * Initialize creates the pot helper and notes the starting count; until then both update methods
 * return without doing anything. Show reports the click and refreshes count and button, after
 * which the button is checked again every second and the clock refreshes the count when it calls
 * back. A tap on the button hands the event's reference to collectAction.
 */
namespace Brindlex.Events;

/// <summary>The first tab of a room whose themed categories are rationed: how many the player holds, and the way to more.</summary>
public sealed partial class CategoryPurchaseTab : Box, ITabContent
{
    const float CollectButtonUpdateInterval = 1;
    const float CountSeconds = 1;
    const string TranslationPrefix = "categories_purchase.";

    readonly CategoryCards cards;
    readonly ZText categoriesCount;
    readonly ZText categoriesName;
    readonly ZText moreEventPointsPrompt;
    readonly CaptionClock collectCategoriesClock;
    readonly ZButton collectButton;

    CategoryPurchaseHelper? categoryPurchaseHelper;
    Action tabClick = null!;
    /// <summary>
    /// Kept so that a new count can cancel the running one; otherwise two tweens would write to the
    /// same text.
    /// </summary>
    Tween? counting;
    int oldCategoriesCount;

    Translateable ITabContent.Name => new("main");
    public string Type => nameof(CategoryPurchaseTab);
    public ScrollArea? ScrollRect => null;

    public void Initialize(Event activeEvent, Stage stage, Action tabClick, Action<string> collectAction)
    {
        this.tabClick = tabClick;
        collectButton.SetAction(collectAction, activeEvent.Reference);
        cards.Icon = stage.ThemedStageIcon();
        categoriesName.Text = TranslationStore.GetTranslation(TranslationPrefix + "held", stage.Name);
        categoryPurchaseHelper = new(activeEvent.Reference, avoidInitialClaim: false);
        oldCategoriesCount = categoryPurchaseHelper.CategoriesAvailable;
    }

    public void Show()
    {
        Active = true;
        tabClick();
        UpdateCollectingState();
        UpdateClaimButton();
    }

    public void Hide() => Active = false;

    public void ToggleShowMoreEventPointsPrompt(bool active) => moreEventPointsPrompt.Active = active;

    public void UpdateCollectingState()
    {
        // Checks for null and reads the count once, so the comparison, the tween's goal and the
        // remembered value agree.
        if (categoryPurchaseHelper is not { CategoriesAvailable: var available })
            return;
        counting?.Cancel();
        // Initialize makes both numbers equal, so the first call writes the text directly. Later,
        // a change from 4 to 9 counts for a second; another call during it finds 9 on both sides,
        // cancels the tween and writes 9.
        if (available == oldCategoriesCount)
            categoriesCount.Text = $"{available}";
        else
            counting = this.Count(
                oldCategoriesCount,
                available,
                CountSeconds,
                shown => categoriesCount.Text = $"{shown}"
            );
        oldCategoriesCount = available;
    }

    protected override void Activated() => Repeat(CollectButtonUpdateInterval, UpdateClaimButton);

    void UpdateClaimButton()
    {
        if (categoryPurchaseHelper is not { } pot)
            return;
        var canGetMore = Vesker.HasServerTime && !pot.AllCategoriesAreOwned;
        if (!Vesker.HasServerTime)
            collectButton.Text = TranslationStore.GetTranslation("offline");
        else if (canGetMore)
            collectButton.Text = TranslationStore.GetTranslation(
                TranslationPrefix + (pot.IsClaimable ? "collect" : "get_more")
            );
        // Only an online player who waits for a pot gets a countdown; in the other cases the clock
        // is given null.
        collectCategoriesClock.CountDownToNextPot(canGetMore && !pot.IsClaimable ? pot : null, UpdateCollectingState);
    }
}
