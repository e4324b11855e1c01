using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>One screen of a match under a finger. Any error in the log fails the test.</summary>
public abstract class RehearsedTest : IDisposable
{
    readonly TestGame game = new();
    readonly ErrorLog log = new();

    protected RehearsedTest()
    {
        Audio.Played += Sounds.Add;
        SettingStore.Set("question_timer_length_seconds", 10);
    }

    protected HeadlessHost Host { get; } = new();
    protected List<string> Sounds { get; } = [];
    protected long Gems => game.User.HardCurrency;

    public void Dispose()
    {
        log.Dispose();
        Audio.Played -= Sounds.Add;
        game.Dispose();
        Host.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(log.Errors.Concat(game.Reports));
    }
}
