namespace Brindlex.Lobby;

/// <summary>What the lobby hands down to every stage card. The nodes are those that a modal grows out of.</summary>
public sealed record StageCardActions(
    Action<Stage, IBetTier?> ViewStage,
    Action<Node> ShowWinStreakModal,
    Action<Node, Stage> ShowMasteryInfo,
    Func<bool> ParentPanelIsFocused,
    Action? OnBetChange
);
