using Brindlex.App;
using Brindlex.Engine;

namespace Brindlex.Bench;

/// <summary>A player who goes home after every match, sees to what pops up there, and plays again.</summary>
sealed class Regular(PlayedGame game)
{
    const int SecondsInLobby = 15;

    int matches;

    public void PlayMatch()
    {
        var fee = game.User.HighestUnlockedStage.Cost(game.User.Level, null).Amount;
        game.User.GrantSoftCurrency(Math.Max(0, fee * 2L - game.User.SoftCurrency));
        // One of the lobby's pop-ups leads into a match by itself.
        if (game.Scene == "Lobby" && !LevelManager.Instance.IsTransitioning)
            game.EnterMatch();
        FinishMatch();
    }

    public void FinishMatch()
    {
        var contestant = new Contestant(++matches) { Knowledge = .8, Curiosity = matches > 2 ? .05 : 0 };
        new MatchPlay(game, contestant).ToTheEnd();
        game.Tap("Home");
        game.WaitForScene("Lobby");
        for (var second = 0; second < SecondsInLobby && game.Scene == "Lobby"; second++)
        {
            game.Step(1);
            if (World.Find<ModalView>() is { NumberOfModalsOnStack: > 0 } && contestant.NextTap() is { } control)
                game.Host.Tap(control);
        }
    }
}
