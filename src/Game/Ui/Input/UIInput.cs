namespace Brindlex.Ui;

/// <summary>The switch for touches and keys. Whoever may overlap with others takes a reason from <see cref="InputManager"/> instead.</summary>
public static class UIInput
{
    public static bool IsEnabled => Input.Enabled;

    public static void Enable() => Input.Enabled = true;

    public static void Disable() => Input.Enabled = false;
}
