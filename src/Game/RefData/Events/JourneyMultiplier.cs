namespace Brindlex.RefData;

/// <summary>Multiplies a gain of journey matches, or lowers a price, while its event runs.</summary>
public sealed class JourneyMultiplier : ReferenceRecord, IEventTargetModel
{
    public enum BonusTypes
    {
        None,
        PowerupRespinDiscount,
        WinStreakSaverDiscount,
        XpMultiplier,
        ClubActivityPointsMultiplier,
        CollectionEventPointsMultiplier,
        CategoryShufflerDiscount,
        CollectibleMultiplier,
    }

    public int UnlockLevel { get; init; }
    public BonusTypes BonusType { get; init; }

    /// <summary>The factor of the gain or of the price.</summary>
    public float BonusValue { get; init; }

    /// <summary>The collectible that is multiplied; empty or "all" for every one.</summary>
    public string BonusTargetReference { get; init; } = "";

    /// <summary>Applies on the player's highest unlocked stage only.</summary>
    public bool HusOnly { get; init; }

    public string? AssetBundleName => null;
    public int AssetBundleVersion => -1;
    public int LevelRequirement => UnlockLevel;
    public bool Disabled => false;

    public Event? ActiveEvent => EventStore.FirstActive(Event.JOURNEY_MULTIPLIER_MODEL, Reference);

    /// <summary>Its first usable event, whatever the dates.</summary>
    public Event? UsableEvent =>
        EventStore.GetUsable(Event.JOURNEY_MULTIPLIER_MODEL, Reference, Event.EventTypes.Active).FirstOrDefault();
}
