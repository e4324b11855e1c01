/*
 * Charges for the two shuffles and the Daily Double finder, then has the view play the result. The
 * price is read first, then the charge is tried, and after a success the spend is reported and the
 * view gets callbacks that redraw the board or the helper's button. The premium shuffle takes two
 * steps: ShowPremiumShuffleModal checks the balance and opens a picker, and PremiumShuffle charges
 * once a subject has come back.
 */
namespace Brindlex.MatchScene;

// The three paid helpers of the board. One that cannot be paid opens the store and changes nothing.
public sealed partial class CategoryController
{
    ICost DailyDoubleFinderCost =>
        DailyDoubleFinderHelper.GetCost(model.CurrentRoundType, model.FreeDailyDoubleFinderAvailable);

    public void ShuffleCategories()
    {
        // Read before the shuffle, which may raise the price. Read afterwards, the log and the
        // animation could show the price of the next shuffle and not the one just paid.
        var cost = shuffleLogic.Cost.FinalCost;
        var afforded = shuffleLogic.ShuffleAndPossiblyIncreaseCost("");
        logger.ShuffleCategories(model, cost, afforded);
        if (!afforded)
        {
            ShowImpulsePurchaseModal(StorePurchaseContext.CategoryShuffler);
            return;
        }
        CrashManager.RecordHardCurrencySpent(cost);
        View.ShuffleCategories(
            cost,
            ShowShuffledCategories,
            () =>
            {
                UpdateShuffleInfo(allowActive: true);
                View.StartRevealAnimations();
            }
        );
    }

    public void ShowPremiumShuffleModal(Node premiumShuffleButton)
    {
        if (!Vesker.User.CanAffordHardCurrency(premiumCategoryShuffleLogic.Cost.FinalCost))
        {
            ShowImpulsePurchaseModal(StorePurchaseContext.PremiumCategoryShuffler);
            return;
        }
        // The board is locked while the picker is up, and MakeInteractable goes along as the
        // callback that unlocks it. Nothing has been charged yet.
        View.DisableInteractivity();
        showPremiumShuffleModalAction([premiumShuffleButton], PremiumShuffle, MakeInteractable);
    }

    public void FindDailyDouble()
    {
        // Nothing is charged when there is nothing left to find.
        if (model.CurrentRoundDailyDoubleFinderDepleted)
            return;
        var cost = DailyDoubleFinderCost.FinalCost;
        if (!DailyDoubleFinderHelper.Charge(model))
        {
            ShowImpulsePurchaseModal(StorePurchaseContext.DailyDoubleFinder);
            return;
        }
        logger.DailyDoubleFinderUsed(model, cost);
        CrashManager.RecordHardCurrencySpent(cost);
        if (model.SetFoundDailyDouble() != null)
            View.AnimateDailyDoubleFinder(cost, null, UpdateDailyDoubleFinder);
    }

    void PremiumShuffle(string subjectReference)
    {
        // The price and the reason for a free shuffle are both taken before the call below, as
        // that call can change them.
        var amount = premiumCategoryShuffleLogic.Cost.FinalCost;
        var freeReason = premiumCategoryShuffleLogic.FreeShuffleReason;
        // The balance was checked before the picker opened, so a refusal here is unexpected: it is
        // logged, and the board stays as it is.
        if (!premiumCategoryShuffleLogic.ShuffleAndPossiblyIncreaseCost(subjectReference))
        {
            Log.Exception(
                "PremiumShuffleModalException",
                "somehow allowed to attempt shuffle without directing to show impulse purchase modal"
            );
            return;
        }
        CrashManager.RecordHardCurrencySpent(amount);
        logger.PremiumShufflerHardCurrencySpend(model, amount, subjectReference, freeReason);
        View.PremiumShuffleCategories(
            amount,
            ShowShuffledCategories,
            () =>
            {
                UpdatePremiumShuffler();
                View.StartRevealAnimations();
            }
        );
    }

    void ShowShuffledCategories()
    {
        // The rebuild puts new clues in place, so the played ones are marked inactive after it.
        RefreshCategories(reactivate: false);
        SetSelectedQuestionsAsInactive();
    }

    /// <summary>
    /// Both must agree: allowActive can switch the shuffler off, but cannot switch it on in a mode
    /// that has it inactive.
    /// </summary>
    void UpdateShuffleInfo(bool allowActive) =>
        View.UpdateCategoryShuffler(shuffleLogic.Cost, allowActive && mode.ShuffleActive);

    void UpdatePremiumShuffler() =>
        View.UpdatePremiumShuffler(
            premiumCategoryShuffleLogic.FreeShuffleReason,
            premiumCategoryShuffleLogic.Cost,
            mode.IsPremiumShuffleActive
        );

    void UpdateDailyDoubleFinder()
    {
        View.UpdateDailyDoubleFinder(DailyDoubleFinderHelper.GetStatus(mode, model), DailyDoubleFinderCost, model);
        // Enable comes through here too, so a Daily Double that was found but not yet played is
        // marked again when the board returns.
        if (model.CurrentRoundDailyDoubleFoundPosition is { } found && !model.CurrentRoundDailyDoubleDepleted)
            View.AnimateDailyDoubleQuestionMarked(found.CategoryIndex, found.QuestionIndex);
    }
}
