namespace Brindlex.Ui;

public enum SpinnerTokenBarPromptType
{
    Normal,
    Immediately,
}

/// <param name="IsLocked">Shown so, the strip stays until a hide has <paramref name="ForceUnlock"/>.</param>
public readonly record struct SpinnerTokenBarData(
    Action? OnComplete = null,
    bool IsLocked = false,
    bool ForceUnlock = false,
    SpinnerTokenBarPromptType PromptType = SpinnerTokenBarPromptType.Normal
);
