namespace Brindlex.Shop;

/// <summary>Pops its node in, a moment after the box around it has begun to appear.</summary>
public sealed class PurchaseConfirmationModalIconAnimator : Component
{
    public void PopIn(double delay)
    {
        if (Node.ActiveInScene)
            Schedule(delay, () => Node.Appear());
    }

    public void Reset()
    {
        if (Node.ActiveInScene)
            Node.Scale = 0;
    }
}
