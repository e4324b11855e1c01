using Brindlex.Analytics;
using Brindlex.Services.Pravo;

namespace Brindlex.Services.Tests;

public sealed class AttributionTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 9, 1, 0)]
    [InlineData(0, 120, 6, 0)]
    [InlineData(10, 60, 14, 1)]
    [InlineData(1.99f, 200, 12, 0)]
    [InlineData(60, 250, 42, 2)]
    [InlineData(110, 10, 45, 2)]
    [InlineData(1000, 1, 63, 2)]
    public void TheConversionValueFollowsSpendingAndLevelForThirtyDays(float spent, int level, int value, int coarse)
    {
        // Both inputs count: spending 10 at level 60 gives 14 and coarse value 1, while 1.99 at
        // level 200 gives only 12 and coarse value 0.
        Attribution.TrackUsdRevenue(spent);
        Attribution.TrackUserLevel(level);
        // Thirty days are 720 hours, so this lands one hour past the end, and the 100 reported
        // next must leave both values as they were.
        SystemTime.Travel(TimeSpan.FromHours(721));
        Attribution.TrackUsdRevenue(100);
        Assert.Equal((value, coarse), (Attribution.ConversionValue, Attribution.CoarseConversionValue));
    }

    [Theory]
    [InlineData("Brindlex Presents", 1)]
    [InlineData("brindlex presents", 0)]
    [InlineData("organic", 0)]
    public void ThePromotionsNetworkBringsOneLetterEver(string network, int letters)
    {
        // The network's name must match in case too: the lower-case spelling brings no letter.
        Attribution.Sdk = new LocalAttribution(new() { Network = network });
        InstallAttribution.Setup("", AttributionEnvironment.Sandbox);
        DeepLinking.CheckForRewards();
        // A second check must not add a second letter.
        DeepLinking.CheckForRewards();
        Assert.Equal(letters, MailboxMessageStore.Count);
        Assert.All(
            MailboxMessageStore.All,
            letter => Assert.Contains("mailbox.deep_link_reward_message_title", Json.Write(letter))
        );

        // Once read and seen, the letter no longer counts. The next check must not bring it back,
        // so the reward has to be remembered apart from the mailbox.
        MailboxMessageStore.SetAllReadAndSeen();
        DeepLinking.CheckForRewards();
        Assert.Equal(0, MailboxMessageStore.Count);
    }

    [Fact]
    public void TheTrackingStatusAndAnOpenedPushMessageAreEachLoggedOnce()
    {
        var logged = new List<string>();
        CallbackManager.RegisterCallback("test", jsonEventAction: record => logged.Add(record.Name));
        // Looks like a start from a push message, and has to be in place before Init reads it.
        LaunchIntent.Extras = new() { ["origin"] = "vorn", ["uid"] = "m1" };
        for (var i = 0; i < 2; i++)
        {
            AppTrackingTransparencyHelper.ShowModal();
            PushEventLogger.Instance.Init();
        }
        Assert.Equal(["app_tracking_status_change", "notification_interacted"], logged);
    }

    [Theory]
    [InlineData(ConsentDialogState.DoesNotApply, false, ConsentStatus.NotRequired, 0)]
    [InlineData(ConsentDialogState.Applies, true, ConsentStatus.Consented, 1)]
    [InlineData(ConsentDialogState.Applies, false, ConsentStatus.NotConsented, 1)]
    [InlineData(ConsentDialogState.Unknown, true, ConsentStatus.Unknown, 2)]
    public void ConsentIsAskedForOnceWhereTheRulesApply(
        ConsentDialogState rules,
        bool answer,
        ConsentStatus status,
        int questions
    )
    {
        var asked = 0;
        // The increment makes the left side true each time, so this counts the question and
        // returns the given answer.
        Ads.Sdk = new HouseAds { Rules = rules, AskForConsent = () => ++asked > 0 && answer };
        Ads.Initialize([], "1", enableVerboseLogging: false);
        World.Step(.1);
        // Asks again after Initialize has had its chance. A settled answer must not lead to a
        // second question, but with the rules unknown both calls ask, and even a yes leaves the
        // status Unknown.
        Ads.GetConsentIfApplicable();
        World.Step(.1);
        Assert.Equal((status, questions), (GdprHandler.GetCurrentGdprStatus(), asked));
        Ads.Shutdown();
    }
}
