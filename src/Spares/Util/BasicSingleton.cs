namespace Brindlex.Util;

/// <summary>
/// One object for the whole process, made on first use; its constructor may be private. For the main thread.
/// What must be forgotten with a player or a run belongs in a <see cref="Lifetime"/> instead.
/// </summary>
public abstract class BasicSingleton<T>
    where T : BasicSingleton<T>
{
    public static T Instance => field ??= (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;
}
