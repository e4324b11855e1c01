namespace Brindlex.MatchViews;

/// <summary>The points of the results at which <see cref="AfterMatchSteps"/> run, in order.</summary>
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
