namespace Brindlex.Lobby;

/// <summary>The journey as a stair of cards: the first stage at the bottom, one in the middle, a "coming soon" card on top.</summary>
public sealed class Carousel : Node, IWheelTarget
{
    const float UsualTransitionTime = .6f;

    // A long way to an unlocked stage is run through in this time, as the player can only watch.
    const float LongestScroll = 6 * UsualTransitionTime;
    const int PreparedEachWay = 3;
    const double WheelPause = .12;
    const string UnlockBlockReason = "stage_unlock";

    // From the bottom: a card's index is that of its stage.
    readonly List<StageCard> stageViews = [];
    StageCardActions actions = null!;
    Action? afterTransition;
    Func<string> getInitialStageToFocusOn = null!;
    StageCard? stageForUnlock;
    bool showComingSoon,
        unlockingStage;
    int middleIndex;
    float wheeled;
    double lastWheelMove;

    public static float TransitionTime { get; set; } = UsualTransitionTime;

    public Carousel() => AddComponent(new Swipe(way => Move(-Math.Sign(way.Y))));

    public List<Stage> AllStages { get; private set; } = [];
    public StageCard StageInFocus => stageViews[middleIndex];
    public bool AtBottom => middleIndex == 0;
    public bool AtTop => middleIndex == stageViews.Count - 1;

    public void Initialize(
        List<Stage> stageModels,
        StageCardActions actions,
        bool unlockingStage,
        Action? afterTransition,
        Func<string> getInitialStageToFocusOn,
        bool comingSoon
    )
    {
        this.actions = actions;
        this.unlockingStage = unlockingStage;
        this.afterTransition = afterTransition;
        this.getInitialStageToFocusOn = getInitialStageToFocusOn;
        showComingSoon = comingSoon;
        PopulateCarouselCards(stageModels);
        if (unlockingStage)
            FocusOnStage(StageHelper.StageToFocusAfterUnlockingNewStage(Vesker.User), animate: false);
    }

    public void RepopulateCarouselCards(List<Stage> stageModels)
    {
        var focused = StageInFocus.Reference;
        PopulateCarouselCards(stageModels);
        // The new cards need their places even while the initial focus is held back.
        if (unlockingStage)
            Focus(Math.Max(0, IndexOf(focused)), animate: false);
        FocusOnInitialStage();
    }

    public void FocusOnInitialStage()
    {
        if (!unlockingStage)
            FocusOnStage(getInitialStageToFocusOn(), animate: false);
    }

    public void FocusOnStage(string stageReference, bool animate)
    {
        if (IndexOf(stageReference) is >= 0 and var index)
            Focus(index, animate);
    }

    /// <summary>To the next stage: the cards slide down.</summary>
    public void TransitionUp() => Move(1);

    public void TransitionDown() => Move(-1);

    /// <summary>Steps card by card to a stage and plays its unlock. The player cannot interfere until that has ended.</summary>
    public void ShowRecentlyUnlockedStage(string stageReference, Action? onUnlockComplete)
    {
        var target = IndexOf(stageReference);
        if (target < 0)
            return;
        unlockingStage = true;
        stageForUnlock = stageViews[target];
        InputManager.Disable(UnlockBlockReason);
        var pause = Math.Min(TransitionTime, LongestScroll / Math.Max(1, Math.Abs(target - middleIndex)));
        Action release = () => InputManager.Enable(UnlockBlockReason);
        Step(stageForUnlock);

        void Step(StageCard card)
        {
            var way = card.Exists() ? stageViews.IndexOf(card) - middleIndex : 0;
            if (way != 0)
            {
                Move(Math.Sign(way));
                this.Delay(Math.Abs(way) == 1 ? TransitionTime : pause, () => Step(card));
                return;
            }
            unlockingStage = false;
            if (card.Exists())
                card.Unlock(Guarded.Of(release + onUnlockComplete));
            else
                release();
        }
    }

    public void ShowStageContentAfterUnlock(Action? onComplete) =>
        stageForUnlock?.AnimateContentAfterUnlock(onComplete);

    /// <summary>Gives the cards their art from the top down to a stage, one card a frame.</summary>
    public void LoadAllAssets(string? lastStageReference)
    {
        var cards = stageViews.ToArray();
        Load(cards.Length - 1);

        void Load(int index)
        {
            cards[index].LoadAssets();
            if (index > 0 && (cards[index].IsComingSoonPlaceholder || cards[index].Reference != lastStageReference))
                this.Delay(0, () => Load(index - 1));
        }
    }

    // A touchpad sends many small wheel steps: they are added up, and a flick does not run through all stages.
    void IWheelTarget.Wheel(float notches)
    {
        if (World.RealTime - lastWheelMove < WheelPause || Math.Abs(wheeled += notches) < 1)
            return;
        Move(Math.Sign(wheeled));
        wheeled = 0;
        lastWheelMove = World.RealTime;
    }

    protected override void Draw(Painter painter)
    {
        for (
            var i = Math.Max(0, middleIndex - PreparedEachWay);
            i <= middleIndex + PreparedEachWay && i < stageViews.Count;
            i++
        )
            if (!stageViews[i].Active)
                stageViews[i].PrepareScenery(painter);
    }

    protected override void Destroyed()
    {
        if (InputManager.BlockedFor(UnlockBlockReason))
            InputManager.Enable(UnlockBlockReason);
    }

    int IndexOf(string? stageReference) => AllStages.FindIndex(stage => stage.Reference == stageReference);

    void PopulateCarouselCards(List<Stage> stageModels)
    {
        AllStages = stageModels;
        var old = stageViews.ToList();
        stageViews.Clear();
        List<Stage?> stages = [.. stageModels];
        if (showComingSoon)
            stages.Add(null);
        foreach (var stage in stages)
        {
            var card = old.Pop(kept => kept.StageModel == stage) ?? NewCard();
            card.Initialize(stageViews.Count, CardState.OffscreenAbove, stage, actions);
            // Each card covers the one above it.
            card.ToBack();
            stageViews.Add(card);
        }
        foreach (var dropped in old)
            dropped.Destroy();
        middleIndex = Math.Min(middleIndex, stageViews.Count - 1);
    }

    StageCard NewCard()
    {
        var card = Add(new StageCard());
        return card.OnTap(() => Move(Math.Sign(stageViews.IndexOf(card) - middleIndex)), isKeyStop: false);
    }

    void Focus(int index, bool animate)
    {
        middleIndex = index;
        for (var i = 0; i < stageViews.Count; i++)
            stageViews[i].SetState(CardState.Middle - Math.Clamp(i - index, -2, 2), animate && i != index);
        afterTransition?.Invoke();
    }

    void Move(int direction)
    {
        if (direction == 0 || (direction > 0 ? AtTop : AtBottom))
            return;
        Audio.Play("carouselChange");
        foreach (var card in stageViews)
        {
            if (direction > 0)
                card.TransitionUp(middleIndex);
            else
                card.TransitionDown(middleIndex);
        }
        middleIndex += direction;
        afterTransition?.Invoke();
    }
}
