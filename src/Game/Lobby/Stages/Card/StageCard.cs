/*
 * Runs one card of the stage carousel. Initialize fills it for a stage, or as a placeholder when
 * there is none; Moving and Settled then hide and show its content as the carousel turns. Unlock
 * plays the fall of the lock, and for a stage still marked RecentlyUnlocked the studio and the
 * content wait for AnimateContentAfterUnlock. A change of bet runs through OnBetChanged to the
 * ribbons, the button and the payout, and Play hands the stage and the chosen tier to the actions.
 */
namespace Brindlex.Lobby;

/// <summary>One stage on the carousel: its scenery, what a match there costs and wins, and the button that starts one.</summary>
public sealed partial class StageCard : CarouselCard
{
    const float HIDEABLE_CONTENT_ANIMATION_TIME = .2f,
        DELAY_AFTER_SHOWING_UNLOCKED_STAGE_CONTENT = .2f;

    readonly ZText title;
    readonly Glyph titleLock;
    readonly BrindlexSet brindlexSet;
    readonly StageLock unlockInfo;
    readonly ClockWithInfoText eventClock;
    readonly Node hideableContent,
        comingSoon,
        mastery,
        payoutLabelHolder;
    readonly Badge newContentIcon;
    readonly WinStreakLabel winStreakLabel;
    readonly StageRibbons ribbons;
    readonly AnimatableStars masteryStars;
    readonly IconButton masteryInfoButton;
    readonly BetScaleControls betControls;
    readonly StagePlayButton playButton;
    StageCardActions actions = null!;
    /// <summary>
    /// Stays null on a placeholder, as Initialize returns before one is made.
    /// </summary>
    ILobbyStageDecorator decorator = null!;
    /// <summary>
    /// Set by Initialize alone; the mastery row and the kind of play button depend on it, so they
    /// follow a change in the user at the next Initialize.
    /// </summary>
    bool isUnlocked,
        assetsLoaded;

    /// <summary>None on the "coming soon" card.</summary>
    public Stage? StageModel { get; private set; }
    public string? Reference => StageModel?.Reference;
    public bool IsComingSoonPlaceholder => StageModel is null;

    /// <summary>The line that says at which level it opens.</summary>
    public Node UnlockInfo => unlockInfo.UnlocksAt;

    static User User => Vesker.User;

    public ZButton PlayButton => playButton;

    public void Initialize(int index, CardState state, Stage? stage, StageCardActions actions)
    {
        Initialize(index, state);
        StageModel = stage;
        this.actions = actions;
        Name = stage?.Name ?? "Coming Soon";
        isUnlocked = stage?.IsUnlocked(User) == true;
        comingSoon.Active = stage is null;
        // Grey is for the placeholder and for ordinary stages other than the newest one unlocked;
        // special stages keep their colour.
        SetFrameDesaturated(stage is null || (!stage.Special && !stage.IsMostRecentlyUnlockedStage(User)));
        title.Text = stage?.Name ?? TranslationStore.GetTranslation("stage_card.coming_soon");
        // After the title's text, which ShowLock measures. The placeholder shows no lock.
        ShowLock(stage is not null && !isUnlocked);
        if (stage is null)
            return;

        var settings = GameplaySettingsFactory.Get(stage, false);
        var perks = new StagePerkLogicFactory(stage, User.HighestUnlockedStage, User, settings);
        unlockInfo.Level = stage.UnlockLevel;
        newContentIcon.Active = StageHelper.ShouldShowNewIconForStage(stage, User);
        InitializeStageSpecificParts(stage, perks, settings);
        InitializeHideableContent(stage, perks, settings);
        // Last, because the rows depend on the mastery, the win streak and the bet controls that
        // the two calls above switch on or off.
        ArrangeRows();
    }

    /// <summary>
    /// Repeated calls are harmless: the first one with a stage, on a card that still exists, loads
    /// the scenery, and later ones return at once.
    /// </summary>
    public void LoadAssets()
    {
        if (assetsLoaded || StageModel is null || !this.Exists())
            return;
        assetsLoaded = true;
        brindlexSet.LoadScenery(StageModel);
    }

    /// <summary>Has its scenery painted in the background, before it slides in.</summary>
    public void PrepareScenery(Painter painter)
    {
        LoadAssets();
        // A placeholder has loaded nothing, so there is nothing to paint.
        if (assetsLoaded)
            brindlexSet.PrepareScenery(painter);
    }

