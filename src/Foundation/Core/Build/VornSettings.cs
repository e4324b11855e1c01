/*
 * Gives static access to one set of build values, read from shipped JSON on first use and then
 * kept for the life of the process. Every property forwards to that single instance, so a value
 * set through one is seen by all later readers. Setters change memory only; nothing here writes
 * the file back.
 */
namespace Brindlex.Core;

/// <summary>What the shipped file "VornSettings.json" says of the build. The game reads only the version and the store.</summary>
public static class VornSettings
{
    /// <summary>
    /// The initial values are what remains for each key that the JSON leaves out.
    /// </summary>
    sealed class Values
    {
        public string[] ScenesToBuild { get; set; } = [];
        /// <summary>
        /// BuildSettings.Version shows this text when the file names no version.
        /// </summary>
        public string BuildVersion { get; set; } = "0.0.0";
        public bool BuildPlatformAmazon { get; set; }
        public bool BuildPlatformAmazonSandbox { get; set; }
        public string IOSSKU { get; set; } = "";
        public string MacSKU { get; set; } = "";
        /// <summary>
        /// The only flag that is on unless the file turns it off.
        /// </summary>
        public bool SupportsPlatformiOS { get; set; } = true;
        public bool SupportsPlatformMac { get; set; }
        public bool SupportsPlatformAndroid { get; set; }
        public bool SupportsPlatformAmazon { get; set; }
        public bool SupportsFacebook { get; set; }
    }

    /// <summary>
    /// The first access reads the file, and later ones reuse the result. A missing file is read as
    /// "{}", which yields an object with all its defaults, so callers need no check for it.
    /// </summary>
    static Values Instance => field ??= Json.Read<Values>(Shipped.Text("VornSettings.json") ?? "{}")!;

    /// <summary>
    /// Hands out the stored array itself, not a copy: changing an element of it changes the
    /// setting.
    /// </summary>
    public static string[] ScenesToBuild
    {
        get => Instance.ScenesToBuild;
        set => Instance.ScenesToBuild = value;
    }
    public static string BuildVersion
    {
        get => Instance.BuildVersion;
        set => Instance.BuildVersion = value;
    }
    public static bool BuildPlatformAmazon
    {
        get => Instance.BuildPlatformAmazon;
        set => Instance.BuildPlatformAmazon = value;
    }
    public static bool BuildPlatformAmazonSandbox
    {
        get => Instance.BuildPlatformAmazonSandbox;
        set => Instance.BuildPlatformAmazonSandbox = value;
    }
    public static string IOSSKU
    {
        get => Instance.IOSSKU;
        set => Instance.IOSSKU = value;
    }
    public static string MacSKU
    {
        get => Instance.MacSKU;
        set => Instance.MacSKU = value;
    }
    public static bool SupportsPlatformiOS
    {
        get => Instance.SupportsPlatformiOS;
        set => Instance.SupportsPlatformiOS = value;
    }
    public static bool SupportsPlatformMac
    {
        get => Instance.SupportsPlatformMac;
        set => Instance.SupportsPlatformMac = value;
    }
    public static bool SupportsPlatformAndroid
    {
        get => Instance.SupportsPlatformAndroid;
        set => Instance.SupportsPlatformAndroid = value;
    }
    public static bool SupportsPlatformAmazon
    {
        get => Instance.SupportsPlatformAmazon;
        set => Instance.SupportsPlatformAmazon = value;
    }
    public static bool SupportsFacebook
    {
        get => Instance.SupportsFacebook;
        set => Instance.SupportsFacebook = value;
    }

    /// <summary>
    /// Writes into the existing array and cannot lengthen it. An index outside it throws, as any
    /// does while the array is still the empty default.
    /// </summary>
    public static void SetSceneToBuild(int index, string value) => ScenesToBuild[index] = value;

    /// <summary>For an editor that saves these settings; the game never does.</summary>
    public static void DirtyEditor() { }
}
