using Brindlex.Data;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;

namespace Brindlex.Fixtures;

public sealed partial class Rehearsal
{
    /// <summary>A clue that is tapped there is chosen in the rules, and nothing more.</summary>
    /// <param name="tipDue">The achievement of the one tip that the player has not seen yet.</param>
    public CategoryController OpenBoard(string tipDue = "")
    {
        foreach (
            var tip in new[]
            {
                AchievementType.GameFirstClueChosen,
                AchievementType.CategoryShufflerSeen,
                AchievementType.MiniChallengeFtue,
            }
        )
            if (tip != tipDue)
                PlayerAchievementStore.Add(tip, true);
        var board = Add(new CategoryController(Modals));
        board.ToBack();
        board.Initialize(
            new()
            {
                Model = Model,
                Mode = mode,
                WagerTransformer = points,
                Logger = mode.Logger,
                ClickAnywhereModalOwner = Modals,
                SelectAction = Model.SelectCategoryAndQuestion,
                QuitAction = () => Heard.Add("Quit"),
                ShowPrivacyPolicyAndTOSModal = () => Heard.Add("Privacy"),
                ShowPremiumShuffleModal = Modals.ShowPremiumShuffleModal,
                InTutorial = false,
                ShowImpulsePurchaseModal = _ => OpenStore(),
                Theme = theme,
            }
        );
        board.Enable(mode.Stage, newRound: true);
        return board;
    }

    /// <summary>The flight of the clue that has just been tapped on that board, ready to go.</summary>
    public CategoryQuestionTransitioner Flight(CategoryController board)
    {
        var flight = Add(new CategoryQuestionTransitioner(Clue.View.WagerSpot));
        flight.Initialize(
            new()
            {
                Theme = theme,
                QuestionTransform = board.SelectedQuestionTransform,
                Players = board.Players,
                QuestionCounterAnimator = board.QuestionCounterAnimator,
                CollectibleSprite = theme.CollectibleForQuestion(),
                Wager = points.GetForAdditionalScore(Model.CurrentWager),
                QuestionNumber = Model.CurrentQuestionNumber,
                DailyDouble = Model.InDailyDoubleMode,
            }
        );
        return flight;
    }

    public InterimResultsView OpenStandings()
    {
        var standings = Add(new InterimResultsView());
        standings.Initialize(Model, mode.ResultsMessageMaker, theme, points);
        standings.UpdateView(
            Model,
            Model.CurrentRoundType,
            Model.NextRoundType,
            () => Heard.Add("Next round"),
            null,
            bailOutUser: false
        );
        return standings;
    }

    /// <summary>Gives each player, in their order, points on top of what they have, and ranks them anew.</summary>
    public Rehearsal Score(params int[] changes)
    {
        for (var i = 0; i < changes.Length; i++)
            Model.Players[i].AddToWinnings(changes[i]);
        foreach (var player in Model.Players)
            player.SetRank(Model.GetRankOfPlayer(player));
        return this;
    }
}
