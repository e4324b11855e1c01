namespace Brindlex.Shop;

/// <summary>The small store's entrance and exit, and the top bar's with them.</summary>
public sealed class ImpulsePurchaseModalAnimator(Node overlay, Node content)
    : StateMachineModalContentAnimator(overlay, content)
{
    bool topBarWasHidden;

    public static bool ShouldSlideUp(StorePurchaseContext context) =>
        context
            is (>= StorePurchaseContext.Store and <= StorePurchaseContext.PowerupPurchase)
                or StorePurchaseContext.QuestionRetry;

    public void AnimateEntry(Action onComplete)
    {
        topBarWasHidden = !TopBarPro.IsVisible;
        TopBarPro.UpdateContents();
        TopBarPro.ShowBar();
        Schedule(TotalTime(), onComplete);
    }

    /// <param name="onComplete">Runs when the top bar has gone if the context sends it away, and otherwise at once.</param>
    public void AnimateExit(StorePurchaseContext context, Action? onComplete)
    {
        StopRoutines();
        if (ShouldSlideUp(context))
        {
            TopBarPro.HideBar(new() { OnComplete = onComplete });
            return;
        }
        // Left where it was not before, it would lie over the head of the screen below.
        if (topBarWasHidden)
            TopBarPro.HideBar();
        onComplete?.Invoke();
    }
}
