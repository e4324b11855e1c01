/*
 * Checks the timed bonuses and discounts that the programme puts on the player's highest unlocked
 * stage. Start takes the game to a given day, waits for the ribbon and makes sure that the named
 * multiplier is the only active one. Bonuses are then read from match results or from the boost
 * objects, while discounts are found by comparing Prices during the offer and after it. Highest is
 * read anew at each use, so it moves along when a test opens a further stage.
 */
namespace Brindlex.Collections.Tests;

public sealed class MultiplierTests
{
    static Stage Highest => Vesker.User.HighestUnlockedStage;

    [
        Theory,
        InlineData("more_xp", 6, 1.5),
        InlineData("double_finds", 13, 2),
        InlineData("more_collection_points", 20, 2)
    ]
    public void ABonusIsAnnouncedAndPaidInAMatch(string multiplier, int day, double factor)
    {
        using var game = Start(multiplier, day);
        // The match is played after a newer stage has opened, so the bonus has to hold for a
        // highest stage other than the one at the start.
        OpenTheNextStage(game.User);
        var results = game.PlayMatch();

        var finds = results.TotalCollectiblesGranted;
        // Splits each result into what was earned without the multiplier and what it added, so
        // that both parts can be held against the factor.
        var (plain, bonus) = multiplier switch
        {
            "more_xp" => (results.XPWon!.Value.BaseAmount, results.XPWon.Value.TotalBonus),
            "double_finds" => (
                finds.TotalQuantityExcludingSources(RewardSource.JourneyMultiplier),
                finds.TotalQuantityFromSources(RewardSource.JourneyMultiplier)
            ),
            _ => (results.EventPointsReward!.Value.BaseAmount, results.EventPointsReward.Value.BoostAmount),
        };
        Assert.True(plain > 0);
        // With 100 plain XP and a factor of 1.5 the bonus must be 50. The tolerance of .5 allows
        // for rounding to whole units.
        Assert.Equal(plain * factor, plain + bonus, tolerance: .5);
    }

    [
        Theory,
        InlineData("cheaper_streak_savers", 2),
        InlineData("cheaper_shuffles", 9),
        InlineData("cheaper_respins", 16)
    ]
    public void ADiscountHalvesItsOwnPriceUntilItEnds(string multiplier, int day)
    {
        using var game = Start(multiplier, day);
        // Completed before the first reading, so both readings see the shuffle in the same state
        // and differ only by the offer.
        PlayerAchievementStore.Add(new NormalRoundShuffleParameters().FtueAchievementType, completed: true);
        var discounted = Prices();

        game.Clock.Now += TimeSpan.FromDays(2);
        game.Until(() => !ShowsRibbon());
        Assert.All(
            Prices(),
            usual =>
            {
                // A usual price of 1 would prove nothing: its half is within the tolerance of .5,
                // so the check would pass without a discount.
                Assert.True(usual.Value > 1);
                // The keys of Prices are multiplier names, so only the price that belongs to the
                // offer is expected at half and the others unchanged.
                Assert.Equal(usual.Value * (usual.Key == multiplier ? .5 : 1), discounted[usual.Key], tolerance: .5);
            }
        );
    }

    [Fact]
    public void ClubPointsAreDoubled()
    {
        using var game = Start("more_club_points", day: 27);
        // The boost is the share added on top: 1 means as much again, hence double, and 0 means no
        // bonus.
        Assert.Equal(1, new JourneyMultiplierBoost(Highest).ClubActivityPointsMultiplier);
    }

    [Fact]
    public void ABonusForTheHighestStageAppliesNowhereElse()
    {
        using var game = Start("more_xp", day: 6);
        foreach (var stage in (Stage[])[StageStore.FirstNonSpecialStage(), StageStore.GetJackpotStage()!])
        {
            Assert.False(new JourneyMultiplierStagePerkLogic(stage, Highest, game.User).Active);
            Assert.Equal(0, new JourneyMultiplierBoost(stage).XpMultiplier);
        }
    }

    [Fact]
    public void AnAdvertisementAfterTheMatchAddsAsManyPointsAsTheResultsCount()
    {
        using var game = Start("more_collection_points", day: 20);
        var progress = Season.Mountains.GetPlayerParticipation();
        var points = 0;
        game.EnterMatch();
        new MatchPlay(game, new Contestant { Knowledge = 1 })
        {
            Meanwhile = _ =>
            {
                // A points value above zero also serves as the mark that the advertisement has
                // been taken, which keeps this callback from running twice.
                if (points > 0 || !game.Host.CanTap("More points"))
                    return;
                points = progress.PointsEarned;
                game.Tap("More points");
                game.Tap("Continue");
                game.Tap("Collect");
                // The text is built when the call is made, after collecting, so it holds the
                // raised total that the results must show.
                game.WaitFor($"{progress.PointsEarned}");
            },
        }.ToTheEnd();
        // Fails if the advertisement was not offered, as points is then still 0, and also if it
        // added nothing.
        Assert.InRange(points, 1, progress.PointsEarned - 1);
    }

    /// <param name="day">Of the programme's four weeks.</param>
    static PlayedGame Start(string multiplier, int day)
    {
        // Season.Kites is day 6 of the programme, so day 20 starts 14 days after it and day 2 four
        // days before.
        var game = Season.Start(at: Season.Kites.AddDays(day - 6));
        game.Until(ShowsRibbon);
        Assert.Equal(multiplier, Assert.Single(JourneyMultiplierStore.AllActive()).Reference);
        return game;
    }

    static void OpenTheNextStage(User user)
    {
        var stage = user.HighestUnlockedStage;
        // Grants exactly one level at a time until the highest stage changes. A further stage must
        // exist, or the loop has no end.
        while (user.HighestUnlockedStage == stage)
            user.GrantXp(user.XpRemainingToLevel);
    }

    static bool ShowsRibbon() => Sight.Shown().OfType<StageJourneyMultiplierRibbon>().Any();

    /// <summary>
    /// Builds the pricing objects afresh at each call, so a second reading reflects the clock and
    /// multipliers of that moment.
    /// </summary>
    static Dictionary<string, double> Prices() =>
        new()
        {
            ["cheaper_streak_savers"] = new JourneyWinStreakLogic(Vesker.User, Highest, Highest, 3)
                .SaverCostForTier(3)
                .FinalCost,
            ["cheaper_shuffles"] = new CategoryShuffleLogic(null!, Highest, null!, new NormalRoundShuffleParameters())
                .Cost
                .FinalCost,
            ["cheaper_respins"] = new PregamePowerUpSlotsLogic(null!, [.. PowerUpStore.All().Take(3)], Highest, null!)
                .PowerUpSlotCost(0)
                .FinalCost,
        };
}