    /// <summary>
    /// Needs a stage. A special one has no lock to drop, so the callback runs before this returns;
    /// for the others it runs once the carousel's transition and the lock's animation are over.
    /// </summary>
    public void Unlock(Action onUnlockAnimationComplete)
    {
        var stage = StageModel!;
        ShowHideableContent();
        // After ShowHideableContent, which may have just switched the icon on.
        newContentIcon.Active = false;
        ShowLock(!stage.Special);
        if (stage.Special)
        {
            onUnlockAnimationComplete();
            return;
        }
        // The studio is kept back behind the lock and pops up when that has gone.
        brindlexSet.SetImagesEnabled(false);
        UnlockInfo.Active = false;
        this.Delay(
            Carousel.TransitionTime,
            () =>
                unlockInfo.AnimateUnlock(() =>
                {
                    ShowLock(false);
                    // A stage still marked RecentlyUnlocked gets its studio from
                    // AnimateContentAfterUnlock, so popping it up here too would play it twice.
                    if (!stage.RecentlyUnlocked)
                        PopUpStudio();
                    onUnlockAnimationComplete();
                })
        );
    }

    /// <summary>
    /// PopUpStudio runs at once, as an argument, and the seconds it returns are the wait before the
    /// content appears. The callback follows .2 seconds after that.
    /// </summary>
    public void AnimateContentAfterUnlock(Action? onComplete) =>
        this.Delay(
            PopUpStudio(),
            () =>
            {
                // From here on Settled shows this stage's content like any other's, and
                // ComeIntoView no longer puts the lock back.
                StageModel!.RecentlyUnlocked = false;
                // The player may have turned the carousel during the wait, and a card at the side
                // shows no content.
                if (CurrentState == CardState.Middle)
                    ShowHideableContent();
                this.Delay(DELAY_AFTER_SHOWING_UNLOCKED_STAGE_CONTENT, onComplete);
            }
        );

    protected override void Moving()
    {
        ComeIntoView();
        // A card that is leaving must not start a match.
        hideableContent.IgnoresTouches = true;
        if (CurrentState == CardState.Middle)
            brindlexSet.SetImagesEnabled(false);
        // Joins Cancellable, like the fade in ShowHideableContent, so that the two can be stopped
        // together.
        if (hideableContent.Active)
            Cancellable.Add(hideableContent.FadeOut(HIDEABLE_CONTENT_ANIMATION_TIME));
    }

    /// <summary>
    /// Starts from a bare card, whatever was showing, and then brings back the content and the
    /// studio on the middle card alone.
    /// </summary>
    protected override void Settled()
    {
        hideableContent.Active = false;
        brindlexSet.SetImagesEnabled(false);
        if (Active)
            ComeIntoView();
        if (CurrentState != CardState.Middle || StageModel is null)
            return;
        Cancellable.Add(
            this.Delay(
                Carousel.TransitionTime / 4,
                () =>
                {
                    // Checked when the wait ends, not when it starts. A stage just unlocked is
                    // left to AnimateContentAfterUnlock.
                    if (StageModel.RecentlyUnlocked)
                        return;
                    ShowHideableContent();
                    // Behind a lock the studio stays hidden.
                    if (!unlockInfo.Active)
                        PopUpStudio();
                }
            )
        );
    }

    void InitializeStageSpecificParts(Stage stage, StagePerkLogicFactory perks, GameplaySettings settings)
    {
        decorator = LobbyStageDecoratorFactory.Create(stage);
        if (Feature.Disabled(Feature.AlwaysActiveJackpotStage))
            decorator.InitializeClock(eventClock);
        // Initialize can run again on the same card, and the decorators add a new label each time.
        payoutLabelHolder.DestroyChildren();
        // Starts at the plain stake; InitializeHideableContent puts in the chosen tier if the
        // player's level is high enough for the stage.
        decorator.InitializePayout(payoutLabelHolder, Play, perks, new NoMultiplierBetTier(), settings);

        if (!stage.Special)
            winStreakLabel.Initialize(actions.ShowWinStreakModal, User);
        winStreakLabel.Active = !stage.Special && WinStreakStore.EligibleForWinStreak(stage, User);

        mastery.Active = isUnlocked && stage.IsEligibleForStageMastery;
        if (!mastery.Active)
            return;
        masteryStars.Initialize(stage.MasteryTier, sparkle: false);
        masteryInfoButton.SetAction(() =>
        {
            actions.ShowMasteryInfo(masteryInfoButton, stage);
            BrindlexLogger.StageMasteryInfoButtonClick(stage);
        });
    }

