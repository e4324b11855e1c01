namespace Brindlex.MatchViews;

/// <summary>The points at which the results let the game's features have their say, in the order in which they come.</summary>
public enum ResultsMoment
{
    /// <summary>The rewards and collectibles are on the panel; nothing has flown to the top bar yet.</summary>
    RewardsShown,

    /// <summary>Currencies and experience have reached the top bar. A match without rewards leaves it out.</summary>
    CurrenciesLanded,

    /// <summary>The last one at which a tap still hurries the rewards.</summary>
    RewardsPaid,

    AdPauseOver,
    RewardsHidden,
    HostReturned,
    ButtonsShown,
}
