namespace Brindlex.App;

/// <summary>The server wants a newer version. The only ways out are its download page and quitting.</summary>
public sealed class ForceUpdateController : MasterController
{
    protected override void Created() =>
        Add(new DeadEndView())
            .Initialize(
                new Translateable("force_update.update_required_title"),
                new Translateable("force_update.update_required_body"),
                new Translateable("force_update.button"),
                () => World.OpenLink(AppStore.ForceUpdateUrl)
            );

    protected override void HandleBackButtonPressed() => ApplicationHelper.Quit();
}
