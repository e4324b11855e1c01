namespace Brindlex.App;

/// <summary>What the root object needs of whoever shows the scenes.</summary>
public interface ISceneLoader
{
    string? ActiveScene { get; }

    /// <summary>Covers the screen and passes through the loader. Ignored while another change runs.</summary>
    void FadeInToNextLevel(string scene);

    /// <summary>Replaces all scenes at once.</summary>
    void Load(string scene);
}
