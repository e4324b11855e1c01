using Brindlex.App;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;

namespace Brindlex.Gallery;

public sealed partial class Rehearsal
{
    /// <summary>A clue that is tapped there is chosen in the rules, and nothing more.</summary>
    public CategoryController OpenBoard(bool newRound = true)
    {
        var board = Add(new CategoryController(Modals));
        board.ToBack();
        board.Initialize(Model, mode, points, mode.Logger, Modals, Model.SelectCategoryAndQuestion, () => Heard.Add("Forfeit"), () => Heard.Add("Quit"),
            () => Heard.Add("Privacy"), Modals.ShowPremiumShuffleModal, inTutorial: false, _ => OpenStore(), theme);
        board.Enable(mode.Stage, newRound);
        return board;
    }

    public InterimResultsView OpenStandings()
    {
        var standings = Add(new InterimResultsView());
        standings.Initialize(Model, mode.ResultsMessageMaker, theme, points);
        standings.UpdateView(Model, Model.CurrentRoundType, Model.NextRoundType, () => Heard.Add("Next round"), null, bailOutUser: false);
        return standings;
    }

    /// <summary>Gives each player, in their order, points on top of what they have, and ranks them anew.</summary>
    public Rehearsal Score(params int[] changes)
    {
        for (var i = 0; i < changes.Length; i++) Model.Players[i].AddToWinnings(changes[i]);
        foreach (var player in Model.Players) player.SetRank(Model.GetRankOfPlayer(player));
        return this;
    }
}
