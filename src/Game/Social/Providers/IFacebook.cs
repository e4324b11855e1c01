namespace Brindlex.Social;

/// <summary>The social network. Every callback comes, and in a later frame.</summary>
public interface IFacebook
{
    bool IsInitialized { get; }

    /// <summary>None while nobody is logged in.</summary>
    FacebookToken? CurrentAccessToken { get; }

    void Init(Action onInitialized);
    void LogIn(IReadOnlyList<string> permissions, Action<GraphResult> onDone);
    void LogOut();

    /// <summary>Only a network that advertises has a use for it.</summary>
    void SetAdvertiserTrackingEnabled(bool enabled) { }

    void Get(string path, Dictionary<string, string> parameters, Action<GraphResult> onDone);
    void AppRequest(string title, string message, IReadOnlyList<string> filters, Action<GraphResult> onDone);
}

public sealed record FacebookToken(string UserId, string Text, DateTime Expires, IReadOnlyList<string> Permissions);

/// <param name="Picture">A requested picture: the name of a shipped portrait, or the file that it was saved to.</param>
public sealed record GraphResult(
    string RawResult = "{}",
    string? Picture = null,
    string? Error = null,
    bool Cancelled = false
)
{
    public bool Succeeded => string.IsNullOrEmpty(Error) && !Cancelled;

    /// <summary>A text of the reply; none when it is missing or the reply cannot be read.</summary>
    public string? Field(string key)
    {
        try
        {
            return Json.Parse(RawResult).SafeGetString(key, null);
        }
        catch (Exception error) when (error is System.Text.Json.JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
