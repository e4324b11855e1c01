using Brindlex.Engine;
using Brindlex.Lobby;

namespace Brindlex.Bench;

/// <summary>The time of a frame while the player keys through every stage for the first time.</summary>
static class CarouselFrames
{
    const int Stages = 24,
        FramesEachMove = 20;

    public static Figure Measure()
    {
        using var game = PlayedGame.AtHome(level: 30);
        game.Step(1);
        ((HomePanel)game.Host.FindAll(nameof(HomePanel))[0]).FocusOnStage("home", animate: false);
        game.Step(1);
        game.Host.Draw();

        return PacedFrames.Measure(
            game,
            frame => frame < Stages * FramesEachMove,
            frame =>
            {
                var moves = frame % FramesEachMove == 0;
                if (moves)
                    game.Host.Press(Key.Up);
                return moves;
            }
        );
    }
}
