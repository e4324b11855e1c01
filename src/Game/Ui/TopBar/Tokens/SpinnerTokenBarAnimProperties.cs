namespace Brindlex.Ui;

/// <summary>How one change of the spinner tokens is shown.</summary>
public readonly record struct SpinnerTokenBarAnimProperties
{
    /// <summary>The count jumps; the strip slides all the same.</summary>
    public bool SkipAnimation { get; init; }

    public Action? OnComplete
    {
        get;
        init => field = Guarded.Of(value);
    }

    /// <summary>The strip leaves again before the change completes.</summary>
    public bool RevertTopBarStateAfter { get; init; }
}
