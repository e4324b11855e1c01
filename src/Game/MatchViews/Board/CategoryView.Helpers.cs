/*
 * Connects the three paid helpers to their actions, prices and places under the board. Each Update
 * method shows a helper's new state and then calls RefreshHelpers, which settles from the shared
 * interactive flag who may be pressed and from the number shown who stands where. A use goes
 * through Fly, which strips the button of its price and hands it to the animator for the flight.
 * The caller's two callbacks run while the columns are edge on and after the button is back.
 */
namespace Brindlex.MatchViews;

public sealed partial class CategoryView
{
    public void SetCategoryShuffleAction(Action action) => categoryShuffler.Button.SetAction(action);

    public void SetDailyDoubleFinderAction(Action action) => dailyDoubleFinder.Button.SetAction(action);

    /// <param name="action">Is given the button, to keep it in sight above a modal.</param>
    public void SetPremiumShufflerAction(Action<Node> action) =>
        premiumShuffler.Button.SetAction(() => action(premiumShuffler));

    public void UpdateCategoryShuffler(ICost cost, bool active)
    {
        categoryShuffler.Active = active;
        // The discount is looked up only for a helper that is offered; a hidden one keeps its old
        // price.
        if (active)
            categoryShuffler.Show(
                cost,
                JourneyMultipliersHelper.GetJourneyMultiplierValue(
                    JourneyMultiplier.BonusTypes.CategoryShufflerDiscount,
                    Vesker.CurrentStage
                )
            );
        RefreshHelpers();
    }

    public void UpdatePremiumShuffler(CategoryShuffleLogic.FreeReason reason, ICost cost, bool active)
    {
        premiumShuffler.Active = active;
        premiumShuffler.Show(reason, cost);
        RefreshHelpers();
    }

    public void UpdateDailyDoubleFinder(DailyDoubleFinderHelper.Status status, ICost cost, Logic logic)
    {
        dailyDoubleFinder.Show(status, cost);
        // Comes after Show because it reads the finder's Status, which must be Active for the
        // button to answer.
        RefreshHelpers();
        dailyDoubleFinder.SetUpRewardedAd(logic, modalOwner);
    }

    public void ShuffleCategories(int cost, Action? afterHide, Action? afterComplete) =>
        Fly(categoryShuffler, cost, afterHide, afterComplete);

    public void PremiumShuffleCategories(int cost, Action? afterHide, Action? afterComplete) =>
        Fly(premiumShuffler, cost, afterHide, afterComplete);

    public void AnimateDailyDoubleFinder(int cost, Action? afterHide, Action? afterComplete) =>
        Fly(dailyDoubleFinder, cost, afterHide, afterComplete);

    /// <summary>The helpers' flight, from any object. Their buttons stay as they are.</summary>
    public void AnimateClueboardFlips(int cost, Node flyoutObject, Action? afterHide, Action? afterComplete) =>
        animator.Shuffle(cost, flyoutObject, afterHide, afterComplete);

    /// <summary>
    /// The rewarded ad is hidden for the length of the flight. It is refreshed only after the
    /// caller's afterComplete, so that it follows whatever state that leaves behind.
    /// </summary>
    void Fly(BoardHelper helper, int cost, Action? afterHide, Action? afterComplete)
    {
        helper.BeginUse();
        dailyDoubleFinder.HideRewardedAd();
        AnimateClueboardFlips(
            cost,
            helper,
            afterHide,
            () =>
            {
                afterComplete?.Invoke();
                dailyDoubleFinder.RefreshRewardedAd();
            }
        );
    }

    /// <summary>One helper takes the middle, two the outer places. None answers while the board does not.</summary>
    void RefreshHelpers()
    {
        categoryShuffler.Button.Usable = premiumShuffler.Button.Usable = interactive;
        dailyDoubleFinder.Button.Usable =
            interactive && dailyDoubleFinder.Status == DailyDoubleFinderHelper.Status.Active;
        var shown = powerups.Where(helper => helper.Active).ToList();
        if (shown.Count > 0 && !hasHelpers)
        {
            // Set before Resized, which calls RefreshHelpers again: the inner call finds the flag
            // up and does not come back here. It is never lowered, so the layout changes for
            // helpers once in the view's life.
            hasHelpers = true;
            gems.SetVisible(true);
            Resized();
        }
        // One helper gets anchor 1. Of two, the first gets 0 and the last powerups.Length - 1 = 2.
        // Three get 0, 1 and 2, in the order of powerups.
        for (var k = 0; k < shown.Count; k++)
            shown[k].Place = HelperPlace(
                shown.Count == 1 ? MIDDLE_POWERUP_INDEX
                : k == shown.Count - 1 ? powerups.Length - 1
                : k
            );
    }
}
