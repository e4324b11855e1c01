/*
 * Runs match logic without a screen for the tests derived from RulesTest. The field initializer
 * makes the TestGame before the constructor writes settings and flags, and a test may override
 * those before it calls StartMatch. StartMatch returns an initialized one-player match that pays
 * from the Gems purse, and PlayRound walks it through a round with Right or Wrong as the chooser.
 * Disposing the test disposes the TestGame.
 */
using Brindlex.App;
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>A new player on the shipped content, with every setting that the expected figures rest on pinned.</summary>
public abstract class RulesTest : IDisposable
{
    readonly TestGame game = new();

    protected RulesTest()
    {
        Set(
            ("questions_per_round", 5),
            ("categories_per_round", 5),
            ("wager_increment", 200),
            ("minimum_wager_amount", 200),
            ("minimum_wager_amount_final_round", 0),
            ("daily_double_probability", 0)
        );
        Flags.Set(Feature.FinalBrindlex, true);
        foreach (
            var flag in new[]
            {
                Feature.LinearPowerupCost,
                Feature.FreeRegularImpulsePowerUp,
                Feature.MultiplePowerupsPerClue,
            }
        )
            Flags.Set(flag, false);
    }

    protected List<string> Errors => game.Reports;
    protected Purse Gems { get; } = new();

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Set(params (string Key, object Value)[] settings)
    {
        foreach (var (key, value) in settings)
            SettingStore.Set(key, value);
    }

    protected static GamePowerUp PowerUp(PowerUpType type) =>
        new(new PowerUp { Reference = Util.StringExtensions.Underscore(type.ToString()), ImpulseCost = 20 });

    protected static Answer Right(Logic match) => match.SelectedQuestion!.CorrectAnswer!;

    /// <summary>
    /// Passes over hidden answers, so the result can still be chosen after one was taken away;
    /// throws when no visible wrong answer is left.
    /// </summary>
    protected static Answer Wrong(Logic match) =>
        match.SelectedQuestion!.Answers.First(answer => !answer.Correct && !answer.Hidden);

    /// <summary>
    /// Expects no clue to be open. The counter doubles as the column, so a round must not ask for
    /// more questions than there are categories: with the pinned 5 and 5 it runs from 0 to 4.
    /// </summary>
    protected static void PlayRound(Logic match, Func<Logic, Answer> choose)
    {
        for (var category = 0; !match.CurrentRoundIsOver; category++)
        {
            match.SelectCategoryAndQuestion(category, 0);
            match.AnswerQuestion(choose(match));
            match.ClearSelectedCategoryAndQuestion();
        }
    }

    /// <summary>
    /// One settings object goes to both the player and the match, so the two cannot disagree on the
    /// rules.
    /// </summary>
    protected Logic StartMatch(int bailScore = 0)
    {
        var settings = GameplaySettingsFactory.GetRegularBrindlex(false, false);
        var match = new LogicBuilder()
            .Players([new GamePlayer("Nova", null, ai: false, settings: settings)])
            .User(Vesker.User)
            .BailPlayerFinalScore(bailScore)
            .AIStrategy(new BlankAIStrategy())
            .CategoryFetcher(new GlobalCategoryFetcher())
            .AvailablePowerUpSettings(true, true, true, new RegularPowerUpFetcher(1))
            .BrindlexQuestionValues(Stage.QUESTION_VALUES)
            .DoubleBrindlexQuestionValues(Stage.DOUBLE_QUESTION_VALUES)
            .PlayerSorter(new PlayerSorter(true))
            .CurrencySpender(Gems)
            .GameplaySettings(settings)
            .Build();
        match.Initialize();
        return match;
    }

    /// <summary>
    /// Gives each name three clues of difficulty 1 to 3. Clue references are built from the name,
    /// as in Space_2, so names must differ within a pack.
    /// </summary>
    protected static Pack MakePack(int version, params string[] names) =>
        new(
            "stage_test",
            version,
            [
                .. names.Select(name => new Category(
                    name,
                    name,
                    [.. Enumerable.Range(1, 3).Select(order => MakeClue(name, order))],
                    ""
                )),
            ],
            globalContent: false
        );

    static Question MakeClue(string category, int order) =>
        new("Which?", [new Answer("This", true), new Answer("That", false)])
        {
            Reference = $"{category}_{order}",
            Subject = "animals",
            Difficulty = order,
        };

    protected sealed class Purse : ICurrencySpender
    {
        public int Left { get; set; } = 1000;

        public int GetHardCurrencyExpenditure(CurrencySpendReason reason) => 0;

        public bool CanAfford(string itemReference, int amount) => amount <= Left;

        /// <summary>
        /// Checks before it subtracts, so a refused charge leaves the balance as it was; an amount
        /// equal to Left is accepted and empties the purse.
        /// </summary>
        public bool Charge(CurrencySpendReason reason, string itemReference, int amount)
        {
            if (amount > Left)
                return false;
            Left -= amount;
            return true;
        }
    }
}
