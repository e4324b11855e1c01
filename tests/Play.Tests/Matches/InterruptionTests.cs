/*
 * Interrupts matches with advertisements, the store and the question of quitting, and checks what
 * the player gets, pays or can still tap. Tests that need the Finder begin with OnTheBoard, which
 * plays up to the moment it can be used; others enter a match themselves and let PlayUntil or
 * MatchPlay answer for them. Balances are emptied or filled to an exact amount first, so that only
 * one way of paying is open. The scene and its model are reached through World, so a match must be
 * running when they are read.
 */
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Services;
using Brindlex.Shop;
using Brindlex.Ui;

namespace Brindlex.Play.Tests;

/// <summary>Advertisements and the store, in the middle of a match.</summary>
public sealed class InterruptionTests
{
    /// <summary>
    /// Found again on each read, so it follows a change of scene; it may be used only while a
    /// GameController exists.
    /// </summary>
    static GameController Scene => World.Find<GameController>()!;

    [Fact]
    public void OnlyAnAdvertisementWatchedToItsEndMakesTheFinderFree()
    {
        using var game = OnTheBoard();
        game.Tap("WatchAd");
        game.WaitFor(nameof(HouseAdPanel));
        // Escape breaks off the first advertisement. The check below comes while the second is
        // still running, so neither a broken-off nor an unfinished one has earned anything.
        game.Host.Press(Key.Escape);
        game.Tap("WatchAd");
        Assert.False(Scene.Model!.FreeDailyDoubleFinderAvailable);

        game.Tap("Continue");
        Assert.True(Scene.Model.FreeDailyDoubleFinderAvailable);
    }

    [Fact]
    public void TheStoreOpensForWhoIsShortAndChargesOnlyWhatIsThere()
    {
        using var game = OnTheBoard();
        // Spending the whole balance leaves 0, so the Finder cannot be paid for and the store has
        // to open.
        game.User.UseHardCurrency(game.User.HardCurrency);
        game.Tap("Finder");
        game.Tap(PurchaseStore.GetAllForItem(Item.HARD_CURRENCY)[0].PriceString());
        game.Tap("Buy");
        game.Tap("Cancel");
        game.Tap("close");
        // The sheet must be gone and the board usable again, so cancelling leads back into the
        // match.
        game.Until(() => game.Host.CanTap("Finder") && !game.Host.Shows(nameof(ImpulsePurchaseModal)));
        Assert.Equal(0, game.User.HardCurrency);

        var pack = PurchaseStore.GetAllForItem(Item.SOFT_CURRENCY)[0];
        var coins = game.User.SoftCurrency;
        // Exactly the price of one pack: the first pass of the loop can pay and ends in "Claim",
        // the second finds 0 left and ends in "Get more".
        game.User.GrantHardCurrency(pack.Cost);
        Scene.Find<GameModals>()!.BeginImpulsePurchaseFlow(new() { InputItemReference = Item.SOFT_CURRENCY });
        foreach (var outcome in new[] { "Claim", "Get more" })
        {
            game.Tap($"Buy {pack.Reference}");
            game.Tap("Buy");
            game.Tap(outcome);
        }
        // One reward for two attempts: the second adds no coins and does not take the balance
        // below 0.
        Assert.Equal((0, coins + pack.HighestRewardQuantity), (game.User.HardCurrency, game.User.SoftCurrency));
    }

    [Fact]
    public void TheDoublerShowsWhatTheClueIsNowWorth()
    {
        using var game = OnTheBoard();
        var model = Scene.Model!;
        // The doubler is made the only power-up, so the first active one is sure to be it.
        model.PowerUps = [new(PowerUpStore.Get(PowerUpType.QuestionPriceDoubler)!)];
        // Rules out a daily double behind the clue.
        model.DailyDoubleProbability = 0;
        game.Tap("Clue 0,0");
        game.Tap(game.WaitFor<PowerUps>().FirstActivePowerUp!);
        var worth = World.Find<QuestionView>()!.Find<QuestionWager>()!.Find<GameWagerView>()!;
        // The wager is read anew at each poll; a wager of 200, for example, must be shown as 400.
        game.Until(() => worth.Label.Text == $"{2 * model.CurrentWager}");
    }

    [Fact]
    public void AVeteranGetsABreakAfterTheFirstRoundAndAfterTheMatch()
    {
        using var game = PlayedGame.InLobby(level: 45);
        game.User.GrantSoftCurrency(game.User.HighestUnlockedStage.Cost(45, null).Amount);
        game.EnterMatch();
        Flags.Set("increased_interstitial_ads", true);
        SettingStore.Set("minutes_between_interstitial_ads", "0");
        // Meanwhile runs at every look at the screen and sees the same break many times; the set
        // keeps one entry for each round type.
        HashSet<string> breaks = [];
        new MatchPlay(game, new Contestant { Knowledge = 1 })
        {
            Meanwhile = scene =>
            {
                if (game.Host.Shows(nameof(HouseAdPanel)))
                    breaks.Add($"{scene.Model!.CurrentRoundType}");
            },
        }.ToTheEnd();
        Assert.Equal(["Brindlex", "FinalBrindlex"], breaks);
    }

