namespace Brindlex.App;

/// <summary>Another device has taken over the account. Starting again downloads all that was played there.</summary>
public sealed class ForceRestartController : MasterController
{
    protected override void Created()
    {
        RemoteDataStore.InvalidateLocalInventory();
        Add(new DeadEndView())
            .Initialize(
                new Translateable("force_restart.title"),
                new Translateable("force_restart.body"),
                new Translateable("force_restart.button"),
                () => TransitionToScene(SceneName.Splash)
            );
    }

    protected override void HandleBackButtonPressed() => ApplicationHelper.Quit();
}
