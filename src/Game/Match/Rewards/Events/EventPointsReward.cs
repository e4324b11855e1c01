namespace Brindlex.Match;

/// <summary>The event points of a match, as the results show them.</summary>
public readonly record struct EventPointsReward(int BaseAmount, int TotalAmount, string? Icon)
{
    public EventPointsReward(EventPoints eventPoints, string? icon)
        : this(eventPoints.MultipliedPoints, eventPoints.BoostedPoints, icon) { }

    public int BoostAmount => TotalAmount - BaseAmount;
}
