using System.Collections.Concurrent;

namespace Brindlex.Engine;

/// <summary>Scenes by name. A scene is a node that fills the canvas; it is made anew each time it is loaded.</summary>
public static class Scenes
{
    static readonly ConcurrentDictionary<string, Func<Node>> makers = new();

    /// <summary>Empty before the first scene.</summary>
    public static string ActiveName => World.Loop.Scenes.ActiveName;

    public static void Register(string name, Func<Node> make) => makers[name] = make;

    public static bool IsRegistered(string name) => makers.ContainsKey(name);

    /// <summary>At the end of the frame, or of the one in which it is released: the scene replaces all others, or is added on top.</summary>
    public static SceneLoad Load(string name, bool additive = false, bool held = false)
    {
        if (!makers.TryGetValue(name, out var make))
            throw new ArgumentException($"There is no scene \"{name}\".", nameof(name));
        return World.Loop.Scenes.Add(new(name, make, additive) { Held = held });
    }
}
