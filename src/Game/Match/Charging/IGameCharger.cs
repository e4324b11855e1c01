namespace Brindlex.Match;

/// <summary>Knows the entry fee of a match and takes it.</summary>
public interface IGameCharger
{
    /// <summary>The fee after free entries and discounts.</summary>
    GameCost Cost { get; }

    /// <summary>What the match is worth, free entries ignored.</summary>
    GameCost NonZeroCost { get; }

    /// <returns>What was really taken, which is all that a crash may refund: an amount of 0 when waived or refused.</returns>
    GameCost Charge(ICurrencySpender spender);
}
