namespace Brindlex.Progression;

/// <summary>What the goals modal asks of the lobby. Where one takes an action, it runs that when it is done.</summary>
public sealed record GoalsModalActions
{
    public required Action<Action> GoBackToHomePanel { get; init; }
    public required Action<Goal.UIDestinations, Action> Go { get; init; }
    public required Action<TieredAchievementHelper.ActionType> TieredAchievementGo { get; init; }
    public required Action<Action> OnDecorationClaim { get; init; }
    public required Action? OnClose { get; init; }
}
