namespace Brindlex.Shop;

/// <summary>For a modal that reaches the top of the screen: while it shows, the top bar lies behind it wherever that rests.</summary>
public sealed class TopBarBehind : Component
{
    Lift? lowered;

    protected override void Activated() =>
        lowered =
            TopBarPro.IsPresent && TopBarPro.Instance.Lifted != null
                ? TopBarPro.Instance.Lift(SortingLayer.Default)
                : null;

    protected override void Deactivated() => lowered?.End();
}
