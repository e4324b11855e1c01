/*
 * Shows the results screen for a journey match that SimulatedPlayer has played without a view. The
 * constructor puts the controller, top bar and modals into the world, so a world must have begun.
 * Play then runs the match, turns its outcome into Data and enables the controller with it.
 * Requests that would leave the screen are only noted in Asked.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Ui;

namespace Brindlex.Fixtures;

/// <summary>The real results, with top bar and modals, of a match that is played unseen.</summary>
public sealed class StagedResults : Node
{
    readonly FinalResultsController controller;

    public StagedResults()
    {
        // Most actions just record their name. The unlocked-stage modal is the exception that
        // calls done at once, so the results go on without waiting for it.
        var actions = new FinalResultsActions
        {
            BackToLobby = Note("lobby"),
            Replay = (_, from, _) => Asked.Add($"{from}"),
            ShowLimitedTimeStageUnlockedModal = (_, done) => done(),
            ShowSaveWinStreakModal = OfferSaver,
            Rematch = Note("rematch"),
            CreateChallenge = Note("create"),
            NextChallenge = Note("next"),
            ShowChallengeResultModal = Note("challenge results"),
            ShowImpulseChallengeEnergyStore = Note("energy"),
            ChallengePlayer = _ => Asked.Add("challenge"),
        };
        Children = [controller = new FinalResultsController(Modals, actions), new TopBarPro(), Modals];
        World.Add(this);
    }

    public GameModals Modals { get; } = new();
    public FinalResultsData Data { get; private set; } = new();

    /// <summary>What the results have asked of the match scene.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>
    /// False as long as the controller has no view or the view no animator.
    /// </summary>
    public bool Finished => controller.View?.Animator?.Finished == true;

    public static void SkipTheTutorial(int level)
    {
        Vesker.User.GrantXp(LevelDataStore.XpForLevel(level));
        Vesker.User.GrantSoftCurrency(24000);
        Vesker.User.NumberOfGamesCompleted = Vesker.User.NumberOfJourneyModeGamesCompleted = 40;
        string[] steps =
        [
            AchievementType.GameFirstShowFinished,
            AchievementType.GameSecondShowFinished,
            AchievementType.GameTutorialFinished,
        ];
        foreach (var step in steps)
            PlayerAchievementStore.Get(step)!.MarkComplete();
    }

    /// <param name="change">Alters the record before it is shown.</param>
    public StagedResults Play(double rightAnswerRate, Func<FinalResultsData, FinalResultsData>? change = null)
    {
        var user = Vesker.User;
        var player = new SimulatedPlayer(rightAnswerRate);
        // Read before the match, which can raise the level.
        var levelBefore = user.Level;
        TopBarPro.UpdateContents();
        var match = player.PlayJourney();
        TopBarPro.AddAndCommitCurrency(
            match.Fee.ItemReference,
            -match.Fee.Amount,
            new() { SkipAnimation = true, RevertTopBarStateAfter = true }
        );
        // Going from level 4 to 6 gives one LevelUpData, from 4 to the record of level 6; an
        // unchanged level gives null.
        Data = match.Results with
        {
            GameWagerTransformer = new PassthroughScoreGameWagerTransformer(),
            PlayerLevelUpData =
                user.Level > levelBefore ? new LevelUpData(levelBefore, LevelDataStore.Get(user.Level)!) : null,
        };
        // Without a change, or if it returns null, the record stays as it was. Data must be set
        // before Enable, since OfferSaver reads the win streak from it.
        Data = change?.Invoke(Data) ?? Data;
        controller.Enable(match.Model, match.Mode, Data);
        return this;
    }

    Action Note(string what) => () => Asked.Add(what);

    /// <summary>
    /// The flag forEvent has no effect here: the price is the same either way.
    /// </summary>
    void OfferSaver(Action onClose, bool forEvent)
    {
        var cost = new SimpleCost(8, 8);
        Modals.ShowSaveWinStreakModal(Data.PreviousWinStreak, cost, () => Modals.AnimateSaveWinStreak(cost), onClose);
    }
}
