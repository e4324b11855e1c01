#if DEBUG
using Brindlex.App;
using Brindlex.Engine;

namespace Brindlex.Game.Tests;

public sealed class ConsoleTests : ScreenTest
{
    [Fact]
    public void ACommandIsTypedAfterF12AndLivesAsLongAsItsOwner()
    {
        List<float> given = [];
        var owner = World.Add(new Node());
        ConsoleCommands.Awaken();
        ConsoleCommands.Register(
            owner,
            new ConsoleCommand("Climb", ["rank"], "Climbs", words => given.Add(ConsoleCommands.Number(words[0])))
        );

        Host.Press(Key.F12);
        foreach (var line in (string[])["Climb", "Climb high", "climb 7"])
        {
            Host.Type(line);
            Host.Press(Key.Enter);
        }
        owner.Destroy();
        Host.Step();

        Assert.DoesNotContain("Climb", ConsoleCommands.Execute("Climb 8"));
        Assert.Equal([7], given);
    }

    [Fact]
    public void AnotherF12PutsTheLineAway()
    {
        ConsoleCommands.Awaken();

        Host.Press(Key.F12);
        Assert.NotNull(Input.Focus);
        Host.Press(Key.F12);

        Assert.Null(Input.Focus);
    }
}
#endif
