/*
 * Exercises the older core object, its timers, its web controller and request types, and the
 * settings shipped with the build. Each test gets its own TestGame, disposed afterwards. Web tests
 * queue canned outcomes and then run the game until the callbacks have come, so no server is
 * needed.
 */
using Brindlex.Core;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class OlderControllerTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ACoreDrivesItsTimersOnceItIsInitialisedAndDropsThemWhenItGoes()
    {
        var core = World.Add(new VornCore());
        var calls = 0;
        // The timer is set before the core is initialised. Half a second passes without a call,
        // although the interval is only .05.
        VornTimer.InvokeRepeating(.05f, () => calls++);
        World.Step(.5);
        Assert.Equal((core, 0), (VornCore.Instance, calls));

        core.Initialize();
        List<int> callsByFrame = [];
        for (var frame = 0; frame < 10; frame++)
        {
            World.Frame(.02);
            callsByFrame.Add(calls);
        }
        // The entries are running totals after each frame of .02. The first call lands in the
        // fourth frame, and the total stays at one through the tenth.
        Assert.Equal([0, 0, 0, 1, 1, 1, 1, 1, 1, 1], callsByFrame);

        VornTimer.SetTimeout(.001f, () => calls++);
        core.Destroy();
        World.Step();
        // Updating the controller by hand after the core is gone shows that both the repeating
        // timer and the new timeout were dropped: the total is still 1.
        core.SubroutineController!.Update(0);
        Assert.Equal((null, 1), (VornCore.Instance, calls));
    }

    [Fact]
    public void CannedOutcomesAnswerRequestsInOrderWithoutATransfer()
    {
        var web = new VornWebController(new(TestGame.NoServer));
        List<(bool, bool)> outcomes = [];
        // The queue belongs to the type, not to this controller, so a result left unused would
        // outlive the test. Two results are queued for exactly two requests.
        VornWebController.NextResults.Enqueue(VornWebController.MockResult.SUCCESS);
        VornWebController.NextResults.Enqueue(VornWebController.MockResult.FAILURE);
        for (var sent = 1; sent <= 2; sent++)
        {
            web.Send(
                "x",
                VornRequestType.GET,
                null,
                (success, asked) => outcomes.Add((success, asked!.Handler == null))
            );
            game.RunUntil(() => outcomes.Count == sent);
        }
        Assert.Equal([(true, true), (false, true)], outcomes);
    }

    [Fact]
    public void HandlersAreCalledAroundTheCallback()
    {
        var web = new VornWebController(new(TestGame.NoServer));
        List<string> heard = [];
        // The handlers are added in the reverse of the order expected below, so the result must
        // come from their kind and not from the order of registration.
        web.AddAfterResponseHandler(_ => heard.Add("after"));
        web.AddBeforeResponseHandler(_ => heard.Add("response"));
        web.AddBeforeRequestHandler(_ => heard.Add("request"));
        VornWebController.NextResults.Enqueue(VornWebController.MockResult.SUCCESS);
        web.Send("x", VornRequestType.GET, null, (_, _) => heard.Add("callback"), parseJson: true);
        game.RunUntil(() => heard.Contains("after"));
        Assert.Equal(["request", "response", "callback", "after"], heard);
    }

    [Fact]
    public void WhatWasSentNowhereHasFailed()
    {
        Assert.True(new VornRequest().HasError());
        using var transfer = new Core.Web.VornWWW();
        game.RunUntil(() => transfer.Www.IsDone);
        Assert.NotNull(transfer.Error);
        // A custom error replaces the one the transfer already had, and the text reads as empty.
        transfer.SetCustomError("Given up");
        Assert.Equal(("Given up", ""), (transfer.Error, transfer.Text));
    }

    [Fact]
    public void NothingIsEncryptedWithoutAPassword()
    {
        SettingStore.Set("mystery", "");
        Assert.Throws<InvalidOperationException>(() => FileEncryption.Encrypt("text"));
    }

    [Fact]
    public void TheShippedFilesNameTheBuild()
    {
        Assert.Equal(("production", null), (VornEnvironment.CurrentName(), VornEnvironment.LoadCurrent()));
        Assert.NotEqual("0.0.0", VornSettings.BuildVersion);
    }
}
