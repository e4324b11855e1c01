namespace Brindlex.MatchViews;

/// <summary>The offer of a second try at a wagered clue: its price, and what its buttons do.</summary>
public sealed record QuestionRetryModalData
{
    public required GameCost Cost { get; init; }
    public required bool Free { get; init; }
    public required MiniHardCurrencyBar MiniHardCurrencyBar { get; init; }
    public required QuestionRetryRewardedAdPlacementLogic RewardedAdPlacementLogic { get; init; }
    public required Action SubmitAction { get; init; }
    public required Action CancelAction { get; init; }
    public required Action LogAction { get; init; }
    public Action? OpenStoreAction { get; set; }
}
