namespace Brindlex.Ui;

/// <summary>The strip under the top bar that shows spinner tokens while they change.</summary>
public sealed class SpinnerTokenBar : Box
{
    const float TWEEN_TIME = .3f;

    static Vec2 Away =>
        (0, 200 + (SafeAreaHelper.DeviceUsesTopAndBottomSafeAreas() ? SafeAreaHelper.GetSafeAreaHeight() : 0));

    bool isLocked;
    Tween? leaving;

    public SpinnerTokenBar()
    {
        Skin = Kit.Panel;
        Place = TopCentre(96, 380, 72);
        Offset = Away;
        Active = false;
        Children =
        [
            Regular = new(Item.REGULAR_SPINNER_TOKEN) { Place = LeftMiddle(30, 150, 52) },
            Premium = new(Item.PREMIUM_SPINNER_TOKEN) { Place = RightMiddle(12, 150, 52) },
        ];
    }

    public SpinnerTokenBarTokenCount Regular { get; }
    public SpinnerTokenBarTokenCount Premium { get; }
    public bool IsVisible => Active;

    public void UpdateContents()
    {
        Regular.UpdateContents();
        Premium.UpdateContents();
    }

    public void SetPurchaseAvailable(bool available) => Regular.HasPlus = Premium.HasPlus = available;

    public void SetPurchaseActions(Action? regularTokenPurchaseAction, Action? premiumTokenPurchaseAction)
    {
        Regular.Plus.SetAction(regularTokenPurchaseAction);
        Premium.Plus.SetAction(premiumTokenPurchaseAction);
    }

    public void SetPurchaseListeners(Action? regularTokenCountUpdateListener, Action? premiumTokenCountUpdateListener)
    {
        Regular.CountUpdateListener = regularTokenCountUpdateListener;
        Premium.CountUpdateListener = premiumTokenCountUpdateListener;
    }

    public void Show(SpinnerTokenBarData data = default)
    {
        // If it is sliding out, that hide completes now, and it slides back in from where it is.
        leaving?.Cancel(callOnComplete: true);
        if (IsVisible)
        {
            data.OnComplete?.Invoke();
            return;
        }
        Active = true;
        isLocked = data.IsLocked;
        Slide(0, data).Then(data.OnComplete);
    }

    public void Hide(SpinnerTokenBarData data = default)
    {
        if (isLocked && !data.ForceUnlock)
            data.OnComplete?.Invoke();
        else if (leaving is { Done: false })
            leaving.Then(data.OnComplete);
        else
            leaving = Slide(Away, data).Then(() => Active = false).Then(data.OnComplete);
    }

    Tween Slide(Vec2 to, SpinnerTokenBarData data) =>
        this.ShiftTo(to, data.PromptType == SpinnerTokenBarPromptType.Immediately ? 0 : TWEEN_TIME, Ease.OutCubic);
}
