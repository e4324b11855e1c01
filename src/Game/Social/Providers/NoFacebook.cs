/*
 * Acts as a social network that starts up but lets nobody in: LogIn, Get and AppRequest all end in
 * Refuse, which posts a failed result.
 */
namespace Brindlex.Social;

public sealed class NoFacebook : IFacebook
{
    public bool IsInitialized { get; private set; }
    public FacebookToken? CurrentAccessToken => null;

    public void Init(Action onInitialized) =>
        World.Post(() =>
        {
            // Set before the callback, so that code run by it already finds the network
            // initialized.
            IsInitialized = true;
            onInitialized();
        });

    public void LogIn(IReadOnlyList<string> permissions, Action<GraphResult> onDone) => Refuse(onDone);

    public void LogOut() { }

    public void Get(string path, Dictionary<string, string> parameters, Action<GraphResult> onDone) => Refuse(onDone);

    public void AppRequest(string title, string message, IReadOnlyList<string> filters, Action<GraphResult> onDone) =>
        Refuse(onDone);

    static void Refuse(Action<GraphResult> onDone) =>
        World.Post(() => onDone(new GraphResult(Error: "Not signed in.")));
}
