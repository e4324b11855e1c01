/*
 * Shows how far the player has come on one mountain and plays the pour of new points into it. Show
 * sets the resting state from the participation; FillUp starts Pour, a routine that climbs to each
 * claimable tier, grants it and waits for its prizes to be shown, then climbs to the points that
 * remain and reports through OnFillUp. MountainProgress moves the light and the indicator
 * together. Thresholds in the rewards are absolute, while the scale and the indicator count from
 * the mountain's foot, so MinBucketPoints is taken off in between.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>One bucket as a mountain that lights up from its foot, and pays each tier that the light reaches.</summary>
public sealed partial class JourneyCollectionBucketView : Node
{
    const float FILL_UP_TIME = .5f;

    readonly JourneyCollectionBucketData data;
    readonly List<EventReward> regularRewards;
    readonly MountainScale scale;

    /// <summary>For each tier its views, the premium one first.</summary>
    readonly List<List<JourneyCollectionRewardView>> tiers = [];

    readonly JourneyCollectionPointIndicator pointIndicator;
    readonly ZButton unlockPremiumButton;
    readonly Node litPart;
    /// <summary>
    /// Points not yet poured. Show and FillUp set it, and each Climb lowers it to what will be
    /// left.
    /// </summary>
    int pointsToAdd;

    public bool Full => MountainProgress >= 1;

    /// <summary>
    /// The height of the light, from 0 at the foot to 1 at the summit. Setting it also shows the
    /// indicator again below the summit, so whoever wants it hidden must hide it afterwards.
    /// </summary>
    public float MountainProgress
    {
        get;
        private set
        {
            field = value;
            litPart.Place = new(0, (1, value), 0, 0);
            pointIndicator.SetPosition(value);
            pointIndicator.SetVisible(value < 1);
        }
    }

    PlayerEventParticipation Participation => data.Participation;
    /// <summary>
    /// An absolute number of points. It needs at least one regular reward, as the index throws on
    /// an empty list.
    /// </summary>
    int TotalBucketPoints => regularRewards[^1].PointThreshold;
    IEnumerable<JourneyCollectionRewardView> RewardViews => tiers.SelectMany(views => views);

    /// <summary>Tiers can be claimed beyond the points seen, when the player left during a climb.</summary>
    public static int PointsReached(PlayerEventParticipation participation) =>
        Math.Max(participation.LastPointsSeen, participation.LastTierClaimed);

    public void Show(int pointsToAdd)
    {
        this.pointsToAdd = pointsToAdd;
        var reached = PointsReached(Participation);
        var progress = Math.Max(0, reached - data.MinBucketPoints);
        MountainProgress = Participation.LastTierClaimed < TotalBucketPoints ? scale.HeightOf(progress) : 1;
        // Has to follow MountainProgress, whose setter has just shown the indicator at height 0.
        // With a foot at 500 and 300 points reached, the mountain stays dark and without a
        // counter.
        if (reached < data.MinBucketPoints)
            pointIndicator.SetVisible(false);
        pointIndicator.Initialize(scale.NextThreshold(progress), progress);
        UpdateBucketView();
    }

    public void OnFocusLost() => pointIndicator.SetVisible(false);

    public void FillUp(int pointsToAdd)
    {
        this.pointsToAdd = pointsToAdd;
        Run(Pour());
    }

    /// <summary>
    /// Hands over UpdateBucketView as what follows an unlock, so that the locks and the unlock
    /// button are brought up to date. Does nothing in a collection without premium rewards.
    /// </summary>
    public void ShowPremiumRewardsModal()
    {
        if (data.ShouldShowPremiumRewards)
            data.ShowPremiumRewardsModal(UpdateBucketView);
    }

    public void UpdateBucketView()
    {
        unlockPremiumButton.Active = data.ShouldShowPremiumRewards && !Participation.PremiumUnlocked;
        // No prize is ringed while the mountain before is unfinished, nor once every threshold
        // here is met.
        var next =
            Participation.LastTierClaimed < data.MinBucketPoints
                ? null
                : regularRewards.Find(reward => !Participation.MetPointThreshold(reward));
        foreach (var view in RewardViews)
        {
            view.UpdateRewardView(JourneyCollectionRewardViewDataFactory.Get(Participation, view.ClaimableReward));
            view.IsNext = view.ClaimableReward == next;
        }
    }

    IEnumerator Pour()
    {
        SetPremiumButtonsInteractable(false);
        for (var index = 0; index < tiers.Count; index++)
        {
            // The list is made before the claim, because granting changes what IsClaimable answers
            // and the same views are still needed for their animation.
            if (tiers[index].Where(view => view.ClaimableReward.IsClaimable()).ToList() is { Count: > 0 } claimable)
                yield return ClaimTier(index, claimable);
        }

        // After the climbs above, this is what lies beyond the last tier claimed. With 1300 points
        // earned and a summit at 1000, 300 go back to the room; with 700 earned, the last climb
        // uses up the rest and 0 go back.
        var left = pointsToAdd;
        if (Participation.PointsEarned < TotalBucketPoints)
        {
            var progress = Participation.PointsEarned - data.MinBucketPoints;
            pointIndicator.SetMaxPoints(scale.NextThreshold(progress));
            yield return Climb(progress, scale.HeightOf(progress), pointsLeft: 0);
            // Recorded only when the points end on this mountain. After a full one,
            // LastTierClaimed carries the progress, which is why PointsReached takes the larger of
            // the two.
            Participation.SetLastPointsSeen(Participation.PointsEarned);
            left = 0;
        }
        SetPremiumButtonsInteractable(true);
        data.OnFillUp(left);
    }

    IEnumerator ClaimTier(int index, List<JourneyCollectionRewardView> views)
    {
        var threshold = regularRewards[index].PointThreshold;
        var progress = threshold - data.MinBucketPoints;
        // The counter runs up to this tier's own threshold, so it reads full on arrival.
        pointIndicator.SetMaxPoints(progress);
        yield return Climb(progress, scale.HeightOfTier(index), Participation.PointsEarned - threshold);

        // Before Grant, so that the level remembered is the one from before the prizes.
        data.FollowUps.RememberLevel();
        Grant(views);
        Audio.Play("finalResultsAwarded");
        foreach (var view in views)
        {
            // One flag for each view: the next prize waits until the follow-ups of this one are
            // done. If the view has left the scene nothing is shown, and the routine waits here
            // until StopRoutines ends it.
            var shown = false;
            view.AnimateClaim(() =>
            {
                if (ActiveInScene)
                    data.FollowUps.Show(view.Reward, () => shown = true);
            });
            yield return Wait.Until(() => shown);
        }
        pointIndicator.SetMaxPoints(scale.NextThreshold(progress));
        UpdateBucketView();
    }

    /// <summary>
    /// Starts the counter, the sound and the button's text beside the light, and returns only the
    /// light's tween for the caller to wait on. With 200 to pour and 100 left after the tier, the
    /// text runs from 200 to 100, and the next climb starts at 100.
    /// </summary>
    Tween Climb(int progress, float height, int pointsLeft)
    {
        data.UpdateText(pointsToAdd, pointsLeft);
        pointsToAdd = pointsLeft;
        pointIndicator.TweenPoints(progress, FILL_UP_TIME);
        Audio.Play("playerPointsUpdating");
        return this.Animate(MountainProgress, height, FILL_UP_TIME, value => MountainProgress = value);
    }

    // Together: only the regular reward records that the tier is claimed, and without it the premium one would be paid again.
    static void Grant(List<JourneyCollectionRewardView> views)
    {
        using (var transaction = new Transaction())
        {
            views.ForEach(view => view.ClaimableReward.GrantIfClaimable(Vesker.User));
            transaction.Commit();
        }
        // Logged after the commit, so a grant that throws leaves no entry.
        foreach (var view in views.Where(view => view.Reward != null))
            BrindlexLogger.EventRewardGiven(new GrantedEventReward(view.ClaimableReward, view.Reward!));
    }

    void SetPremiumButtonsInteractable(bool interactable)
    {
        unlockPremiumButton.Usable = interactable;
        foreach (var view in RewardViews.OfType<PremiumJourneyCollectionRewardView>())
            view.SetInteractable(interactable);
    }
}
