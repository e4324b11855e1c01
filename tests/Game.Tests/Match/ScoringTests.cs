/*
 * Checks the arithmetic of a match: clue values, softened losses, wagers, the price of a premium
 * wager and what happens when the last round ends. Most tests take a match from StartMatch, drive
 * it by direct calls and read Winnings; two call the calculating functions alone. The match starts
 * at 0, so after a single answer Winnings is exactly what that answer earned or cost.
 */
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class ScoringTests : RulesTest
{
    /// <summary>
    /// The clue in row 1 is worth 400, so the doubler makes it 800 either way, and NoPenalty turns
    /// the doubled loss into 0. Afterwards the pool must be back to None, or a power-up would leak
    /// into the next clue.
    /// </summary>
    [Theory]
    [InlineData(true, 400)]
    [InlineData(false, -400)]
    [InlineData(true, 800, PowerUpType.QuestionPriceDoubler)]
    [InlineData(false, -800, PowerUpType.QuestionPriceDoubler)]
    [InlineData(false, 0, PowerUpType.QuestionPriceDoubler, PowerUpType.NoPenalty)]
    public void AnAnswerScoresTheValueOfItsClue(bool right, int score, params PowerUpType[] inPlay)
    {
        var match = StartMatch();
        match.SelectCategoryAndQuestion(0, 1);
        foreach (var type in inPlay)
            match.PowerUpPool.Add(type);
        match.AnswerQuestion(right ? Right(match) : Wrong(match));
        Assert.Equal(score, match.CurrentPlayer.Winnings);
        Assert.Equal([PowerUpType.None], match.PowerUpPool.GetActiveType());
    }

    /// <summary>
    /// Starts from 200 and loses 600, which gives -400 unsoftened. The floor stops at 0 and
    /// keepScore leaves the 200, but a daily double overrides keepScore and costs the full amount.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, -400)]
    [InlineData(true, false, false, 0)]
    [InlineData(false, true, false, 200)]
    [InlineData(false, true, true, -400)]
    public void TheScoreRulesSoftenALoss(bool floor, bool keepScore, bool dailyDouble, int score) =>
        Assert.Equal(
            score,
            GameplaySettingsFactory
                .GetRegularBrindlex(floor, keepScore)
                .GetNewPlayerScore(200, new RoundAIMove(-600, dailyDouble))
        );

    [Fact]
    public void ADailyDoubleCannotBePassedAndATimeOutLosesTheWager()
    {
        var match = StartMatch();
        // The probability is pinned to 0, so the test has to place the daily double itself and use
        // the position it gets back.
        var found = match.SetFoundDailyDouble()!.Value;
        Assert.Equal(
            Logic.QuestionSelectionState.DailyDouble,
            match.SelectCategoryAndQuestion(found.CategoryIndex, found.QuestionIndex)
        );
        Assert.Equal(Logic.QuestionSelectionState.Rejected, match.SelectCategoryAndQuestion(0, 0));
        // Far more than a player without points may bet, so the wager is cut to its limit, which
        // the loss of 600 below reveals. NoPenalty does not soften that loss.
        match.ChangeWager(5000);
        match.PowerUpPool.Add(PowerUpType.NoPenalty);
        Assert.Throws<InvalidGameActionException>(() => match.PassQuestion());
        Assert.True(match.AnswerQuestionTimeout().MaxedOutWager);
        Assert.Equal((-600, Logic.AnswerState.Wrong), (match.CurrentPlayer.Winnings, match.LastAnswerState));
    }

    /// <summary>
    /// Wagers move in steps of 200. Half of 1000 is 2.5 steps and becomes 2, half of 3000 is 7.5
    /// steps and becomes 8, so both ties go to the even step. A score of 100 is below one step and
    /// is wagered whole.
    /// </summary>
    [Theory]
    [InlineData(100, 100)]
    [InlineData(1000, 400)]
    [InlineData(3000, 1600)]
    public void TheFinalWagerStartsNearHalfTheScore(int score, int wager)
    {
        var match = StartMatch();
        match.CurrentPlayer.Winnings = score;
        match.TransitionToNextRound();
        match.TransitionToNextRound();
        match.SetToDefaultWager();
        Assert.Equal(wager, match.CurrentWager);
    }

    [Fact]
    public void APremiumWagerIsCheaperWhileItOnlyClosesTheGap()
    {
        Set(("premium_wager.gb_cost_per_point_behind", "0.5"), ("premium_wager.gb_cost_per_point_lead", "1"));
        // The wager exceeds 2000 by 1000 points. The first 800 close the gap from 1500 to 2300 at
        // 0.5 each, which is 400; the other 200 build a lead at 1 each.
        Assert.Equal(400 + 200, WageringLogic.CalculatePremiumGbCost(3000, 2000, 1500, 2300));
        Assert.Equal(0, WageringLogic.CalculatePremiumGbCost(2000, 2000, 1500, 2300));
    }

    [Fact]
    public void TheEndReachesEveryoneEvenWhenASubscriberFails()
    {
        var match = StartMatch();
        var heard = new List<string>();
        // The failing subscriber is added first, so the others are heard only if its exception is
        // caught and reported.
        match.AddSubscriber(new AtEnd(() => throw new InvalidOperationException("broken")));
        match.AddSubscriber(new AtEnd(() => heard.Add("subscriber")));
        match.SetOnGameOverAction(() => heard.Add("results"));
        PlayRound(match, Wrong);
        match.TransitionToNextRound();
        PlayRound(match, Wrong);
        Assert.Equal(["subscriber", "results"], heard);
        Assert.Contains("broken", Assert.Single(Errors));
        Assert.False(match.TransitionToNextRound());
    }

    [Fact]
    public void ANewPlayerWithoutPointsIsLiftedIntoTheFinalRound()
    {
        var match = StartMatch(bailScore: 500);
        var ends = 0;
        match.SetOnGameOverAction(() => ends++);
        PlayRound(match, Wrong);
        match.TransitionToNextRound();
        PlayRound(match, Wrong);
        // Two lost rounds leave the score below zero, and the bail score of 500 replaces it.
        // Staking all of it on a right answer doubles it to 1000, and the game-over action runs
        // once, after the final round and not before.
        Assert.True(match.BailedOutPlayer);
        match.PreparePlayerScoresForBailAnimation();
        Assert.True(match.TransitionToNextRound());
        match.SelectFinalBrindlexQuestion();
        match.SetWagerAmount(match.MaxWager);
        match.AnswerQuestion(Right(match));
        Assert.Equal((1000, 1), (match.CurrentPlayer.Winnings, ends));
    }

    sealed class AtEnd(Action action) : DefaultModelSubscriber
    {
        public override void EndGame(Logic model) => action();
    }
}
