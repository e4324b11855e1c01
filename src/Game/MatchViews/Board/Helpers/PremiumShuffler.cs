/*
 * Shows the premium shuffler with either its price or a subscription flag, and takes that flag
 * down when a use begins.
 */
namespace Brindlex.MatchViews;

/// <summary>Deals new categories of a subject that the player picks.</summary>
public sealed class PremiumShuffler : BoardHelper
{
    readonly Badge subscriptionFlag;

    public PremiumShuffler()
        : base("board.choose", "wand", "premium_shuffler") =>
        subscriptionFlag = Add(
            new Badge(TranslationStore.GetTranslation("subscription.flag"), Badge.Amber)
            {
                Place = FlagPlace,
                Active = false,
            }
        );

    public void Show(CategoryShuffleLogic.FreeReason reason, ICost cost)
    {
        ShowCost(cost);
        subscriptionFlag.Active = reason == CategoryShuffleLogic.FreeReason.Subscription;
        // Has to follow ShowCost, so that a subscriber sees neither price nor free flag, whatever
        // ShowCost switched on.
        if (subscriptionFlag.Active)
            CostHolder.Active = FreeFlag.Active = false;
    }

    public override void BeginUse()
    {
        base.BeginUse();
        subscriptionFlag.Active = false;
    }
}
