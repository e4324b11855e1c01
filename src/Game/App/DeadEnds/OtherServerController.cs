namespace Brindlex.App;

/// <summary>The game on this device is played on another server than the one it was started with. Nothing of it is touched.</summary>
public sealed class OtherServerController : MasterController
{
    protected override void Created()
    {
        AuthenticationStore.SetupToken(null);
        var home = HomeServer.Address;
        Add(new DeadEndView())
            .Initialize(
                new Translateable("other_server.title"),
                home == "" ? new Translateable("other_server.own_body") : new Translateable("other_server.body", home),
                new Translateable("other_server.button"),
                ApplicationHelper.Quit
            );
    }

    protected override void HandleBackButtonPressed() => ApplicationHelper.Quit();
}
