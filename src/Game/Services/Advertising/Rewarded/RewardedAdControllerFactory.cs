/*
 * Wires up a RewardedAdController for each placement, with its service, logger, tracker and
 * presenter. The public methods differ in the placement, the location name written to the log, and
 * whether they pass a poll master or an extra logger; the private Get does the assembly. Most
 * callers bring their own logic and animator, while the free soft currency offer builds both here.
 */
using Placement = Brindlex.RefData.RewardedAd.AdPlacement;

namespace Brindlex.Services;

/// <summary>Assembles the controller of each placement. The caller keeps it and calls its <c>Initialize</c>.</summary>
public static class RewardedAdControllerFactory
{
    public static IRewardedAdController GetFreeSoftCurrencyPlacement(
        User user,
        ICommonModalOwner modalOwner,
        IRewardedAdButtonView view,
        string loggingLocation,
        Node pollMaster
    )
    {
        var logic = new FreeCashRewardedAdPlacementLogic();
        // Read once for the animation. The logic works the amount out again when it grants, so the
        // icons show the value from the time the controller was built.
        var reward = logic.RewardToGrant;
        var animator = new RewardedAdModalAnimator(
            modalOwner,
            new CurrencyAdExplosionAnimationHooks(reward.RewardReference, reward.Quantity)
        );
        // Regular is the one placement that RewardedAdsHelper still allows when its record is
        // marked as disabled.
        return Get(user, Placement.Regular, loggingLocation, logic, new(modalOwner, view, animator), pollMaster);
    }

    /// <summary>
    /// Logged as "bank_popup", not under the placement's name. No poll master is passed, so a late
    /// load shows up at the next call of Initialize.
    /// </summary>
    public static IRewardedAdController GetCurrencyPotPlacement(
        User user,
        ICommonModalOwner modalOwner,
        IRewardedAdPlacementLogic logic,
        IRewardedAdButtonView view,
        IRewardedAdRewardAnimator animator
    ) => Get(user, Placement.CurrencyPot, "bank_popup", logic, new(modalOwner, view, animator));

    /// <summary>
    /// The location is the enum member's name, so renaming the member also changes what is logged.
    /// </summary>
    public static IRewardedAdController GetDailyDoubleFinderPlacement(
        User user,
        ICommonModalOwner modalOwner,
        IRewardedAdPlacementLogic logic,
        IRewardedAdButtonView view,
        IRewardedAdRewardAnimator animator
    ) =>
        Get(
            user,
            Placement.DailyDoubleFinder,
            nameof(Placement.DailyDoubleFinder),
            logic,
            new(modalOwner, view, animator)
        );

    public static IRewardedAdController GetFinalBrindlexPlacement(
        User user,
        ICommonModalOwner modalOwner,
        IRewardedAdPlacementLogic logic,
        IRewardedAdButtonView view,
        IRewardedAdRewardAnimator animator
    ) => Get(user, Placement.FinalBrindlex, nameof(Placement.FinalBrindlex), logic, new(modalOwner, view, animator));

    /// <summary>
    /// Takes a poll master, so the button can become ready by itself while that node is active in
    /// the scene.
    /// </summary>
    public static IRewardedAdController GetPowerUpRespinPlacement(
        User user,
        ICommonModalOwner modalOwner,
        IRewardedAdPlacementLogic logic,
        IRewardedAdButtonView view,
        IRewardedAdRewardAnimator animator,
        Node pollMaster
    ) =>
        Get(
            user,
            Placement.PowerupRespin,
            nameof(Placement.PowerupRespin),
            logic,
            new(modalOwner, view, animator),
            pollMaster
        );

    /// <summary>
    /// Logged as "match_end_reward", while the limits are still counted under CollectionEvent.
    /// </summary>
    public static IRewardedAdController GetCollectionEventPointsPlacement(
        User user,
        ICommonModalOwner modalOwner,
        IRewardedAdPlacementLogic logic,
        IRewardedAdButtonView view,
        IRewardedAdRewardAnimator animator
    ) => Get(user, Placement.CollectionEvent, "match_end_reward", logic, new(modalOwner, view, animator));

    public static IRewardedAdController GetQuestionRetryPlacement(
        User user,
        ICommonModalOwner modalOwner,
        IRewardedAdPlacementLogic logic,
        IRewardedAdButtonView view,
        IRewardedAdRewardAnimator animator
    ) => Get(user, Placement.QuestionRetry, nameof(Placement.QuestionRetry), logic, new(modalOwner, view, animator));

    /// <summary>
    /// The extra logger hears of each showing in addition to the usual log entry; null leaves just
    /// the usual one.
    /// </summary>
    public static IRewardedAdController GetAdTheatrePlacement(
        User user,
        ICommonModalOwner modalOwner,
        IRewardedAdPlacementLogic logic,
        IRewardedAdButtonView view,
        IRewardedAdRewardAnimator animator,
        IRewardedAdCustomAdShownLogger? adShownLogger
    ) =>
        Get(
            user,
            Placement.AdTheatre,
            "ads_theatre",
            logic,
            new(modalOwner, view, animator),
            adShownLogger: adShownLogger
        );

    /// <summary>
    /// The placement decides the limits and the location decides the log entries, so the two may
    /// differ.
    /// </summary>
    static RewardedAdController Get(
        User user,
        Placement placement,
        string location,
        IRewardedAdPlacementLogic logic,
        RewardedAdPresenter presenter,
        Node? pollMaster = null,
        IRewardedAdCustomAdShownLogger? adShownLogger = null
    )
    {
        // Shared by the controller and its poller.
        var service = new RewardedAdService(user, placement);
        return new(
            service,
            new(location, adShownLogger),
            new(user, placement),
            logic,
            presenter,
            pollMaster == null ? null : new(service, pollMaster)
        );
    }
}
