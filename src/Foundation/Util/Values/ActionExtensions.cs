namespace Brindlex.Util;

public static class ActionExtensions
{
    public static Action Empty { get; } = () => { };

    /// <summary>Forgets the action before calling it, so that it runs once even if it leads back here.</summary>
    public static void InvokeOnce(ref Action? action)
    {
        var due = action;
        action = null;
        due?.Invoke();
    }

    /// <summary>Calls the action when there is one, and tells whether there was.</summary>
    public static bool SafeInvoke(this Action? action)
    {
        action?.Invoke();
        return action != null;
    }

    public static bool SafeInvoke<T>(this Action<T>? action, T parameter)
    {
        action?.Invoke(parameter);
        return action != null;
    }
}
