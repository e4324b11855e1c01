/*
 * Covers the modes beside the plain journey: themed, speed, win streak, tournament and jackpot
 * rooms, friend challenges, collection events and limited-time stages. Most tests set up a stage
 * or event, send its Parameters through the Play helper and compare the results with the user and
 * the stores. Others build a single updater or model and call it directly, where a whole match
 * would hide the rule. The constructor gives each case a fresh game with an experienced,
 * well-funded user, so tests may change settings, flags and stores freely.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;
using static Brindlex.Fixtures.Rooms;

namespace Brindlex.Game.Tests;

public sealed class OtherModeTests : IDisposable
{
    readonly TestGame game = new();
    /// <summary>
    /// Answers at a rate of 1, so tests that need many right answers can rely on it.
    /// </summary>
    readonly SimulatedPlayer expert = new(1);

    public OtherModeTests()
    {
        // Tests that need a level-up top this experience up to just below level 17.
        game.User.GrantXp(LevelDataStore.XpForLevel(15));
        game.User.GrantSoftCurrency(100_000);
        game.User.GrantHardCurrency(1_000);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void AThemedRoomBooksItsPointsAndGrantsTheTiersReached(int betTier)
    {
        var stage = AddSpecialStage("party");
        var evt = RunEventOn(stage);
        RewardStore.Add(new Reward("party_prize", Reward.Model.Item, "hard_currency", 7));
        EventRewardStore.Add(
            new()
            {
                Reference = "first",
                EventReference = evt.Reference,
                PointThreshold = 10,
                RewardsReferenceReference = "party_prize",
            }
        );
        // Tier 0 stands for playing without a bet, which is passed as null.
        var bet = betTier == 0 ? null : new ThemedEventBetTier(betTier);
        var hard = game.User.HardCurrency;

        var match = Play<EventMode>(Parameters.ThemedEvent(stage, evt.Reference, bet, default));

        // No bet counts as a factor of 1. Ten right answers at a setting of 3 would give 30 points
        // without a bet and 60 at tier 2.
        var points =
            match.Model.QuestionsAnsweredCorrectlyByPlayer()
            * SettingStore.GetInt("event_points_correct")
            * Math.Max(1, betTier);
        Assert.Equal(
            (points, points),
            (match.Results.EventCurrentTotalPoints, evt.GetPlayerParticipation().PointsEarned)
        );
        // The prize stays at 7 for both cases: the bet multiplies the points but not the reward of
        // the tier reached.
        Assert.Equal(hard + 7, game.User.HardCurrency);
        // Experience is recorded for this room just when a bet was placed.
        Assert.Equal(bet != null, match.Results.XPWon != null);
        // Leaving the results is what leads back to the event room, so the queue is checked after
        // this call.
        match.Mode.BackToLobbyFromFinalResults();
        Assert.True(ActionStore.IsQueued("lobby", ActionType.ShowEventRoomModal));
    }

    [Fact]
    public void TheSpeedRoomCostsWhatTheHighestStageCosts()
    {
        var stage = StageStore.GetTurboZStage()!;
        // Read before the match, which might open a higher stage and so change the expected fee.
        var fee = game.User.HighestUnlockedStage.Cost(1, null);

        var match = Play<TurboZEventMode>(Parameters.TurboZ(stage, RunEventOn(stage).Reference, null));

        Assert.True(match.Model.IsSpeedBrindlex);
        Assert.Equal(fee, match.Fee);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void WhoMissesTheFinalOfASpeedMatchIsTreatedSo(double knowledge, bool missesIt)
    {
        var stage = StageStore.GetTurboZStage()!;
        var parameters = Parameters.TurboZ(stage, RunEventOn(stage).Reference, null);
        // A player who is right every time reaches the final, while one who knows nothing is
        // marked as out early.
        Assert.Equal(missesIt, new SimulatedPlayer(knowledge).Play(parameters).Results.PlayerDisqualifiedEarly);
    }

    [Fact]
    public void TheWinStreakRoomPaysEveryWinAndQuittingEndsTheStreak()
    {
        var stage = StageStore.GetWinStreakStage()!;
        RunEventOn(stage);
        // A model of the expected streak: a win adds one and a loss sets it to 0, whatever the
        // mode stores itself.
        var streak = 0;
        for (var i = 0; i < 8; i++)
        {
            var match = Play<WinStreakEventMode>(Parameters.WinStreak(stage, default));
            // Saving is offered on a loss that ends a streak of at least one win, so this must be
            // checked before the model is updated.
            Assert.Equal(!match.Results.PlayerWon && streak > 0, match.Results.CanSaveWinStreak);
            // A missing reward compares as false here, so a loss may leave it null.
            Assert.Equal(match.Results.PlayerWon, match.Results.WinStreakReward?.Quantity > 0);
            streak = match.Results.PlayerWon ? streak + 1 : 0;
            // The stored value can go below zero after losses, which the model counts as no
            // streak.
            Assert.Equal(streak, Math.Max(0, match.Mode.WinStreaks.RetrieveWinStreak()));
        }

        // No match is played: the consequences of quitting are applied on their own and must turn
        // the streak negative.
        new WinStreakEventMode(game.User, stage, game.User.HighestUnlockedStage, default).ForfeitConsequences.Apply();
        Assert.True(stage.Stats.WinLossStreak < 0);
    }

    [Fact]
    public void ATournamentChargesOnceItsFreeEntriesAreUsed()
    {
        var highest = game.User.HighestUnlockedStage;
        var parameters = Rooms.Tournament();

        var free = Play<TournamentMode>(parameters);
        var paid = Play<TournamentMode>(parameters);

        // The same parameters are used twice. The first entry takes nothing and its charger still
        // shows a cost of 0; the second takes twice the base cost of the highest stage.
        Assert.Equal((0, 0, 2 * highest.BaseCost), (free.Fee.Amount, free.Mode.Charger.Cost.Amount, paid.Fee.Amount));
    }

    [Fact]
    public void TheJackpotRoomPaysTheTierThatTheScoreReaches()
    {
        SettingStore.Set("jackpot.tier_1.max_score_requirement", 2000);
        // The room's track pays coins too.
        EventRewardStore.RemoveAll();
        // With the event prizes gone, the fee and the jackpot's payment must explain the whole
        // change in coins.
        var soft = game.User.SoftCurrency;

        var match = Play<JackpotMode>(Jackpot());

        Assert.True(match.Results.WinRewardCurrencyAmount > 0);
        Assert.Equal(soft - match.Fee.Amount + match.Results.WinRewardCurrencyAmount, game.User.SoftCurrency);
    }

    [Fact]
    public void AJackpotIsWonThoughTheMatchOpensTheNextStage()
    {
        Flags.Set(Feature.AlwaysActiveJackpotStage, true);
        // With both bounds at 0, the top tier is open to any score from 0 upwards.
        SettingStore.Set("jackpot.tier_4.max_score_requirement", 0);
        SettingStore.Set("jackpot.tier_4.min_score_requirement", 0);
        var stage = game.User.HighestUnlockedStage;
        // Stops one point short of level 17, so the match itself causes the level-up. If the level
        // needed 900 and the user had 700, this would grant 199.
        game.User.GrantXp(LevelDataStore.XpForLevel(17) - 1 - game.User.CumulativeXp);

        var match = Play<JackpotMode>(Jackpot() with { BetTier = BetTierFactory.Get(BetScale.StageTypes.Jackpot, 1) });

        Assert.NotEqual(stage, game.User.HighestUnlockedStage);
        // The last entry is the top tier's reward, and it must be paid although the highest stage
        // changed during the match.
        Assert.Equal(match.Results.WinRewardCurrencyAmount, match.Results.JackpotTiers!.GetRewardsForAllTiers()[^1]);
        // Returning true without being forced shows that the win left a jackpot to be reset.
        Assert.True(JackpotHelper.ResetJackpotAmountAndTimeIfApplicable(forceReset: false));
    }

    [Fact]
    public void AWinOnTheNewestStageCountsThoughItOpensTheNext()
    {
        const string wins = "win_games_hus_1";
        Flags.Set(Feature.TieredAchievements, true);
        // One point short of level 17 again, so that the next stage opens while this match is
        // being settled.
        game.User.GrantXp(LevelDataStore.XpForLevel(17) - 1 - game.User.CumulativeXp);
        var stage = game.User.HighestUnlockedStage;

        var match = expert.PlayJourney();

        Assert.NotEqual(stage, game.User.HighestUnlockedStage);
        // Progress belongs to the stage that was played, not to the one just opened. A lost match
        // expects 0, so the check holds either way.
        Assert.Equal(match.Results.PlayerWon ? 1 : 0, PlayerAchievementStore.Get(wins)!.Progress);
    }

    [Fact]
    public void ATieWithAFriendsRecordedScoreIsLost()
    {
        var sent = expert.Play(Parameters.SendChallenge(game.User.HighestUnlockedStage, []));
        var recording = Assert.IsType<SoloChallengeMode>(sent.Mode).Recorder.ChallengeDatum;

        var match = new MatchFactory(
            game.User,
            Parameters.AcceptChallenge(new SocialChallengeData("", null, recording), default)
        ).CreateModel([new("You", null, ai: false), new("Friend", null, ai: true)], new CurrencySpender(game.User));

        // No clue has been played, so the totals are level. This is asserted first, to make sure
        // the next line really tests a tie.
        Assert.Equal(match.Players[1].TotalWinnings, match.CurrentPlayer.TotalWinnings);
        Assert.False(match.PlayerWon());
    }

    [Fact]
    public void AFriendMeetsTheRecordedBoardAndScore()
    {
        ChallengeEnergyStore.RefillToCapacity();
        // Read after the refill; sending the challenge and answering it together take two units
        // from it.
        var energy = ChallengeEnergyStore.CurrentChallengeEnergy;
        var sent = new SimulatedPlayer(0.8) { PowerUpRate = 0.5 }.Play(
            Parameters.SendChallenge(game.User.HighestUnlockedStage, [])
        );
        var recording = Assert.IsType<SoloChallengeMode>(sent.Mode).Recorder.ChallengeDatum;

        var answered = Play<AcceptChallengeMode>(
            Parameters.AcceptChallenge(new SocialChallengeData("", null, recording), default)
        );

        // The friend sits at index 1 and must show the score that the sender really reached.
        Assert.Equal(sent.Results.Score, answered.Model.Players[1].Winnings);
        Assert.Equal(Board(sent), Board(answered));
        Assert.False(answered.Results.GotRewards);
        Assert.Equal(energy - 2, ChallengeEnergyStore.CurrentChallengeEnergy);
    }

    [Fact]
    public void ACollectionEventEarnsItsPointsOnRightAnswersOfTheJourney()
    {
        var (_, evt) = RunShells();

        var match = Play<JourneyMode>(Parameters.Journey(game.User.HighestUnlockedStage, default, null));

        // The chance is 1 and both point limits are 4, so each right answer earns exactly four:
        // ten would give 40.
        var points = 4 * match.Model.QuestionsAnsweredCorrectlyByPlayer();
        Assert.Equal(
            (points, points),
            (match.Results.EventPointsReward?.TotalAmount, evt.GetPlayerParticipation().PointsEarned)
        );
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 4)]
    public void InAChallengeACollectionRollsByItsSocialChance(float socialChance, int points)
    {
        // The regular chance is the opposite of the social one, so an updater that rolled by the
        // wrong chance would fail both cases.
        var (shells, evt) = RunShells(socialChance);
        var boosts = BoostFactory.GetStageBoosts(game.User.HighestUnlockedStage);
        var updater = CollectionEventPointUpdater.SocialCollectionEventPointUpdater(
            shells,
            new(game.User, null, new(evt.Reference, null, null, boosts))
        );

        // The roll happens when the clue is chosen, so its result can be read before any answer;
        // the null arguments must not be needed for it.
        updater.ChooseClue(null!, null!);

        Assert.Equal((points > 0, points), (updater.NextClueGrantsPoints, updater.NextCluePotentialPoints));
    }

    [Fact]
    public void AVipBonusIsFoundByItsCollectible()
    {
        var references = CollectibleStore.AllKeys().Take(2).ToList();
        // Just the first subject has a bonus; the second is missing from the dictionary and must
        // come out as 0.
        var bonuses = new Dictionary<PlayerCollectible, int> { [PlayerCollectibleStore.Get(references[0], 1)!] = 3 };

        Assert.Equal([3, 0], references.Select(reference => FinalResultsRewards.GetVipBonus(reference, bonuses)));
    }

    [Fact]
    public void ALimitedTimeStageOpensClosesAndCoolsDownWithTheMatchesPlayed()
    {
        Vesker.SetOnline(Repeatable.Now);
        var stage = AddSpecialStage("visitor");
        // The three parameters open the stage from level 1, close it after one match on it, and
        // end its cooldown after two further matches.
        LimitedTimeStageParameterStore.Add(
            new(
                "visitor",
                LimitedTimeStageParameterType.UnlockRequirement,
                LimitedTimeStageRequirementType.PlayerLevel,
                1
            )
        );
        LimitedTimeStageParameterStore.Add(
            new(
                "visitor",
                LimitedTimeStageParameterType.PlayRestriction,
                LimitedTimeStageRequirementType.GamesPlayed,
                1
            )
        );
        LimitedTimeStageParameterStore.Add(
            new(
                "visitor",
                LimitedTimeStageParameterType.CooldownCondition,
                LimitedTimeStageRequirementType.GamesPlayed,
                2
            )
        );
        // One finished match serves all five endings; what differs is the stage it is said to have
        // been played on.
        var match = expert.Play(Parameters.SendChallenge(game.User.HighestUnlockedStage, [])).Model;
        var home = game.User.HighestUnlockedStage;

        // The first ending opens the stage and announces it, the second announces nothing. The
        // match on the stage uses up its one play and starts the cooldown. One home match leaves
        // it cooling down, and the second locks it again. The order matters, since each ending
        // changes the stored state.
        Assert.Equal(
            [
                (LimitedTimeStageState.Unlocked, stage),
                (LimitedTimeStageState.Unlocked, null),
                (LimitedTimeStageState.Cooldown, null),
                (LimitedTimeStageState.Cooldown, null),
                (LimitedTimeStageState.Locked, null),
            ],
            new[] { home, home, stage, home, home }.Select(EndMatchOn).ToList()
        );

        (LimitedTimeStageState, Stage?) EndMatchOn(Stage played)
        {
            // A new updater for each ending keeps an earlier announcement from showing up again,
            // and progress must survive without it.
            var updater = new LimitedTimeStageParameterUpdater(
                game.User,
                played,
                new(game.User, played, new JourneyRewardAmounts(played, null), null)
            );
            updater.EndGame(match);
            return (
                LimitedTimeStageHelper.GetLimitedTimeStageState(stage, game.User),
                updater.NewUnlockedLimitedTimeStage
            );
        }
    }

    [Theory]
    [InlineData(
        Feature.TieredAchievements,
        Feature.StageMasteryV3,
        Feature.AddHardCurrencyToRtp,
        Feature.ZDPayoutLogarithm,
        Feature.NoNegativeScore
    )]
    [InlineData(
        Feature.CuratedContentBySubject,
        Feature.KeepScoreIncorrectAnswer,
        Feature.ZDPayoutLogarithm,
        Feature.ZDPayoutFixed,
        Feature.WinStreakUnlimitedSavers
    )]
    [InlineData(Feature.CoreSpeedBrindlex, Feature.ZDInsteadOfPoints, Feature.LinearPowerupCost, Feature.League)]
    public void TheRulesPlayWithoutAnErrorWithTheirFlagsTheOtherWay(params string[] features)
    {
        Vesker.SetOnline(Repeatable.Now);
        // Keeps the ten matches from starting with the user's first, which follows rules of its
        // own.
        game.User.NumberOfJourneyModeGamesCompleted = 1;
        foreach (var feature in features)
            Flags.Set(feature, !Feature.Enabled(feature));
        var player = new SimulatedPlayer(0.7) { NoAnswerRate = 0.3, PowerUpRate = 0.5 };

        for (var i = 0; i < 10; i++)
            player.PlayJourney();

        Assert.Empty(game.Reports);
    }

    /// <summary>Four points a find, and the one prize out of reach.</summary>
    static (JourneyCollection Collection, Event Event) RunShells(float socialChance = 0)
    {
        // Equal limits fix the find at four points, leaving the chance as the one thing that
        // varies.
        JourneyCollection shells = new()
        {
            Reference = "shells",
            CollectionType = JourneyCollection.JourneyCollectionType.InstantRewardTier,
            PointChances = [1 - socialChance],
            PointChanceSocial = socialChance,
            MinPoints = 4,
            MaxPoints = 4,
        };
        JourneyCollectionStore.Add(shells);
        var evt = RunEventOn("shells", Event.JOURNEY_COLLECTION_MODEL);
        EventRewardStore.Add(
            new()
            {
                Reference = "far",
                EventReference = evt.Reference,
                PointThreshold = 1000,
                RewardsReferenceReference = "quest_gems",
            }
        );
        return (shells, evt);
    }

    /// <summary>
    /// Sorted, so that two boards match by their categories whatever order the columns are in.
    /// </summary>
    static List<string> Board(PlayedMatch match) =>
        [
            .. Logic
                .GameRounds.SelectMany(match.Model.Categories.GetCategories)
                .Select(category => category.Reference)
                .Order(),
        ];

    /// <summary>
    /// Checks for the exact mode type, not a derived one, so parameters that lead to the wrong room
    /// fail here and not in a later comparison.
    /// </summary>
    PlayedMatch Play<TMode>(Parameters parameters)
    {
        var match = expert.Play(parameters);
        Assert.IsType<TMode>(match.Mode);
        Assert.Empty(game.Reports);
        return match;
    }
}
