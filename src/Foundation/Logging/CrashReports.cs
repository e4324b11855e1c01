namespace Brindlex;

/// <summary>
/// The crash-reporting service of this platform: a file beside the player's data that developers can ask for.
/// </summary>
public static class CrashReports
{
    const long LongestFile = 1 << 20;
    static readonly Lock gate = new();
    static readonly SortedDictionary<string, string> keys = [];

    public static string Location => DataFolder.File("errors.log");

    /// <summary>Goes with every later report, such as the player's id or the environment.</summary>
    public static void SetKey(string key, string value)
    {
        lock (gate)
            keys[key] = value;
    }

    public static void SetUserId(string userId) => SetKey("user_id", userId);

    /// <summary>May be called on any thread. A report that cannot be written only goes to the log.</summary>
    public static void Add(CrashlyticsException error)
    {
        Engine.Log.Error(error);
        Write(error);
    }

    /// <summary>For an error that the log has seen already.</summary>
    public static void Write(Exception error)
    {
        lock (gate)
        {
            try
            {
                if (new FileInfo(Location) is { Exists: true, Length: > LongestFile })
                    File.Move(Location, Location + ".old", overwrite: true);
                File.AppendAllText(
                    Location,
                    Json.Write(
                        new Dictionary<string, object?>
                        {
                            ["time"] = DateTime.UtcNow,
                            ["error"] = error.Message,
                            ["stack"] = error.StackTrace,
                            ["about"] = keys,
                        }
                    ) + "\n"
                );
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Engine.Log.Error(failure.Message);
            }
        }
    }
}
