namespace Brindlex.Engine.Tests;

/// <summary>A world of its own for each test, and a list of what happened in it.</summary>
public abstract class HostedTests : IDisposable
{
    protected HeadlessHost Host { get; } = new();
    protected List<string> Seen { get; } = [];

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    protected Action Note(string what) => () => Seen.Add(what);

    protected void Saw(params string[] expected)
    {
        Assert.Equal(expected, Seen);
        Seen.Clear();
    }

    protected static void Near(Vec2 expected, Vec2 actual) =>
        Assert.True((expected - actual).Length < .01f, $"Expected {expected}, found {actual}.");
}
