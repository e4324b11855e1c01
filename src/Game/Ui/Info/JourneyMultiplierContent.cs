namespace Brindlex.Ui;

/// <summary>What a journey multiplier is worth, after the picture of what it multiplies.</summary>
public sealed class JourneyMultiplierContent(string? picture = null) : Chip(Ui.Tag.Boost, 40, "", picture)
{
    const string AllFinds = "puzzle";

    public void Initialize(JourneyMultiplier multiplier)
    {
        Text = JourneyMultipliersHelper.FormatMultiplierValue(multiplier);
        Icon = TargetIcon(multiplier) ?? Icon;
    }

    /// <summary>The picture of the collectibles or the event points that it multiplies; none for other kinds.</summary>
    public static string? TargetIcon(JourneyMultiplier multiplier)
    {
        var target = multiplier.BonusTargetReference;
        return multiplier.BonusType switch
        {
            JourneyMultiplier.BonusTypes.CollectibleMultiplier => target == ""
            || target.Equals("all", StringComparison.OrdinalIgnoreCase)
                ? AllFinds
                : CollectibleStore.Get(target)?.Icon(),
            JourneyMultiplier.BonusTypes.CollectionEventPointsMultiplier => JourneyCollectionStore
                .CurrentInstantRewardEvent(Vesker.User.Level)
                .Icon(),
            _ => null,
        };
    }
}
