namespace Brindlex;

/// <summary>
/// Holds what the static facades remember, so that it is dropped whole and nobody has to reset it. A facade keeps its
/// fields in a class of its own and reaches them through <c>static State Held => Lifetime.Player.Of&lt;State&gt;();</c>
/// A callback that may come late should use the object that it started with, not ask for it again.
/// </summary>
public sealed class Lifetime
{
    readonly Dictionary<Type, object> states = [];
    readonly Stack<Action> endings = [];

    /// <summary>Ends when the game shuts down.</summary>
    public static Lifetime Run { get; private set; } = new();

    /// <summary>Ends when the data is wiped, when another account is signed in to, and with the run.</summary>
    public static Lifetime Player { get; private set; } = new();

    public bool Ended { get; private set; }

    /// <summary>This lifetime's one object of the type, made at first use. One that is disposable is disposed at the end.</summary>
    public T Of<T>()
        where T : class, new()
    {
        if (states.TryGetValue(typeof(T), out var held))
            return (T)held;

        var state = new T();
        states[typeof(T)] = state;
        if (state is IDisposable disposable)
            OnEnd(disposable.Dispose);
        return state;
    }

    /// <summary>For what dropping cannot undo, such as a subscription. The last one registered runs first.</summary>
    public void OnEnd(Action ending) => endings.Push(ending);

    public static void EndPlayer()
    {
        Player.End();
        Player = new();
    }

    public static void EndRun()
    {
        EndPlayer();
        Run.End();
        Run = new();
    }

    void End()
    {
        Ended = true;
        while (endings.TryPop(out var ending))
            ending();
    }
}
