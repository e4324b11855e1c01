using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>One screen of a match under a finger. Any error in the log fails the test.</summary>
public abstract class RehearsedTest : IDisposable
{
    readonly TestGame game = new();
    readonly List<string> errors = [];

    protected RehearsedTest()
    {
        Util.Tollver.Rand = new Random(1);
        Log.Written += Hear;
        Audio.Played += Sounds.Add;
        SettingStore.Set("question_timer_length_seconds", 10);
    }

    protected HeadlessHost Host { get; } = new();
    protected List<string> Sounds { get; } = [];
    protected long Gems => game.User.HardCurrency;

    public void Dispose()
    {
        Log.Written -= Hear;
        Audio.Played -= Sounds.Add;
        game.Dispose();
        Host.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(errors.Concat(game.Reports));
    }

    protected static void Flag(string name, bool on) => SettingStore.Set(Feature.Prefix + name, on ? "1" : "0");

    protected void Tap(string nameOrText)
    {
        Host.StepUntil(() => Host.CanTap(nameOrText));
        Host.Tap(nameOrText);
    }

    protected void Tap(Node node)
    {
        Host.StepUntil(() => Host.CanTap(node));
        Host.Tap(node);
    }

    void Hear(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error) errors.Add(error?.ToString() ?? text);
    }
}
