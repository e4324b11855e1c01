#if DEBUG
using Brindlex.App;
using Brindlex.Events;

namespace Brindlex.Play.Tests;

public sealed class PreviewTests
{
    [Fact]
    public void WhoeverWritesContentReachesItFromTheConsole()
    {
        using var game = PlayedGame.Undisturbed(level: 2, server: options => options with { Timetables = null });

        Give("Level 47", () => game.User.Level == 47);
        Give("Coins 123456", () => game.User.SoftCurrency == 123456);
        Give("Gems 77", () => game.User.HardCurrency == 77);
        Give("Finds 3", () => Data.PlayerCollectibleStore.AllCollectibles.Exists(find => find.Quantity == 3));
        Assert.Equal("", ConsoleCommands.Execute("Open future"));
        game.Until(() => game.Host.Shows("Year 3000"));
        Assert.Contains("No stage", ConsoleCommands.Execute("Open atlantis"));

        // Neither is on that day.
        foreach (var (name, shown) in new[] { ("safari", nameof(EventRoomModal)), ("sweet_shop", "Sweet Shop") })
        {
            Assert.Equal("", ConsoleCommands.Execute("Open " + name));
            game.WaitFor(shown);
            game.DismissPopUps();
        }

        void Give(string line, Func<bool> isDone)
        {
            Assert.Equal("", ConsoleCommands.Execute(line));
            Assert.True(isDone(), line);
            game.Step(5);
            game.DismissPopUps();
        }
    }
}
#endif
