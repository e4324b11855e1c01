namespace Brindlex.Engine;

/// <summary>The scenes of a world, and those that are to come.</summary>
sealed class SceneChanges
{
    readonly List<Node> loaded = [];
    readonly List<SceneLoad> coming = [];
    Node? active;

    /// <summary>The spare instances of each template; they go with the scenes.</summary>
    public Dictionary<Delegate, Stack<Node>> Pools { get; } = [];
    public string ActiveName => active?.Name ?? "";
    public Node Active => active ??= Open("");

    public SceneLoad Add(SceneLoad load)
    {
        coming.Add(load);
        return load;
    }

    public void Step(Loop loop)
    {
        if (coming.Find(static load => !load.Held) is not { } load)
            return;
        coming.Remove(load);
        try
        {
            if (!load.Additive)
                CloseAll(loop);
            var scene = Open(load.Name);
            active ??= scene;
            // What the scene's maker adds to the world lies above the scene's own look.
            scene.Active = false;
            scene.Add(load.Make()).ToBack();
            scene.Active = true;
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
        load.Done = true;
    }

    Node Open(string name)
    {
        var scene = World.Root.Add(new Node { Name = name });
        scene.SiblingIndex = loaded.Count;
        loaded.Add(scene);
        return scene;
    }

    void CloseAll(Loop loop)
    {
        foreach (var scene in loaded)
            scene.Destroy();
        foreach (var spare in Pools.Values.SelectMany(spares => spares))
            spare.Destroy();
        Pools.Clear();
        loop.Lives.BuryDoomed();
        loaded.Clear();
        active = null;
    }
}
