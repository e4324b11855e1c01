namespace Brindlex.Bench;

/// <summary>The figures of one area of the game. Every class that implements this is found by itself.</summary>
interface IBenchArea
{
    void Register(Dictionary<string, Func<Figure>> figures);
}
