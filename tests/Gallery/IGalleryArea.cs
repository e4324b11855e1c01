namespace Brindlex.Gallery;

/// <summary>The views of one area of the game. Every class that implements this is found by itself.</summary>
interface IGalleryArea
{
    /// <summary>Each maker builds its view with made-up data, in a world that is running and empty.</summary>
    void Register(Dictionary<string, Func<Node>> views);
}
