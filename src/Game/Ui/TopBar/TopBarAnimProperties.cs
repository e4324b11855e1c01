namespace Brindlex.Ui;

/// <summary>How one change of the top bar is shown.</summary>
public readonly record struct TopBarAnimProperties
{
    /// <summary>No slide, no count, and no flight is waited for.</summary>
    public bool SkipAnimation { get; init; }

    // The bar stays locked until its own callbacks have run, which come after the caller's.
    public Action? OnComplete
    {
        get;
        init => field = Guarded.Of(value);
    }

    public Action? OnBegin
    {
        get;
        init => field = Guarded.Of(value);
    }

    /// <summary>The amount of the change floats away from the counter.</summary>
    public bool ShowQuantityChange { get; init; }

    /// <summary>The slide is only for this change. Without it, where the bar goes becomes where it rests.</summary>
    public bool RevertTopBarStateAfter { get; init; }
}
