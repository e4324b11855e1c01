/*
 * Checks how rewarded advertisements are shown, rewarded and limited, with the test class itself
 * acting as the panel that displays them. Start brings up the service, Show asks for an
 * advertisement, and the panel keeps the closing callback so that the test decides whether it was
 * watched to the end. Callbacks and the state of the sound are written to one list, which makes
 * their order the thing that is compared. One test swaps in BrokenService to play through a
 * failure.
 */
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Services;
using Brindlex.Services.Pravo;
using Placement = Brindlex.RefData.RewardedAd.AdPlacement;

namespace Brindlex.Game.Tests;

public sealed class AdvertisementTests : IDisposable, IAdPanel
{
    readonly TestGame game = new();
    readonly List<string> heard = [];
    /// <summary>
    /// Set when the panel is opened, so a test may call it only after Show has reached the panel.
    /// </summary>
    Action<bool>? close;

    public AdvertisementTests()
    {
        RewardedAdStore.Set(
            new RewardedAd
            {
                Reference = "regular",
                MinutesPerPeriod = 10,
                MaxAdsPerPeriod = 2,
                SpendLimit = 100,
            }
        );
        HouseAds.Panel = this;
    }

    public void Dispose()
    {
        // The panel is a static reference to this instance and has to be cleared before the next
        // test.
        HouseAds.Panel = null;
        game.Dispose();
    }

    void IAdPanel.Show(bool rewarded, Action<bool> onClosed) => close = onClosed;

    void Listen() => heard.Add(Audio.Silenced ? "silent" : "sound");

    void Start()
    {
        var ready = false;
        AdManager.Initialize(PravoInterface.Initialize(() => ready = true));
        // Nothing may be ready before the first step, neither the callback nor an advertisement.
        // As ready is still false here, the load is really attempted.
        Assert.False(ready || AdManager.LoadRewardedAd());
        while (!ready)
            World.Step(0.1);
    }

    void Show(Action? whenRewarded = null) =>
        AdManager.ShowRewardedAd(
            game.User,
            Placement.Regular,
            whenRewarded ?? (() => heard.Add("rewarded")),
            () => heard.Add("closed"),
            () => heard.Add("unable")
        );

    [Fact]
    public void OnlyWatchingToTheEndIsRewardedAndAFailingCallbackRunsOnce()
    {
        Start();
        Assert.True(AdManager.LoadRewardedAd());
        // In the first round the reward callback throws, which must be reported once and must not
        // hold back "closed" or the return of the sound. In the second the advertisement is left
        // early, so the callback does not run and the single report stays the only one.
        foreach (var watched in new[] { true, false })
        {
            game.RunUntil(AdManager.RewardedAdReady);
            Show(() => throw new InvalidOperationException("rewarded"));
            Listen();
            close!(watched);
            World.Step(0.1);
            Listen();
        }
        Assert.Equal(["silent", "closed", "sound", "silent", "closed", "sound"], heard);
        Assert.Equal(["PravoInterface: rewarded"], game.Reports);
    }

    [Fact]
    public void AServiceThatNeverStartsAndFailsToDisplayLeavesTheGamePlayable()
    {
        // Has to be in place before Start, which initialises whatever service is set. This one
        // never announces that it is ready, so Start can finish only if the game stops waiting on
        // its own.
        Ads.Sdk = new BrokenService();
        Start();
        // The state around an advertisement is kept only while a match is on, so without this the
        // last assertion would hold trivially.
        CrashManager.RecordInGame(true);
        Show();
        Listen();
        World.Step(0.1);
        Listen();
        // The service reports the failure inside Show, yet "silent" comes before "unable": the
        // game hears of it only with the next step.
        Assert.Equal(["silent", "unable", "sound"], heard);
        Assert.False(CrashManager.WasBetweenAd);
    }

    [Fact]
    public void APeriodStartsWithItsFirstAdvertisementAndEndsStrictlyAfterItsMinutes()
    {
        // The period is tested at its exact edge, which a running clock would overshoot.
        SystemTime.Freeze();
        RewardedAdsHelper.TrackWatchedRewardedAd(Placement.Regular);
        Assert.True(RewardedAdsHelper.ShouldShowRewardedAd(game.User, Placement.Regular));
        SystemTime.Travel(RewardedAdsHelper.GetFirstWatchTime(Placement.Regular).AddMinutes(10) - SystemTime.Now);
        // Exactly 10 minutes after the first, this still falls into the same period and uses up
        // its limit of 2. One second later a new period may begin, so showing is allowed again.
        RewardedAdsHelper.TrackWatchedRewardedAd(Placement.Regular);
        Assert.False(RewardedAdsHelper.ShouldShowRewardedAd(game.User, Placement.Regular));
        SystemTime.Travel(TimeSpan.FromSeconds(1));
        Assert.True(RewardedAdsHelper.ShouldShowRewardedAd(game.User, Placement.Regular));
    }

    sealed class BrokenService : IAdSdk
    {
        bool tried;

        /// <summary>
        /// Subscribers are accepted and forgotten, so nobody ever learns that the service has
        /// started.
        /// </summary>
        public event Action<AdsSdkConfiguration>? Initialized
        {
            add { }
            remove { }
        }
        public event Action<SdkAdEvent>? AdEvent;

        public string Version => "";

        public AdsSdkConfiguration Configuration => new();
        public bool HasUserConsent { get; set; }
        public bool DoNotSell { get; set; }

        public void ShowConsentFlowForExistingUser(Action onFinished) { }

        public void Initialize(string sdkKey, List<string?> unitIds, string userId, bool verboseLogging) { }

        public void Load(AdType format, string unitId) { }

        /// <summary>
        /// Claims to be ready until the first attempt, so that the game does try to show something,
        /// and never again afterwards.
        /// </summary>
        public bool IsReady(AdType format, string unitId) => !tried;

        public void HideBanner(string unitId) { }

        public float GetAdaptiveBannerHeight(float width) => 0;

        public void Show(AdType format, string unitId)
        {
            // Set before the event, so a handler that asks at once whether another advertisement
            // is ready gets no for an answer.
            tried = true;
            AdEvent?.Invoke(new SdkAdEvent(format, SdkEventKind.DisplayFailed, unitId, new AdInfo(), new ErrorInfo()));
        }
    }
}
