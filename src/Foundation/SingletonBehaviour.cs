namespace Brindlex;

/// <summary>A node of which there is one in a run of the game: made at its first use, and kept beside the scenes.</summary>
public abstract class SingletonBehaviour<T> : Node
    where T : SingletonBehaviour<T>, new()
{
    sealed class Holder : IDisposable
    {
        public T? Node { get; set; }

        public void Dispose() => Node?.Destroy();
    }

    public static T Instance
    {
        get
        {
            var held = Lifetime.Run.Of<Holder>();
            return held.Node.Exists() ? held.Node : held.Node = World.Keep(new T());
        }
    }
}
