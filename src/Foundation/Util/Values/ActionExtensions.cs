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

    public static bool SafeInvoke<T1, T2>(this Action<T1, T2>? action, T1 parameter1, T2 parameter2)
    {
        action?.Invoke(parameter1, parameter2);
        return action != null;
    }

    public static bool SafeInvoke<T1, T2, T3>(
        this Action<T1, T2, T3>? action,
        T1 parameter1,
        T2 parameter2,
        T3 parameter3
    )
    {
        action?.Invoke(parameter1, parameter2, parameter3);
        return action != null;
    }
}
