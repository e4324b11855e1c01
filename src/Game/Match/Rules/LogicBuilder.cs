/*
 * Collects the parts of a match in one Logic through chained calls. Each setter writes to that
 * instance at once and returns the builder, so their order does not matter. Initialize reads the
 * players, the settings, the AI strategy and the category fetcher, so these must be set before it
 * is called on the result of Build.
 */
namespace Brindlex.Match;

/// <summary>Assembles a match from its mode's objects. It checks nothing; the caller initialises what it built.</summary>
public sealed class LogicBuilder
{
    readonly Logic logic = new();

    /// <summary>
    /// The list needs at least one entry, with the human first: Initialize takes index 0 as the
    /// current player.
    /// </summary>
    public LogicBuilder Players(List<GamePlayer> players) => With(() => logic.Players = players);

    public LogicBuilder User(User user) => With(() => logic.User = user);

    public LogicBuilder GameplaySettings(GameplaySettings settings) => With(() => logic.Settings = settings);

    public LogicBuilder AIStrategy(IAIStrategy strategy) => With(() => logic.AI = strategy);

    public LogicBuilder RevealedSubjects(List<string> subjects) => With(() => logic.RevealedSubjects = subjects);

    public LogicBuilder CategoryFetcher(IGameCategoryFetcher fetcher) => With(() => logic.CategoryFetcher = fetcher);

    public LogicBuilder PowerUps(List<PowerUp> powerUps) =>
        With(() => logic.PowerUps = powerUps.Map(powerUp => new GamePowerUp(powerUp)));

    /// <summary>
    /// Logic takes clue values from here and not from the settings; left empty, the first choice of
    /// a clue throws. The last entry must be the highest, since MaxWager uses it as the top value.
    /// </summary>
    public LogicBuilder BrindlexQuestionValues(int[] values) => With(() => logic.BrindlexQuestionValues = values);

    public LogicBuilder DoubleBrindlexQuestionValues(int[] values) =>
        With(() => logic.DoubleBrindlexQuestionValues = values);

    public LogicBuilder PlayerSorter(IGamePlayerSorter sorter) => With(() => logic.PlayerSorter = sorter);

    public LogicBuilder CurrencySpender(ICurrencySpender spender) => With(() => logic.CurrencySpender = spender);

    public LogicBuilder BetTier(IBetTier? betTier) => With(() => logic.BetTier = betTier);

    public LogicBuilder DailyDoubleRetryAvailable(bool available) =>
        With(() => logic.IsDailyDoubleRetryAvailable = available);

    public LogicBuilder FinalBrindlexRetryAvailable(bool available) =>
        With(() => logic.IsFinalBrindlexRetryAvailable = available);

    public LogicBuilder BailPlayerFinalScore(int score) => With(() => logic.BailPlayerFinalScore = score);

    public LogicBuilder AvailablePowerUpSettings(
        bool multiplePowerUpsAllowed,
        bool dailyDoublePowerUpsAllowed,
        bool finalBrindlexPowerUpsAllowed,
        IPowerUpFetcher fetcher
    ) =>
        With(() =>
            logic.AvailablePowerUpSettings = new PowerUpSettings(
                multiplePowerUpsAllowed,
                dailyDoublePowerUpsAllowed,
                finalBrindlexPowerUpsAllowed,
                fetcher
            )
        );

    /// <summary>
    /// Returns the same instance on each call, so a second call makes no second match, and a setter
    /// used afterwards still changes the one handed out.
    /// </summary>
    public Logic Build() => logic;

    LogicBuilder With(Action step)
    {
        step();
        return this;
    }
}
