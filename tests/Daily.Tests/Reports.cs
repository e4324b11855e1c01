namespace Brindlex.Daily.Tests;

/// <summary>The handled errors that the game reports while it lasts.</summary>
sealed class Reports : IDisposable
{
    public Reports(PlayedGame game, string expectedWords)
    {
        game.ExpectedError = expectedWords;
        Log.Reported += Hear;
    }

    public List<string> Names { get; } = [];

    public void Dispose() => Log.Reported -= Hear;

    void Hear(string name, string message, string stackTrace) => Names.Add(name);
}
