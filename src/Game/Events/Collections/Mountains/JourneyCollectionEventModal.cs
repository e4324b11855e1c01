/*
 * Runs the room in which points are poured into mountains, one page for each bucket of rewards.
 * Initialize must come before OnOpen: it reads the participation and builds the mountains that
 * OnOpen then binds and shows. AddPoints locks the controls, moves to the active bucket and starts
 * its FillUp; the mountain answers through OnBucketFillUp with the points that did not fit, and
 * the room unlocks and moves to the bucket that is active by then. The active bucket is worked out
 * from LastTierClaimed each time, while currentBucketIndex is only the page in view.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>The room of a collection with tiers: a mountain for each bucket, into which the player pours the points from matches.</summary>
public sealed partial class JourneyCollectionEventModal : CollectionRoomModal
{
    /// <summary>
    /// The same as the mountain's climb time, so the button's number and the light arrive together.
    /// It is also the pause before points are added on opening.
    /// </summary>
    const float FILL_UP_TIME = .5f;

    readonly List<JourneyCollectionBucketView> bucketViews = [];
    readonly GenericCarousel backgroundCarousel,
        bucketCarousel;
    readonly ZButton previousButton,
        nextButton,
        addButton;
    readonly ZText pageText;

    readonly GenericShineAnimator addShine;
    readonly Node completedContainer,
        socialContainer;
    readonly CollectionEventBadge collectionBadge;
    readonly ShareButtonInstantiator shareButton;
    readonly Dock dock;
    JourneyCollectionRoomActions actions = null!;
    List<EventReward> eventRewards = [];
    PlayerEventParticipation participation = null!;
    /// <summary>
    /// The first is the page in view. The other two start equal; only pointsToAdd falls as
    /// mountains fill, and the difference is what the log reports.
    /// </summary>
    int currentBucketIndex,
        startingPointsToAdd,
        pointsToAdd;
    bool claimPointsOnOpening;

    JourneyCollectionBucketView? CurrentBucket => bucketViews.ElementAtOrDefault(currentBucketIndex);

    /// <summary>The first that is not claimed; the last when all are.</summary>
    EventReward? ActiveReward =>
        eventRewards.Find(reward => reward.PointThreshold > participation.LastTierClaimed)
        ?? eventRewards.LastOrDefault();

    /// <summary>
    /// Buckets are numbered from 1 and pages from 0, so bucket 2 is page 1. Without rewards it is
    /// page 0.
    /// </summary>
    int ActiveBucketIndex => ActiveReward?.BucketNumber - 1 ?? 0;
    int ActiveTierIndex => ActiveReward is { } reward ? EventStore.GetTierIndexForReward(reward) : 0;

    public void Initialize(Event timed, JourneyCollectionRoomActions actions, bool claimPointsOnOpening)
    {
        InitializeRoom(timed, actions.Close, actions.ShowInfo, actions.OnClosed);
        this.actions = actions;
        this.claimPointsOnOpening = claimPointsOnOpening;
        participation = timed.GetPlayerParticipation();
        eventRewards = timed.GetRewards();
        // With 700 points earned, 500 seen and a tier claimed at 600, 100 are left to add.
        startingPointsToAdd = pointsToAdd =
            participation.PointsEarned - JourneyCollectionBucketView.PointsReached(participation);

        ShowSocialBadge(Collection.GrantsPointsInSocialMode);
        collectionBadge.Refresh(timed.Icon());

        CreateMountains();
        SetAddPointsState();
        BrindlexLogger.CollectionEventRoomModalEnter(
            timed.LoggingReference(),
            participation.LastPointsSeen,
            ActiveTierIndex,
            pointsToAdd,
            ActiveBucketIndex
        );
    }

    public override void OnOpen()
    {
        // The index is read at the press, not now. OnBucketShown hides each button at its end of
        // the row, so neither steps outside it.
        Bind(previousButton, () => bucketCarousel.SelectCarouselItem(currentBucketIndex - 1));
        Bind(nextButton, () => bucketCarousel.SelectCarouselItem(currentBucketIndex + 1));
        Bind(collectionBadge, actions.GoToSocialPanel);
        Bind(addButton, AddPoints);
        dock.SlideUp();
        ShowActiveBucket();
        base.OnOpen();
        if (claimPointsOnOpening)
            Run(AddPointsOnOpening());
    }

    // No prize is paid, and no box opens, behind a room that is being left.
    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        StopRoutines();
        // AddPoints gives the carousel a FillUp to call on arrival, so a move still under way is
        // ended as well.
        bucketCarousel.KillOldTweens();
        // The pour is a routine of the mountain, the wait on opening one of the room; both have to
        // stop.
        bucketViews.ForEach(mountain => mountain.StopRoutines());
    }

    void CreateMountains()
    {
        // Keyed by number, so that each mountain can look up the one before: its last threshold is
        // the next one's foot, and the first starts at 0. This relies on rewards in rising order.
        var buckets = eventRewards
            .GroupBy(reward => reward.BucketNumber)
            .ToDictionary(bucket => bucket.Key, bucket => bucket.ToList());
        // A view's position in bucketViews is its page, which ActiveBucketIndex takes to be number
        // - 1. The buckets must therefore come in order, from 1 and without gaps.
        foreach (var (number, rewards) in buckets)
        {
            bucketViews.Add(
                new JourneyCollectionBucketView(
                    Collection.JourneyCollectionMountain(number - 1),
                    new()
                    {
                        Rewards = rewards,
                        Participation = participation,
                        MinBucketPoints = buckets.GetValueOrDefault(number - 1)?[^1].PointThreshold ?? 0,
                        ShouldShowPremiumRewards = Collection.IsPremiumCollectionEvent,
                        PointsIcon = CurrentEvent.Icon(),
                        OnFillUp = OnBucketFillUp,
                        UpdateText = UpdatePointsTextAnimation,
                        ShowPremiumRewardsModal = actions.ShowPremiumRewardsModal,
                        FollowUps = actions.FollowUps,
                    }
                )
            );
        }
        bucketCarousel.Initialize(bucketViews, OnBucketShown);

        // A background that does not exist is null here and is dropped by OfType below.
        ArtTemplate?[] backgrounds =
        [
            Collection.CollectionRoomBackground(),
            .. buckets.Keys.Select(number => Collection.CollectionRoomBackground(number - 1)),
        ];
        backgroundCarousel.Initialize([
            .. backgrounds.OfType<ArtTemplate>().Select(background => background.Instantiate()),
        ]);
    }

    void SetAddPointsState()
    {
        // Without rewards the comparison is with null and gives false, so the room counts as
        // completed.
        var open = participation.LastTierClaimed < eventRewards.LastOrDefault()?.PointThreshold;
        EnableAdding(open && participation.HasUnseenPoints());
        addButton.Active = open;
        completedContainer.Active = !open;
    }

    void EnableAdding(bool enabled)
    {
        addButton.Usable = enabled;

        if (enabled)
            addShine.StartIdleAnimation();
        else
            addShine.StopIdleAnimation();
    }

    /// <summary>
    /// Keeps the player on the mountain that is being filled: swiping and both buttons go together.
    /// </summary>
    void EnablePaging(bool enabled) => bucketCarousel.Interactive = previousButton.Usable = nextButton.Usable = enabled;

    void ShowActiveBucket(Action? onShown = null)
    {
        ShowPointsToAdd(pointsToAdd);
        bucketCarousel.SelectCarouselItem(ActiveBucketIndex, onShown);
    }

    void ShowPointsToAdd(long points) => addButton.Cost = (CurrentEvent.IconOrStar(), TextFormatter.Cash(points, 0));

    void OnBucketShown(int index)
    {
        previousButton.Active = index > 0;
        nextButton.Active = index < bucketViews.Count - 1;
        pageText.Text = TranslationStore.GetTranslation(
            "journey_collection.modal.mountain",
            index + 1,
            bucketViews.Count
        );
        backgroundCarousel.SelectCarouselItem(index);
        // Must run before the index changes, while CurrentBucket is still the mountain being left.
        if (index != currentBucketIndex)
            CurrentBucket?.OnFocusLost();
        currentBucketIndex = index;

        var mountain = bucketViews[index];
        // Before the share button, because Full reads the progress that Show sets.
        mountain.Show(pointsToAdd);
        ShowPointsToAdd(pointsToAdd);
        shareButton.Initialize(
            ShareableMoment.CheckCollectionEvent(Collection.Name, mountain.Full),
            ShareableMoment.Location.JourneyCollectionEventModal
        );
    }

    IEnumerator AddPointsOnOpening()
    {
        // Off during the wait, so that a press cannot start a second pour beside the scheduled
        // one.
        EnableAdding(false);
        yield return Wait.Until(() => !RulesAreShown);
        Schedule(FILL_UP_TIME, AddPoints);
    }

    void AddPoints()
    {
        EnableAdding(false);
        EnablePaging(false);
        // CurrentBucket is looked up on arrival, when it is the active mountain, and not at the
        // press, when another page may be in view.
        ShowActiveBucket(() => CurrentBucket?.FillUp(pointsToAdd));
    }

    void OnBucketFillUp(int remainingPoints)
    {
        // Set first, since the button's cost and the mountain shown below both read it.
        pointsToAdd = remainingPoints;
        SetAddPointsState();
        EnablePaging(true);
        // The amount is counted from Initialize on: with 800 at the start and 300 left, 500 are
        // reported.
        BrindlexLogger.AddedPointsToCollectionEvent(
            CurrentEvent.LoggingReference(),
            ActiveTierIndex,
            participation.LastPointsSeen,
            ActiveBucketIndex,
            startingPointsToAdd - pointsToAdd
        );
        ShowActiveBucket();
        // ActiveReward falls back to the last reward once all are claimed, so the premium offer
        // follows the final summit, unless premium is already unlocked.
        if (ActiveReward == eventRewards.LastOrDefault() && !participation.PremiumUnlocked)
            CurrentBucket?.ShowPremiumRewardsModal();
    }

    /// <summary>
    /// The mountain calls this at the start of each climb. The cast cuts off fractions, so the
    /// button shows whole points throughout.
    /// </summary>
    void UpdatePointsTextAnimation(long startPoints, long endPoints) =>
        this.Animate(startPoints, endPoints, FILL_UP_TIME, points => ShowPointsToAdd((long)points), Ease.InOutQuad);
}
