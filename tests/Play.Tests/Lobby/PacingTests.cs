using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.Progression;
using Brindlex.RefData;
using Brindlex.Services;

namespace Brindlex.Play.Tests;

public sealed class PacingTests
{
    [Fact]
    public void EachOfTheFirstTenLevelsOpensOneFeatureAndNoLevelTwo()
    {
        using var game = PlayedGame.AtHome(server: options => options with { Timetables = ["sweepstakes"] });
        var ladder = FeatureLadder.All();
        Assert.Equal([2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20], ladder.Select(opening => opening.Level ?? 0));
        foreach (var opening in ladder)
        {
            var level = opening.Level!.Value;
            Assert.Matches(@"^[A-Z][^.!?]{20,88}\.$", opening.Sentence);
            Assert.EndsWith(opening.Sentence, new LevelUpData(level - 1, LevelDataStore.Get(level)).Message);
        }
    }

    [Fact]
    public void WhenAllIsDueAtOnceItComesTwoBoxesAtATimeAndSellsOnce()
    {
        using var game = PlayedGame.Undisturbed(level: 14, server: options => options with { Timetables = null });
        game.User.GrantXp(LevelDataStore.XpForLevel(20) - game.User.CumulativeXp);
        var coins = game.User.SoftCurrency;
        PlayedGame.AllowOffers(game.User);
        PlayerAchievementStore.Add(AchievementType.LeaguePromptSeen, completed: false);
        PlayerAchievementStore.Add(AchievementType.ClubPromptSeen, completed: false);
        SpinnerStore.DailySpinner!.LastFreeSpinTime = SystemTime.Now.AddDays(-2);
        UserStatsHelper.UpdateLastGamePlayedDate();

        game.ComeBack();
        List<List<string>> entries = [BoxesDismissed(game)];
        var stageRewards = StageStore
            .AllNonSpecial()
            .Where(stage => stage.UnlockLevel is > 14 and < 20)
            .Sum(stage => stage.GetUnlockRewardAmount(20));
        Assert.Equal(coins + stageRewards, game.User.SoftCurrency);
        while (entries[^1].Count > 0 && entries.Count < 12)
        {
            BaseController.TransitionToScene(SceneName.Lobby);
            game.Until(() => !LevelManager.Instance.IsTransitioning);
            entries.Add(BoxesDismissed(game));
        }

        Assert.All(entries, boxes => Assert.InRange(boxes.Count, 0, 2));
        Assert.Equal(
            [
                "StageUnlockRewardModal",
                "SpinnerModal",
                "StarterPackOfferModal",
                "FeaturePromptModal",
                "ClubAutoJoinPromptModal",
            ],
            entries
                .SelectMany(boxes => boxes)
                .Where(box => box is not ("InboxPopupMessageView" or "SweepstakesEmailModal"))
        );
        Assert.Empty(entries[^1]);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(14)]
    [InlineData(22)]
    public void AWonMatchThatOpensAStageLeavesAtMostThreeBoxesToPressAway(int level)
    {
        using var game = PlayedGame.Undisturbed(level, user => user.GrantXp(user.XpRemainingToLevel - 1));
        game.EnterMatch();
        HashSet<Node> boxes = [];
        new MatchPlay(game, new Contestant { Knowledge = 1 })
        {
            Meanwhile = scene =>
            {
                if (scene.FinalResultsData != null)
                    boxes.UnionWith(Sight.Shown().Where(node => node is Modal and not InGameQuestRewardModal));
            },
        }.ToTheEnd();
        Assert.True(game.Host.CanTap("Play again"));
        game.Tap("Home");
        game.WaitForScene(SceneName.Lobby);
        var inLobby = BoxesDismissed(game);

        Assert.Equal(nameof(StageUnlockRewardModal), inLobby[0]);
        Assert.InRange(boxes.Count + inLobby.Count, 2, 3);
    }

    [Fact]
    public void AnInterstitialIsFollowedByHalfAnHourWithoutOne()
    {
        using var game = PlayedGame.Undisturbed(level: 26, user => user.GrantSoftCurrency(100_000));
        Assert.Equal([true, false, true], [PlaysAnAdAfter(minutes: 0), PlaysAnAdAfter(29), PlaysAnAdAfter(1)]);

        bool PlaysAnAdAfter(int minutes)
        {
            var seen = false;
            game.Clock.Now += TimeSpan.FromMinutes(minutes);
            game.EnterMatch();
            new MatchPlay(game, new Contestant { Knowledge = 1 })
            {
                Meanwhile = _ => seen |= game.Host.Shows(nameof(HouseAdPanel)),
            }.ToTheEnd();
            game.GoHome();
            return seen;
        }
    }

    static List<string> BoxesDismissed(PlayedGame game)
    {
        List<Node> boxes = [];
        game.DismissPopUps(until: () =>
        {
            boxes.AddRange(Sight.Shown().Where(node => node is IModal).Except(boxes).ToList());
            return false;
        });
        return boxes.ConvertAll(box => box.GetType().Name);
    }
}