    /// <summary>
    /// The order matters: the bet controls are disabled first if the stage has no scale, because
    /// the button's cost and the payout read the selected tier. Below the unlock level it stops
    /// after the button.
    /// </summary>
    void InitializeHideableContent(Stage stage, StagePerkLogicFactory perks, GameplaySettings settings)
    {
        ribbons.Active = User.Level >= stage.UnlockLevel;
        var scales = ribbons.Active && !stage.Special && BetScaleHelper.IsBetScaleActiveForStage(User.Level, stage);
        if (!scales)
            betControls.Disable();
        InitializePlayButton(stage, tweenCostText: false);
        if (!ribbons.Active)
            return;

        decorator.RefreshPayoutLabel(betControls.SelectedBetTier);
        var betScale = new BetScaleHelper(User, stage);
        // A card that is only refreshed keeps the stake that the player has left it at.
        var hasStake = betControls.NonDefaultBetTierCount > 0;
        var bet = scales && !hasStake ? betScale.GetDefaultTier(stage.Reference) : betControls.SelectedBetTier;
        ribbons.Initialize(stage, User.HighestUnlockedStage, perks, bet, settings);
        ribbons.ToggleCollectionPointsRibbon(decorator.ShouldShowCollectionEventPointsElsewhere);
        // This calls OnBetChanged once before it returns, so the tier is stored and the owner told
        // during Initialize. On a new card with default tier 2 of 4, the index moves from 0 to 2;
        // on a refreshed card already at 2, it moves by 0 and stays.
        if (scales)
            betControls.Initialize(bet.TierIndex, betScale.AllBetTiers(), () => OnBetChanged(stage, betScale));
    }

    void OnBetChanged(Stage stage, BetScaleHelper betScale)
    {
        var tier = betControls.SelectedBetTier;
        betScale.StoreBetTierAsSelected(tier, stage.Reference);
        ribbons.OnBetTierChanged(tier);
        // Lets the cost run to its new value, whereas the first set-up shows it at once.
        InitializePlayButton(stage, tweenCostText: true);
        decorator.RefreshPayoutLabel(tier);
        actions.OnBetChange?.Invoke();
    }

    void InitializePlayButton(Stage stage, bool tweenCostText)
    {
        // The first match wins: a locked stage is Locked whatever else it is, and a special stage
        // with limited time counts as an event, not as None.
        var type =
            !isUnlocked ? StagePlayButton.ButtonType.Locked
            : stage.IsLimitedTimeStage ? StagePlayButton.ButtonType.ActiveEvent
            : stage.Special ? StagePlayButton.ButtonType.None
            : stage.IsMostRecentlyUnlockedStage(User) ? StagePlayButton.ButtonType.JourneyModeMostRecentlyUnlocked
            : StagePlayButton.ButtonType.JourneyMode;
        playButton.InitializeForType(
            type,
            stage.UnlockLevel,
            () => stage.Cost(User.Level, betControls.SelectedBetTier),
            tweenCostText
        );
        playButton.SetAction(Play);
    }

    /// <summary>
    /// Serves the play button and is also given to the decorator as the payout's click. It needs a
    /// stage, which both have, as they are set up after the placeholder has returned.
    /// </summary>
    void Play() => actions.ViewStage(StageModel!, betControls.SelectedBetTier);

    // A stage that has just opened keeps its lock until the player has seen it fall.
    void ComeIntoView()
    {
        LoadAssets();
        // Initialize showed this stage without a lock, since it counts as unlocked, so the lock is
        // put back here. HasOpened keeps it from returning after it has fallen.
        if (StageModel is { RecentlyUnlocked: true, Special: false } && !unlockInfo.HasOpened)
            ShowLock(true);
    }

    void ShowHideableContent()
    {
        // Undoes the block that Moving sets, so the card can be pressed while it is still fading
        // in.
        hideableContent.IgnoresTouches = false;
        newContentIcon.Active = StageHelper.ShouldShowNewIconForStage(StageModel!, User);
        if (newContentIcon.Active)
            newContentIcon.Appear();
        // Content that is still partly visible, as in the middle of fading out, goes on from its
        // present alpha instead of blinking to nothing.
        if (!hideableContent.Active)
            hideableContent.Alpha = 0;
        hideableContent.Active = true;
        Cancellable.Add(hideableContent.FadeTo(1, HIDEABLE_CONTENT_ANIMATION_TIME));
    }

    /// <summary>Gives the seconds that it takes.</summary>
    float PopUpStudio()
    {
        // The sound is held back when the card is out of the scene or its panel lacks focus; the
        // studio pops up either way, so callers can rely on the seconds returned.
        if (ActiveInScene && actions.ParentPanelIsFocused())
            Audio.Play("brindlexSetPopOut");
        return brindlexSet.PopUp();
    }
}
