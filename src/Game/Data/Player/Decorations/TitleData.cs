namespace Brindlex.Data;

/// <summary>What is shown of a title.</summary>
/// <param name="TemplateReference">The name of its plaque.</param>
public sealed record TitleData(
    string TitleReference,
    int Tier,
    string TitleName,
    string Tooltip,
    string TemplateReference
)
{
    public enum TitleSource
    {
        Generic,
        LimitedTime,
        VIP,
        Achievement,
    }

    public TitleSource Source { get; init; }
    public DateTime ExpiryTimeToDisplay { get; init; }
    public PlayerAchievement? AssociatedAchievement { get; init; }
}
