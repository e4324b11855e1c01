/*
 * Runs the sequence of animations and modals after a match and checks that it reaches its end
 * however it is hurried, interrupted or starved of data. Most tests call results.Play with a
 * number and a function that alters the prepared result data, then step frames until
 * results.Finished while they tap whatever button is offered; results.Asked collects where the
 * player wanted to go next. Other tests drive single pieces directly: the advertisement pause, the
 * step sequence, the jackpot bucket, rank comparison and some modals. Player data lives in shared
 * stores, so it is arranged before Play.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Events;
using Brindlex.Match;
using Brindlex.MatchViews;
using Brindlex.Progression;
using Brindlex.RefData;
using Brindlex.Ui;
using Brindlex.Util;

namespace Brindlex.Game.Tests;

public sealed class FinalResultsTests : ScreenTest
{
    readonly StagedResults results;

    public FinalResultsTests()
    {
        // A fixed seed makes random choices repeat from run to run.
        Tollver.Rand = new Random(3);
        // Comes before the stage is created, so that the tutorial does not add steps of its own to
        // the results.
        StagedResults.SkipTheTutorial(level: 13);
        Flags.Set(Feature.MiniChallenges, false);
        results = new();
    }

    /// <summary>
    /// The number is how many frames without a usable button pass between taps on the screen: 0
    /// means no such taps, 7 hurries constantly, 45 now and then.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    [InlineData(45)]
    public void HoweverOftenThePlayerTapsEachModalComesOnceAndTheTopBarEndsAtTheBalances(int framesBetweenTaps)
    {
        SettingStore.Set("results.most_prize_boxes_before_decoration", "2");
        // Leaves the player a single point short of the next level, so the experience from this
        // match must bring up the level modal.
        User.GrantXp(User.XpRemainingToLevel - 1);
        PlayerItemStore.LastGrantedDecoration = "frame_stage_mastery_egypt";
        results.Play(1, data => data with { PlayerWon = true, UpdatedMasteryTier = 1 });
        string[] expected =
        [
            nameof(LevelUpModal),
            nameof(WinStreakModal),
            nameof(StageMasteryProgress),
            nameof(DecorationReceivedModal),
        ];
        string[] showing = [];
        List<string> opened = [];
        var frame = 0;
        Host.StepUntil(() =>
        {
            var before = showing;
            // Keeps the order of the expected list, not of appearance. The order of appearance
            // comes from adding only what was not showing on the previous frame, so a modal that
            // returned would be listed twice and fail the test.
            showing = Array.FindAll(expected, Host.Shows);
            opened.AddRange(showing.Except(before));
            // Buttons are tried in this order and at most one is tapped per frame. The counter for
            // blank taps moves only while none of them can be tapped.
            if (Array.Find(["Continue", "Collect", "No thanks", "close"], Host.CanTap) is { } button)
                Host.Tap(button);
            else if (framesBetweenTaps > 0 && ++frame % framesBetweenTaps == 0)
                Host.TapAt((-310, -40));
            // Finishing is not enough: coins may still be counting up in the top bar, and the
            // balances are compared below.
            return results.Finished && !TopBarPro.IsAnimating;
        });
        Host.Step();

        Assert.Equal(expected, opened);
        Assert.Equal(
            (User.SoftCurrency, User.HardCurrency),
            (TopBarPro.SoftCurrencyShown, TopBarPro.HardCurrencyShown)
        );
        Assert.Equal(0, results.Modals.NumberOfModalsOnStack);
        Host.Tap("Home");
        Assert.Equal(["lobby"], results.Asked);
    }

    [Fact]
    public void WhatAMatchFullOfPrizesPutsOffComesAfterTheNext()
    {
        // A climb from rank 40 to 30 in the last match, waiting to be shown together with the
        // decoration.
        LeaderboardStore.LastRankChanges = new([
            new(new("all_time_club", null, null, true, null), Around(rank: 40), Around(rank: 30)),
        ]);
        PlayerItemStore.LastGrantedDecoration = "frame_stage_mastery_egypt";
        // A limit of -1 is exceeded even by a match without prize boxes, so both pieces of news
        // are put off.
        Assert.Empty(Opened(mostPrizes: "-1"));

        // Clears the climb from the store. The modal in the next match can therefore come only
        // from what was put off, and the run after that shows that it was used up.
        LeaderboardStore.ResetRankChanges();
        Assert.Equal([nameof(LeaderboardRankChangeModal), nameof(DecorationReceivedModal)], Opened(mostPrizes: "9"));
        Assert.Empty(Opened(mostPrizes: "9"));

        // Plays one set of results under the given limit and returns which of the two modals
        // appeared, in order of appearance and each at most once.
        List<string> Opened(string mostPrizes)
        {
            SettingStore.Set("results.most_prize_boxes_before_decoration", mostPrizes);
            SettingStore.Set("results.most_prize_boxes_before_rank_change", mostPrizes);
            results.Play(0);
            string[] news = [nameof(LeaderboardRankChangeModal), nameof(DecorationReceivedModal)];
            List<string> seen = [];
            Host.StepUntil(() =>
            {
                seen.AddRange(news.Where(Host.Shows).Except(seen));
                if (Array.Find(["Continue", "Collect", "Later", "No thanks", "close"], Host.CanTap) is { } button)
                    Host.Tap(button);
                return results.Finished;
            });
            return seen;
        }
    }

    /// <summary>
    /// The climb put off is 40 to 30. Ending at 32 is still better than 40, so the joined climb
    /// starts at 40. Ending at 50 is worse than 40, so the old climb is void and the new one stands
    /// alone from 60.
    /// </summary>
    [Theory]
    [InlineData(35, 32, 40)]
    [InlineData(60, 50, 60)]
    public void APutOffClimbJoinsTheNextUnlessOthersHaveOvertakenThePlayer(int from, int to, int shownFrom)
    {
        PutOffRankChanges.Keep([new(new(), Around(rank: 40), Around(rank: 30), "")]);
        var shown = Assert.Single(PutOffRankChanges.JoinTo([new(new(), Around(from), Around(to), "")]));
        Assert.Equal(shownFrom, VisibleRankChange.EntryOf(shown.SurroundingBefore, User.Id)!.Rank);
    }

    /// <summary>
    /// A board of two: the player, and a rival one place behind. A lower rank is better.
    /// </summary>
    LeaderboardEntry[] Around(int rank) =>
        [new() { EntryId = User.Id, Rank = rank }, new() { EntryId = 1, Rank = rank + 1 }];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ResultsWithoutExperienceReachTheirButtons(bool coins)
    {
        // Removes what the steps normally animate. Each step has to cope with having nothing to
        // show, or the buttons would not appear.
        results.Play(
            1,
            data =>
                data with
                {
                    XPWon = null,
                    TotalCollectiblesGranted = CollectiblesGrantedBySource.Empty,
                    EligibleForWinStreak = false,
                    WinRewardCurrencyAmount = coins ? data.WinRewardCurrencyAmount : null,
                }
        );
        Host.StepUntil(() => results.Finished);
        Host.Tap("Play again");
        Assert.Equal(["Replay"], results.Asked);
    }

    /// <summary>
    /// A streak that can be saved brings the offer; one that cannot is mourned if it was above 0.
    /// With unlimited saves neither modal appears.
    /// </summary>
    [Theory]
    [InlineData(true, false, 3, nameof(SaveWinStreakModal))]
    [InlineData(false, false, 3, nameof(WinStreakEndedModal))]
    [InlineData(false, false, 0, null)]
    [InlineData(false, true, 3, null)]
    public void ALostStreakIsOfferedForSavingOrMourned(bool canSave, bool infinite, int streak, string? expected)
    {
        results.Play(
            0,
            data =>
                data with
                {
                    PlayerWon = false,
                    CanSaveWinStreak = canSave,
                    CanSaveWinStreakInfiniteTimes = infinite,
                    PreviousWinStreak = streak,
                }
        );
        HashSet<string> shown = [];
        Host.StepUntil(() =>
        {
            // Gathers over all frames, so a modal that has closed by the end still counts.
            // SingleOrDefault below gives null for none and throws if both were shown.
            shown.UnionWith(Array.FindAll([nameof(SaveWinStreakModal), nameof(WinStreakEndedModal)], Host.Shows));
            // Declines the offer by the back button. The mourning modal must not follow, since the
            // player has already decided.
            if (Host.CanTap("Keep it"))
                results.Modals.CloseModalViaBackButton();
            return results.Finished;
        });
        Assert.Equal(expected, shown.SingleOrDefault());
    }

    [Fact]
    public void TheEnterThatHurriesTheResultsDoesNotGiveUpAStreak()
    {
        results.Play(0, data => data with { PlayerWon = false, CanSaveWinStreak = true, PreviousWinStreak = 3 });
        // 150 presses at .2 seconds cover 30 seconds, well past the moment the offer opens. The
        // offer must still be there, because its close would give up the streak.
        for (var presses = 0; presses < 150; presses++)
        {
            Host.Press(Key.Enter);
            Host.Step(.2);
        }
        Assert.True(Host.CanTap("Keep it"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCountdownReplaysUnlessTheScreenIsTouched(bool touched)
    {
        Flags.Set(Feature.AutoReplay, true);
        SettingStore.Set("auto_replay_time", 2);
        results.Play(0, data => data with { EligibleForWinStreak = false });
        Host.StepUntil(() => results.Finished);
        // The touch comes after the countdown can start. Waiting 4 seconds then covers the full 2
        // of the countdown, so an empty list means it was cancelled, not merely slow.
        if (touched)
            Host.Press((-310, 100));
        Host.Step(4);
        Assert.Equal(touched ? [] : ["AutoReplay"], results.Asked);
    }

    /// <summary>
    /// Left alone, the pause ends by itself; Continue ends it early. Starting an advertisement
    /// stops its clock, and then closing without a reward ends it, while a reward holds it until
    /// the reward has been animated.
    /// </summary>
    [Theory]
    [InlineData("time-out")]
    [InlineData("continue")]
    [InlineData("closed")]
    [InlineData("rewarded")]
    public void ThePauseForAnAdvertisementEndsOnce(string how)
    {
        var pause = World.Add(new FinalResultsAdPause());
        var resumed = 0;
        var ad = new CollectionEventRewardedAdAnimator(pause, new NoExplosion(), () => { });
        pause.Begin(() => resumed++);
        Host.Step(1);
        if (how == "continue")
            Host.Tap("Continue");
        if (how is "closed" or "rewarded")
            ad.BeforeAdStart();
        Host.Step(30);
        // Thirty seconds have passed. While an advertisement is running the results must not have
        // resumed behind it; otherwise they have resumed exactly once.
        Assert.Equal(how is "closed" or "rewarded" ? 0 : 1, resumed);

        if (how == "rewarded")
            ad.AfterAdRewarded();
        // Called in all four cases, also after a reward and when the pause is already over, and it
        // must not resume a second time.
        ad.AfterAdClosedOrFailed();
        Assert.Equal(how == "rewarded" ? 0 : 1, resumed);
        // Ends the pause in the rewarded case. For the others it is one call too many and the
        // count has to stay at 1.
        pause.ResumeAnimationsAfterRewards();
        Assert.Equal(1, resumed);
    }

    [Fact]
    public void AStepThatReportsTwiceOrFailsMovesTheSequenceOnce()
    {
        List<string> ran = [];
        Action first = null!;
        // Names the failure that the third step provokes on purpose.
        ExpectedError = "Oops";
        // The first step hands out its done callback and waits. Once it is called, the empty step
        // is skipped, the failing one is passed over and the fourth starts, which does not report
        // back.
        results.Run(
            ResultsSequence.Play([
                done => first = done,
                null,
                _ => throw new InvalidOperationException("Oops"),
                _ => ran.Add("waiting"),
                _ => ran.Add("early"),
            ])
        );
        first();
        Host.Step(.1);
        // Reports the first step again. If that moved the sequence on, it would leave the waiting
        // step and run the last one.
        first();
        Host.Step(.1);
        Assert.Equal(["waiting"], ran);
    }

    /// <summary>
    /// Takes a score one point below the lowest tier, one exactly on the next and one 500 past the
    /// top tier. The bucket must show the score uncapped, and only the last wins.
    /// </summary>
    [Theory]
    [InlineData(0, -1, false)]
    [InlineData(1, 0, false)]
    [InlineData(3, 500, true)]
    public void TheJackpotCountsTheWholeScoreAndIsWonOnlyAtTheTop(int tier, int beyond, bool won)
    {
        SettingStore.Set("jackpot.min_bet_tier_to_unlock_jackpot", -1);
        var bucket = results.Add(new JackpotBucket { Active = true });
        var bet = new NoMultiplierBetTier();
        // The tier views are read on the next line, so the bucket has to be initialized first.
        bucket.Initialize(bet);
        var score = bucket.TierViewList[tier].ScoreRequirement + beyond;
        var done = false;
        var celebrated = false;
        new JackpotBucketAnimator(bucket, bet, won: 0).Animate(score, () => done = true);
        Host.StepUntil(() =>
        {
            // Remembers that the overlay was seen at some point, since it may be gone when the
            // animation reports its end.
            celebrated |= Host.Shows(nameof(JackpotWonOverlay));
            return done;
        });
        Assert.Equal((score, won), (bucket.JackpotBucketAvatar.Points, celebrated));
    }

    /// <summary>
    /// No rank before counts as a first rank, and 6 to 5 is a climb. The same rank, a fall from 4
    /// to 5 and having no rank afterwards are not news.
    /// </summary>
    [Theory]
    [InlineData(null, 5, true)]
    [InlineData(6, 5, true)]
    [InlineData(5, 5, false)]
    [InlineData(4, 5, false)]
    [InlineData(6, null, false)]
    public void OnlyAFirstOrBetterRankIsNews(int? before, int? after, bool news)
    {
        // Without a rank the board is empty. Otherwise player 7, who is asked about, stands beside
        // player 8 at rank 9.
        static LeaderboardEntry[] Around(int? rank) =>
            rank == null ? [] : [new() { EntryId = 7, Rank = rank.Value }, new() { EntryId = 8, Rank = 9 }];
        Assert.Equal(news, new VisibleRankChange(new(), Around(before), Around(after), "").IsInterestingRankChange(7));
    }

    /// <summary>
    /// Level 15 opens a stage, so the message names it; level 22 opens none and points to level 23
    /// instead.
    /// </summary>
    [Theory]
    [InlineData(15, true, "Deep Sea")]
    [InlineData(22, false, "at level 23")]
    public void ALevelUpNamesTheStageItOpensOrTheNext(int level, bool opens, string words)
    {
        var levelUp = new LevelUpData(level - 1, LevelDataStore.Get(level)!);
        Assert.Equal(opens, levelUp.UnlockedStage);
        Assert.Contains(words, levelUp.Message);
    }

    /// <summary>
    /// A fee equal to the whole balance can be paid and starts the match. One coin more turns the
    /// button into the way to the store.
    /// </summary>
    [Theory]
    [InlineData(0, "Play", "play")]
    [InlineData(1, "Get coins", "store")]
    public void PlayingAgainTakesExactlyTheFee(int missing, string button, string expected)
    {
        var fee = new GameCost((int)User.SoftCurrency + missing, Item.SOFT_CURRENCY);
        results.Modals.ShowPlayAgainModal(
            User,
            User.HighestUnlockedStage,
            GameplaySettingsFactory.GetRegularBrindlex(false, false),
            fee,
            () => results.Asked.Add("play"),
            () => results.Asked.Add("store")
        );
        Host.Step(.5);
        Host.Tap(button);
        Assert.Equal([expected], results.Asked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewCollectibleTierIsCollectedOnceAndCanBeLeft(bool tutorial)
    {
        var stack = results.Modals.Find<ModalView>()!;
        var modal = new CollectibleTierUnlockedModal();
        var submitted = 0;
        var dismissed = 0;
        modal.Initialize(
            CollectibleTierStore.Get(1)!,
            () => submitted++,
            () => dismissed++,
            stack.CreateCloseAction(stack.Wrap(modal))
        );
        if (tutorial)
            modal.SetupForCollectibleFirstCompleteSetFTUE();
        stack.Open(stack.Wrap(modal));
        // Taps whichever button is usable on every frame until the stack is empty. Repeated taps
        // during the closing animation must not submit or dismiss again.
        Host.StepUntil(() =>
        {
            if (Array.Find(["Collect", "OK"], Host.CanTap) is { } button)
                Host.Tap(button);
            return stack.NumberOfModalsOnStack == 0;
        });
        Assert.Equal((1, 1), (submitted, dismissed));
    }

    /// <summary>
    /// Does nothing when a reward arrives, so the test itself decides when the reward animation is
    /// over and the pause may end.
    /// </summary>
    sealed class NoExplosion : Brindlex.Services.IRewardedAdRewardAnimator
    {
        public void AfterAdRewarded() { }
    }
}
