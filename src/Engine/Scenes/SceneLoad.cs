namespace Brindlex.Engine;

/// <summary>A scene on its way in. A routine can wait for it.</summary>
public sealed class SceneLoad : IAwaited
{
    internal SceneLoad(string name, Func<Node> make, bool additive)
    {
        Name = name;
        Make = make;
        Additive = additive;
    }

    public string Name { get; }

    /// <summary>While true the scene waits.</summary>
    public bool Held { get; set; }
    public bool Done { get; internal set; }

    internal Func<Node> Make { get; }
    internal bool Additive { get; }
}
