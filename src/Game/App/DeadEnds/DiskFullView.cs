namespace Brindlex.App;

/// <summary>Shown in place of the game, which has ended: it needs no store and writes nothing.</summary>
public sealed class DiskFullView : Node
{
    public DiskFullView() =>
        Add(new DeadEndView())
            .Initialize(
                new Translateable("disk_full.title"),
                new Translateable("disk_full.body"),
                new Translateable("disk_full.button"),
                World.Quit
            );

    protected override void Update()
    {
        if (Input.Released(Key.Escape))
            World.Quit();
    }
}
