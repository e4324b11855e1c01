using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>The part of one core that the real program takes in the lobby, with its music and idle motion, while the player does nothing.</summary>
static class IdleLobby
{
    static readonly TimeSpan BetweenPopUps = TimeSpan.FromSeconds(5),
        Watched = TimeSpan.FromSeconds(60);

    public static Figure InSight() => Measure(mostPercent: 3, minimised: false);

    public static Figure Minimised() => Measure(mostPercent: .5, minimised: true);

    static Figure Measure(double mostPercent, bool minimised) =>
        WindowFigure.Measure(
            $"under {mostPercent} % of a core",
            folder =>
            {
                Veteran.SaveTo(folder);
                using var game = new WindowedGame(folder);
                ReachQuietLobby(game);
                if (minimised)
                    game.Minimise();
                var percent = WindowFigure.PercentOfACore(game, Watched);
                return ($"{percent:0.00} %", percent < mostPercent);
            }
        );

    // A pop-up's rays and a tip's arrow move in every frame, which is not idling.
    static void ReachQuietLobby(WindowedGame game)
    {
        new WindowedPlayer(game).SignInAndPlay();
        for (var round = 0; round < 3; round++)
        {
            Thread.Sleep(BetweenPopUps);
            game.Until(
                "a lobby without a pop-up",
                seen => WindowedPlayer.Offers(seen, "Play"),
                new WindowedRegular(game, speed: 1).HeadForTheLobby
            );
        }
    }
}
