namespace Brindlex.MatchViews;

/// <summary>Brings the players into the standings one by one. Its node is the bar or what holds it, and leaves with them.</summary>
public sealed class ResultsPlayersAnimator(Players? players = null) : Component
{
    const float DelayBetweenPlayersEntering = .12f,
        LeaveSeconds = .5f;

    Players Bar => players ?? throw new InvalidOperationException("There are no players to animate yet.");

    public void InitializeForResults(Players bar) => players = bar;

    public void PlayEntryAnimations(Action? onComplete) =>
        Bar.PlayEntries(Bar.GetPlayersSortedByCurrentlyDisplayedRanks(), DelayBetweenPlayersEntering, onComplete);

    public void AnimateScores(Action? onComplete) => Bar.AnimatePlayers(onComplete);

    public void LeaveScreen(Action? onComplete) =>
        Node.ShiftTo((-(Viewport.Width + 2 * World.View.Side) - Node.Width, 0), LeaveSeconds, Ease.OutExpo)
            .Then(onComplete);

    public void ReturnToScreen() => Node.ShiftTo(0, LeaveSeconds, Ease.OutExpo);
}
