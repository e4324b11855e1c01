/*
 * Plays an ad in its own view and makes sure the match continues, whether the ad ends normally or
 * a timeout fires first. Enable stores the continuation and gives the view three callbacks, which
 * arm the named timeout, cancel it, and end the ad. The normal end and the timeout both go through
 * Hide, which runs the continuation once.
 */
namespace Brindlex.MatchScene;

/// <summary>Plays one advertisement between two screens. However that ends, the match goes on exactly once.</summary>
public sealed class InterstitialAdController : BaseController
{
    public const string InterstitialAdTimeoutName = "openInterstitialAd";

    readonly InterstitialAdView view;
    Action? onAdFinish;

    public InterstitialAdController() => view = Add(new InterstitialAdView());

    public void Enable(string location, Action onFinish)
    {
        onAdFinish = onFinish;
        view.Show(Vesker.User.Level);
        view.PlayAd(
            location,
            () => RegisterAdFailsafeTimeout(location),
            UnregisterAdFailsafeTimeout,
            () =>
            {
                Hide();
                BrindlexLogger.EndGameAdDisappear(location);
            }
        );
    }

    /// <summary>
    /// The timeout is held by the shared TimeoutHelper, so without this it could still fire after
    /// the controller is gone.
    /// </summary>
    protected override void Destroyed() => UnregisterAdFailsafeTimeout();

    static void UnregisterAdFailsafeTimeout() => TimeoutHelper.Instance.UnregisterTimeout(InterstitialAdTimeoutName);

    void RegisterAdFailsafeTimeout(string location)
    {
        BrindlexLogger.EndGameAdAppear(location);
        TimeoutHelper.Instance.RegisterTimeout(
            InterstitialAdTimeoutName,
            TimeoutHelper.TIMEOUT_OPEN_INTERSTITIAL_AD,
            () =>
            {
                Hide();
                BrindlexLogger.EndGameAdAppearFailed(location);
            }
        );
    }

    void Hide()
    {
        UnregisterAdFailsafeTimeout();
        if (onAdFinish is { } finish)
        {
            // Cleared before the call, so a second Hide, even one made from inside finish, finds
            // null and does not continue the match again.
            onAdFinish = null;
            CrashManager.RecordInBetweenAdStateIfInGame(false);
            finish();
        }
        view.Hide();
    }
}
