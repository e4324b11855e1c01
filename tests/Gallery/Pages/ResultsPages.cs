/*
 * Fills the gallery's table with views of the match results screen and of the modals that surround
 * it. Each key maps to a factory, so scenes are built, clocks read and player state changed only
 * when a view is opened. Results views go through StagedResults.Play, usually after Veteran has
 * skipped the tutorial, with an optional function that edits the results data. Modal views go
 * through the two Modal overloads: the generic one creates, wraps and opens a modal, and relies on
 * the other for the scene around it.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.Progression;
using Brindlex.RefData;
using Brindlex.Services;
using Brindlex.Social;

namespace Brindlex.Gallery;

sealed class ResultsPages : IGalleryArea
{
    static User User => Vesker.User;

    public void Register(Dictionary<string, Func<Node>> views)
    {
        // Constructs StagedResults directly, without the SkipTheTutorial call that Veteran makes
        // first.
        views["results-first"] = () => new StagedResults().Play(1);
        views["results-won"] = () => Veteran().Play(1, data => data with { RecommendedStage = StageStore.Get("sea") });
        views["results-lost"] = () => Veteran().Play(.2, data => data with { PreviousWinStreak = 3 });
        views["results-boosted"] = () => Veteran().Play(1, Boosted);
        views["results-decorated"] = () =>
            Veteran()
                .Play(
                    1,
                    data =>
                    {
                        // Players are changed in place and the same data object is returned,
                        // unlike the neighbouring edits that copy with "with". AI players get the
                        // sweets set and no best score; the others get the egypt set and a beaten
                        // best score.
                        foreach (var player in data.PlayersSortedByWinnings)
                        {
                            player.SetDecoration(Worn(player.AI ? "sweets" : "egypt"));
                            player.BeatBestScore = !player.AI;
                        }
                        return data;
                    }
                );
        // The slice keeps the first two players in winnings order and needs a list of at least
        // two. It makes a new list, so the one it is taken from keeps its length.
        views["results-challenge"] = () =>
            Veteran()
                .Play(
                    1,
                    data =>
                        data with
                        {
                            PlayersSortedByWinnings = data.PlayersSortedByWinnings[..2],
                            ChallengePromptType = FinalResultsChallengePromptType.Rematch,
                        }
                );
        views["results-star"] = () => Veteran().Play(1, data => data with { UpdatedMasteryTier = 2 });
        views["results-mastery-items"] = () =>
        {
            // Set before the match is played, and inside the factory, so registering the views
            // does not touch the flag. Below, a null item list becomes an empty one, while a list
            // that play produced is kept.
            Flags.Set(Feature.StageMasteryV3, true);
            return Veteran()
                .Play(
                    1,
                    data => data with { UpdatedMasteryTier = 1, RewardedMasteryItems = data.RewardedMasteryItems ?? [] }
                );
        };
        views["results-jackpot"] = () => Veteran().Play(1, data => data with { Stage = StageStore.GetJackpotStage()! });
        views["results-next-stage"] = () =>
        {
            var card = new StageRecommendation();
            var screen = World.Add(new Node { Children = [new Backdrop { Floor = 800 }, card] });
            var stage = StageStore.Get("newyork")!;
            // The settings are made from the same stage that the card receives, so the two agree.
            card.Initialize(() => { }, stage, GameplaySettingsFactory.Get(stage, false), User);
            return screen;
        };
        views["results-ghosts"] = () =>
        {
            // A whole journey is played first because the challenge needs real results; only the
            // AI players from it are handed on as opponents.
            var results = new SimulatedPlayer(.7).PlayJourney().Results;
            var segment = new GhostReplayChallenge();
            var screen = World.Add(new Node { Children = [new Backdrop(), segment, new GameModals()] });
            segment.Initialize(
                results.PlayersSortedByWinnings.FindAll(player => player.AI),
                new PassthroughScoreGameWagerTransformer(),
                null,
                null
            );
            segment.UpdateEnergy(3, 5);
            return screen;
        };

        views["level-up"] = Modal(modals => modals.ShowLevelUpModal(new(14, LevelDataStore.Get(15)!), null));
        // PlayAgain adds the argument to a base price of 500, so 0 asks for 500 and the 99999
        // below asks for 100499.
        views["play-again"] = Modal(modals => PlayAgain(modals, 0));
        views["play-again-short"] = Modal(modals => PlayAgain(modals, 99999));
        views["win-streak"] = Modal(modals =>
            modals.ShowWinStreakModal(
                new(WinStreakStore.GetAllRewards(), 4, 4, SystemTime.Now.AddHours(20), true, true),
                () => { }
            )
        );
        views["win-streak-ended"] = Modal(modals => modals.ShowWinStreakEndedModal(4, () => { }));
        views["win-streak-saver"] = Modal(modals =>
            modals.ShowSaveWinStreakModal(4, new SimpleCost(10, 8), () => { }, () => { })
        );
        views["decoration"] = Modal(modals => modals.ShowDecorationReceivedModal("frame_stage_mastery_egypt", null));
        views["ad-reward"] = Modal(modals =>
            modals.ShowRewardedAdModal(new CurrencyAdExplosionAnimationHooks(Item.SOFT_CURRENCY, 250), () => { })
        );
        // FindAbove searches the modal's ancestors, so this callback depends on the generic Modal
        // wrapping the modal before it calls back.
        views["ad-prompt"] = Modal<RewardedAdPromptModal>(
            (modal, close) => modal.Initialize(modal.FindAbove<GameModals>()!, close)
        );
        views["collectible-tier"] = Modal<CollectibleTierUnlockedModal>(
            (modal, close) =>
            {
                modal.Initialize(CollectibleTierStore.Get(1)!, null, null, close);
                modal.SetupForCollectibleFirstCompleteSetFTUE();
            }
        );
        // The sign picks both the key and the expiry: 5 registers reward-info, ending five hours
        // ahead, and -5 registers reward-info-expired, which ended five hours ago. Each pass
        // captures its own hours, and the time is read when the view opens.
        foreach (var hours in (int[])[5, -5])
            views[hours > 0 ? "reward-info" : "reward-info-expired"] = Modal<RewardInfoModal>(
                (modal, close) =>
                {
                    var title = new TitleData("", 1, "Night owl", "Play on seven evenings in a row.", "")
                    {
                        Source = TitleData.TitleSource.LimitedTime,
                        ExpiryTimeToDisplay = SystemTime.Now.AddHours(hours),
                    };
                    var plaque = World.Add(
                        new Tag(title.TitleName) { Style = Tag.Plaque, Place = Centre(160, 30, x: -140) }
                    );
                    // The same plaque is passed by itself and in the list; its x of -140 puts it
                    // left of centre, in keeping with LeftHandSide.
                    modal.Initialize(new(title, plaque, [plaque], TitlePosition.LeftHandSide, null), close);
                }
            );
    }

    static StagedResults Veteran()
    {
        StagedResults.SkipTheTutorial(level: 13);
        return new();
    }

    /// <summary>
    /// Title, frame and board ids share one stage suffix, so "egypt" gives
    /// title_stage_mastery_egypt and its frame and board counterparts.
    /// </summary>
    static PlayerDecoration Worn(string stage) =>
        new("title_stage_mastery_" + stage, "frame_stage_mastery_" + stage, "board_stage_mastery_" + stage, null, "2");

    static FinalResultsData Boosted(FinalResultsData data)
    {
        // Takes up to eleven subjects and gives each 2 + 1 = 3 finds from two sources. The loop
        // below grants the same 3 to the player's store, so keep the numbers equal when changing
        // either.
        var finds = CollectibleStore
            .AllKeys()
            .Take(11)
            .ToDictionary(
                subject => subject,
                _ => new Dictionary<RewardSource, int>
                {
                    [RewardSource.AnsweredQuestion] = 2,
                    [RewardSource.VIPBonus] = 1,
                }
            );
        foreach (var subject in finds.Keys)
            PlayerCollectibleStore.Grant(subject, 3, 1);
        return data with
        {
            XPWon = new(240, new() { [RewardSource.VIPBonus] = 60 }),
            TotalCollectiblesGranted = new(finds),
            EventPointsReward = new(40, 80, "tickets"),
            EventPointMultiplier = 1,
        };
    }

    static void PlayAgain(GameModals modals, int cost)
    {
        // Granted on each opening, so a player starting from zero can pay the 500 asked when cost
        // is 0 but not a far higher price.
        User.GrantSoftCurrency(500);
        modals.ShowPlayAgainModal(
            User,
            StageStore.Get("egypt")!,
            GameplaySettingsFactory.GetRegularBrindlex(false, false),
            new(500 + cost, Item.SOFT_CURRENCY),
            () => { },
            () => { }
        );
    }

    /// <summary>
    /// The modals join the world before the bar is shown and the callback runs, so show works on a
    /// scene that is already in place. The bar skips its animation and is at rest from the start.
    /// </summary>
    static Func<Node> Modal(Action<GameModals> show) =>
        () =>
        {
            var modals = new GameModals();
            var scene = World.Add(new Node { Children = [new Backdrop(), new TopBarPro(), modals] });
            TopBarPro.ShowBar(new() { SkipAnimation = true });
            show(modals);
            return scene;
        };

    static Func<Node> Modal<T>(Action<T, IModalCloseAction> initialize)
        where T : Modal, new() =>
        Modal(modals =>
        {
            var stack = modals.Find<ModalView>()!;
            var modal = new T();
            // Arguments are evaluated first, so the modal is wrapped and has its close action
            // before initialize runs. Opening comes last, when the modal's content is set.
            initialize(modal, stack.CreateCloseAction(stack.Wrap(modal)));
            stack.Open(stack.Wrap(modal));
        });
}
