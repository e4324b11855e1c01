namespace Brindlex.Match;

/// <summary>What the screen before a match shows of one pre-game power-up.</summary>
public sealed record PregamePowerUpViewData
{
    public string Reference { get; init; } = "";
    public PreGamePowerUp.PreGamePowerUpType Type { get; init; }
    public float Value { get; init; }
    public int Cost { get; init; }
    public int LevelRequirement { get; init; }
    public bool HasBeenSeen { get; init; }
    public bool FreeUseAvailable { get; init; }
    public bool Available { get; init; }

    public bool FirstTimeShown => !HasBeenSeen && Available;
    public int CostToPlayer => FreeUseAvailable ? 0 : Cost;

    /// <summary>The player's standing choice, kept from match to match.</summary>
    public bool Selected
    {
        get => PreGamePowerUpHelper.PowerUpWasSelected(Reference);
        set => PreGamePowerUpHelper.ToggleSelect(Reference, value);
    }
}
