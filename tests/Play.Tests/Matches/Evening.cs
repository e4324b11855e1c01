using Brindlex.Engine;
using Brindlex.MatchScene;
using Brindlex.Server;

namespace Brindlex.Play.Tests;

/// <summary>
/// One player's run of matches on one device. The seed decides their level and purse, and for each match how much they know,
/// how curious and how impatient they are, and whether the server goes away in the middle of it.
/// </summary>
public sealed class Evening : IDisposable
{
    static readonly int[] Levels = [2, 5, 8, 13, 21, 45];

    readonly Random random;
    readonly PlayedGame game;

    public Evening(int seed)
    {
        random = new(seed);
        game = PlayedGame.InLobby(
            Levels[seed % Levels.Length],
            user => user.GrantHardCurrency(random.Next(2) * 300),
            seed
        );
    }

    public int ImpatientMatches { get; private set; }
    public int MatchesWithoutServer { get; private set; }

    public void PlayMatch()
    {
        StartMatch();
        var impatient = random.Next(2) == 0;
        var serverGoes = random.Next(5) == 0;
        var contestant = new Contestant(random.Next())
        {
            Knowledge = .3 + .7 * random.NextDouble(),
            Curiosity = random.Next(3) * .15,
        };
        new MatchPlay(game, contestant, random.Next())
        {
            Impatient = impatient,
            Meanwhile = scene =>
            {
                if (serverGoes && scene.Model is { CurrentQuestionNumber: 3 })
                    game.Server.Faults.Set("", Fault.Gone);
            },
        }.ToTheEnd();
        game.Server.Faults.Clear();
        ImpatientMatches += impatient ? 1 : 0;
        MatchesWithoutServer += serverGoes ? 1 : 0;
    }

    /// <summary>Begins a match and walks out of it at any moment, from the search for opponents to the middle of the results.</summary>
    public void AbandonMatch()
    {
        StartMatch();
        new MatchPlay(game, new Contestant(random.Next()) { Curiosity = .1 }, random.Next())
        {
            Impatient = true,
        }.LeaveAfter(random.NextDouble() * (random.Next(3) == 0 ? 8 : 120));
    }

    public void Dispose() => game.Dispose();

    void StartMatch()
    {
        var stage = game.User.HighestUnlockedStage;
        game.User.GrantSoftCurrency(
            Math.Max(0, stage.Cost(game.User.Level, null).Amount * 2L - game.User.SoftCurrency)
        );
        var previous = World.Find<GameController>();
        if (random.Next(3) > 0 && previous != null && game.Host.CanTap("Play again"))
        {
            game.Tap("Play again");
            game.Until(() => game.Host.CanTap("Play") || !previous.Exists());
            if (previous.Exists())
                game.Tap("Play");
            return;
        }
        if (previous != null)
            game.Tap("Home");
        game.WaitForScene("Lobby");
        game.EnterMatch(stage);
    }
}
