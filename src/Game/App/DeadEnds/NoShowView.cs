namespace Brindlex.App;

/// <summary>Shown in place of the game when that cannot run: it needs no store and writes nothing.</summary>
public sealed class NoShowView : Node
{
    /// <param name="texts">What the keys of its title, body and button begin with.</param>
    public NoShowView(string texts) =>
        Add(new DeadEndView())
            .Initialize(
                new Translateable(texts + ".title"),
                new Translateable(texts + ".body", DataFolder.Path),
                new Translateable(texts + ".button"),
                World.Quit
            );

    protected override void Update()
    {
        if (Input.Released(Key.Escape))
            World.Quit();
    }
}