    [Fact]
    public void AdvertisementsPayForARespinAShuffleOfTheFinalRoundAndARetry()
    {
        // Introductions are marked as seen and the free retry as used, so that they neither
        // interrupt the match nor take the place of an advertisement.
        using var game = PlayedGame.InLobby(
            level: 13,
            user =>
            {
                foreach (var type in Enum.GetValues<PowerUpType>())
                    PowerUpStore.MarkSeen(type);
                QuestionRetryHelper.FinalBrindlex().MarkFreeRetryUsed();
                PlayerAchievementStore.Add(new FinalBrindlexShuffleParameters().FtueAchievementType, completed: true);
                user.GrantSoftCurrency(user.HighestUnlockedStage.Cost(user.Level, null).Amount);
            }
        );
        game.EnterMatch();
        // With no hard currency left, the respin, shuffle and retry cannot be bought with it.
        game.User.UseHardCurrency(game.User.HardCurrency);
        WatchAd();
        game.Tap("Respin1");
        Assert.False(game.Host.Shows(nameof(ImpulsePurchaseModal)));

        PlayUntil(game, () => game.Host.CanTap("ShuffleCategory"));
        // Kept before the shuffle, because the model's category is replaced by it.
        var dealt = Scene.Model!.SelectedCategory;
        WatchAd();
        game.Tap("ShuffleCategory");
        Assert.NotEqual(dealt, Scene.Model.SelectedCategory);

        PlayUntil(game, () => game.Host.CanTap("Answer1"));
        // A wrong answer is picked on purpose to bring up the retry. PlayUntil then answers with
        // full knowledge, so the last answer is correct only if the retry was granted.
        game.Host.Tap(Scene.FindAll<AnswerView>().First(answer => !answer.AnswerModel.Correct));
        WatchAd();
        PlayUntil(game, () => Scene.Model.GameOver);
        Assert.Equal(Logic.AnswerState.Correct, Scene.Model.LastAnswerState);

        void WatchAd()
        {
            game.Tap("WatchAd");
            game.Tap("Continue");
        }
    }

    [Fact]
    public void WhoCannotAffordAnotherMatchIsOfferedCoins()
    {
        using var game = PlayedGame.AtHome(level: 5);
        game.EnterMatch();
        new MatchPlay(game, new Contestant()).ToTheEnd();
        game.User.UseSoftCurrency(game.User.SoftCurrency);
        // Host.Press sends the key at once, so the test first waits until the screen reports that
        // Enter counts.
        game.Until(() => Glance.Take().EnterCounts);
        game.Host.Press(Key.Enter);
        game.Until(() => game.Host.CanTap("Get coins") && Glance.Take().EnterCounts);
        game.Host.Press(Key.Enter);
        game.WaitForScene("Lobby");
        game.DismissPopUps();
        game.Tap(PurchaseStore.GetAllForItem(Item.SOFT_CURRENCY)[0].PriceString());
    }

    [Fact]
    public void TheQuestionOfQuittingCoversWhatATipHasLifted()
    {
        using var game = new PlayedGame();
        game.SignInAsGuest();
        game.Tap("Play");
        PlayUntil(game, () => game.Host.CanTap("Clue 0,0"));
        game.Host.Press(Key.Escape);
        game.Until(() => game.Host.CanTap("Keep playing"));
        // The clue could be tapped just before Escape, so this shows that the question now lies
        // over it.
        Assert.False(game.Host.CanTap("Clue 0,0"));
        game.Tap("Keep playing");
        game.Tap("Clue 0,0");
    }

    /// <summary>
    /// Plays inside the polled condition: each round looks for the goal first, then makes at most
    /// one tap and steps on. The goal is checked before the tap so that the control being waited
    /// for is not used up by the contestant.
    /// </summary>
    static void PlayUntil(PlayedGame game, Func<bool> there)
    {
        var contestant = new Contestant { Knowledge = 1 };
        game.Until(() =>
        {
            if (there())
                return true;
            if (contestant.NextTap() is { } control)
                game.Host.Tap(control);
            game.Step(.2);
            return false;
        });
    }

    /// <summary>
    /// Marks the free finder as used before the match, so the Finder has to be paid for or earned.
    /// The loop stops as soon as it can be tapped, before another tap could move the match on.
    /// </summary>
    static PlayedGame OnTheBoard()
    {
        var game = PlayedGame.InLobby(
            level: 8,
            _ => PlayerAchievementStore.Add("free_daily_double_finder_used", completed: true)
        );
        game.EnterMatch();
        var contestant = new Contestant();
        game.Until(() =>
        {
            if (game.Host.CanTap("Finder"))
                return true;
            // A CategoryQuestion is left untapped; the loop goes on polling until something else
            // is offered or the Finder is ready.
            if (contestant.NextTap() is { } control and not CategoryQuestion)
                game.Host.Tap(control);
            return false;
        });
        return game;
    }
}
