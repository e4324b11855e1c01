namespace Brindlex.RefData;

/// <summary>The odds and prices of a power-up that is used on a clue. The reference is its type in snake case.</summary>
public sealed class PowerUp : ReferenceRecord
{
    /// <summary>Where it is offered besides regular clues.</summary>
    public enum ActiveRoundTypes
    {
        None,
        RegularRoundsOnly,
        IncludeInDailyDouble,
        IncludeInFinalBrindlex,
        AllRounds,
    }

    PowerUpType? type;
    List<float>? odds;

    public bool AffectsRewards { get; init; }
    public int Order { get; init; }

    /// <summary>The draw weight for each slot.</summary>
    public List<float> BaseOdds { get; init; } = [];

    public string ActiveRoundTypesString { get; init; } = "none";
    public int ImpulseCost { get; init; }

    /// <summary>The price on a daily double and in the final round.</summary>
    public int PowerupDDAndFZCost { get; init; }

    public float LinearMultiplier { get; init; }
    public int PlayerLevel { get; init; }

    public PowerUp() { }

    public PowerUp(PowerUpType type, List<float> odds, int playerLevel, ActiveRoundTypes activeRoundType)
    {
        Reference = type.ToString().Underscore();
        BaseOdds = odds;
        PlayerLevel = playerLevel;
        ActiveRoundTypesString = activeRoundType.ToString().Underscore();
    }

    /// <summary>Both of its texts name something that this version of the game has.</summary>
    public bool IsKnown =>
        Enum.TryParse<PowerUpType>(Reference.Camelize(), out _)
        && Enum.TryParse<ActiveRoundTypes>(ActiveRoundTypesString.Camelize(), out _);

    public PowerUpType Type => type ??= Enum.Parse<PowerUpType>(Reference.Camelize());
    public ActiveRoundTypes ActiveRoundType => Enum.Parse<ActiveRoundTypes>(ActiveRoundTypesString.Camelize());

    public List<float> Odds
    {
        get => Type == PowerUpType.None ? [.. new float[PowerUpStore.NumPowerupSlots]] : odds ?? BaseOdds;
        set => odds = value;
    }

    public bool NonZeroOdds => Odds.Exists(weight => weight > 0);

    public bool Eligible(int userLevel) => userLevel >= 1 && userLevel >= PlayerLevel;
}
