namespace Brindlex.Core;

/// <summary>The build pipeline's own notes on an environment. The servers are in <see cref="BuildEnvironment"/>.</summary>
public sealed record VornEnvironment(string AndroidHome = "/Vorn/AndroidSDK")
{
    const string DefaultEnvironment = "production";

    public static string CurrentName()
    {
        if (Shipped.Text("environment") is { Length: > 0 } name)
            return name.Trim();
        Log.Error("Could not load vorn environment");
        return DefaultEnvironment;
    }

    public static VornEnvironment? LoadCurrent() =>
        Shipped.Text($"ScriptableObjects/VornConfig/{CurrentName()}.json") is { } text
            ? Json.Read<VornEnvironment>(text)
            : null;
}
