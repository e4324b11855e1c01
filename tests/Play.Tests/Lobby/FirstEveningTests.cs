using Brindlex.Shop;

namespace Brindlex.Play.Tests;

public sealed class FirstEveningTests
{
    [Fact]
    public void AGuestsProfileHasAllItsFigures()
    {
        using var game = PlayedGame.Undisturbed(level: 2);
        game.Tap("Profile");
        game.WaitFor("Dress up");
        game.Until(() => !game.Host.Shows("Loading"));
        Assert.Contains("Backstage", game.Host.ShownTexts());
        Assert.DoesNotContain("N/A", game.Host.ShownTexts());
    }

    [Fact]
    public void ADoubleClickLeavesOpenWhatItOpened()
    {
        using var game = PlayedGame.Undisturbed(level: 2);
        var corner = new Engine.Vec2(-315, -560);
        game.Tap("BankInfo");
        game.Host.Step(.1);
        game.Host.TapAt(corner);
        game.Host.Step(1);
        var bank = game.WaitFor<ZDBankModal>();

        game.Host.TapAt(corner);
        game.Until(() => !bank.Active);
    }
}
