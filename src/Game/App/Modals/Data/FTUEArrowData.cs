namespace Brindlex.App;

/// <summary>The tutorial arrow of a modal. All without a target are equal, and show no arrow.</summary>
/// <param name="Rotation">Degrees; the constants are those of the tips.</param>
public readonly record struct FTUEArrowData(Node? ThingToPointAt, float Rotation)
{
    public const float FTUEEquipCollectibleSelect = -45,
        FTUEEquipCollectibleEquip = -90,
        FTUEEquipCollectibleInfo = -225;
    public const float FTUEMergeCollectible = -200,
        FTUECollectibleFirstCompleteSet = -60,
        FTUEMoneyPotFirstClaim = 50;
    public const float FTUEFirstPowerUp = 0,
        StageLocked = 190;

    public static FTUEArrowData None => default;

    public bool Equals(FTUEArrowData other)
    {
        if (ThingToPointAt != other.ThingToPointAt)
            return false;
        var tolerance = Math.Max(1e-6f * Math.Max(Math.Abs(Rotation), Math.Abs(other.Rotation)), float.Epsilon * 8);
        return ThingToPointAt == null || Math.Abs(Rotation - other.Rotation) < tolerance;
    }

    public override int GetHashCode() => ThingToPointAt?.GetHashCode() ?? 0;
}
