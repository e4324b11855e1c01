/*
 * Gives each screen test its own game, error log, headless host and list of played sounds, and
 * checks for errors when the test is disposed.
 */
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.RefData;
using Xunit;

namespace Brindlex.Fixtures;

/// <summary>A new player and a screen under a finger. Any error in the log fails the test.</summary>
public abstract class ScreenTest : IDisposable
{
    readonly TestGame game = new();
    readonly ErrorLog log = new();

    protected ScreenTest()
    {
        Audio.Played += Sounds.Add;
        SettingStore.Set("question_timer_length_seconds", 10);
    }

    protected HeadlessHost Host { get; } = new();
    protected List<string> Sounds { get; } = [];
    protected User User => game.User;
    protected long Gems => User.HardCurrency;

    /// <inheritdoc cref="ErrorLog.Expected"/>
    protected string ExpectedError
    {
        set => log.Expected = value;
    }

    public void Dispose()
    {
        log.Dispose();
        Audio.Played -= Sounds.Add;
        game.Dispose();
        Host.Dispose();
        GC.SuppressFinalize(this);
        // Comes last, because a failed assertion throws and would skip any teardown after it.
        // Reports that the log expects are left out.
        Assert.Empty(log.Errors.Concat(game.Reports.Where(report => !log.IsExpected(report))));
    }
}
