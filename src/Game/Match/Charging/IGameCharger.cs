namespace Brindlex.Match;

/// <summary>Knows the entry fee of a match and takes it.</summary>
public interface IGameCharger
{
    /// <summary>The fee as charged, after free entries and discounts.</summary>
    GameCost Cost { get; }

    /// <summary>What the match is worth, free entries ignored.</summary>
    GameCost NonZeroCost { get; }

    void Charge(ICurrencySpender spender);
}
