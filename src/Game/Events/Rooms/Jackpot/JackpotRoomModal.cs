/*
 * Connects the jackpot's bet slider to everything that depends on the bet: the fee on Play, the
 * most points to be earned, the pay of each tier and whether the top prize is lit. Initialize
 * stores the actions and builds the tiers and the reward track, and OnOpen then binds the buttons
 * and starts the slider. After that, changes arrive through BetChanged, which passes the selected
 * tier to each display.
 */
namespace Brindlex.Events;

/// <summary>The jackpot's room: what each score pays, the bet that puts the pot itself in play, and the room's own reward track.</summary>
public sealed partial class JackpotRoomModal : RoomModal
{
    const float CashTweenTime = 1;

    readonly JackpotTopPrize jackpotTier;
    readonly Column tierRows;
    readonly EventProgression progression;
    readonly Amount maxRewardText;
    readonly BetScaleControls betControls;

    JackpotTierView[] regularTiers = [];
    Action<IBetTier> playAction = null!;
    IModalCloseAction closeAction = null!;
    Action showInfoModalAction = null!;
    Tween? countingPoints;
    int currentMaxPoints;
    bool firstTime;

    public IBetTier BetTier => betControls.SelectedBetTier;

    static Stage Stage => StageStore.GetJackpotStage()!;
    static User User => Vesker.User;

    /// <summary>
    /// A stage that is always active is never over; otherwise the time left must be below zero, so
    /// exactly zero still counts as open.
    /// </summary>
    protected override bool IsOver =>
        !JackpotHelper.IsJackpotStageAlwaysActive && LimitedTimeStageHelper.GetTimeLeftForStage(Stage) < TimeSpan.Zero;

    public void Initialize(Action<IBetTier> playAction, IModalCloseAction closeAction, Action showInfoModalAction)
    {
        this.playAction = playAction;
        this.closeAction = closeAction;
        this.showInfoModalAction = showInfoModalAction;
        InstantiateTiers();
        InitializeStageProgression();
        UpdateStageCost(BetTier, animate: false);
        Frame.Clock.Active = Feature.Disabled(Feature.AlwaysActiveJackpotStage);
        if (Frame.Clock.Active)
            Frame.Clock.CountDownJackpot();
    }

    public override void OnOpen()
    {
        Enter(Stage);
        Bind(Frame.Back, closeAction);
        Bind(Frame.Info, showInfoModalAction);
        Bind(PlayButton, () => playAction(BetTier));
        var bets = new BetScaleHelper(BetScale.StageTypes.Jackpot);
        betControls.Initialize(bets.GetDefaultTier(StageStore.JACKPOT).TierIndex, bets.AllBetTiers(), BetChanged);
        if (!firstTime)
            return;
        // Cleared before the click, so that opening the modal again without a new Initialize does
        // not bring up the rules again. The click works only because Info was bound above.
        firstTime = false;
        Frame.Info.Click();
    }

    void InstantiateTiers()
    {
        var tiers = new JackpotTiers(LimitedTimeStageHelper.GetHus(StageStore.JACKPOT), BetTier);
        var requirements = tiers.GetScoreRequirementsForAllTiers();
        // The last requirement belongs to the jackpot itself and the others to the regular rows,
        // so there must be at least one.
        jackpotTier.Initialize(requirements[^1]);
        // Without this, a second Initialize would add its rows below the old ones.
        tierRows.DestroyChildren();
        regularTiers = new JackpotTierView[requirements.Length - 1];
        // Runs backwards because the column stacks rows in the order they are added and the
        // highest tier belongs on top. With 4 requirements there are 3 rows: tier 2 goes first at
        // place 0, and tier 0 last at place 2. The array itself stays in tier order.
        for (var i = regularTiers.Length - 1; i >= 0; i--)
        {
            regularTiers[i] = tierRows.Add(
                new JackpotTierView(i) { Place = RowPlace(regularTiers.Length - 1 - i), Flex = 1 }
            );
            regularTiers[i].Initialize(requirements[i], tiers.GetRewardAmountBasedOnScore(requirements[i]));
        }
    }

    void InitializeStageProgression()
    {
        var rewardEvent = LimitedTimeStageHelper.RewardEventReference(StageStore.JACKPOT);
        var icon = LimitedTimeStageHelper.RewardIcon(StageStore.JACKPOT);
        // No participation record for the reward event means a first visit, for which OnOpen shows
        // the rules.
        firstTime = !PlayerEventParticipationStore.Exists(rewardEvent);
        progression.Initialize(
            PlayerEventParticipationStore.Get(rewardEvent),
            EventRewardStore.ForEvent(rewardEvent),
            icon
        );
        maxRewardText.Icon = icon;
        UpdateStagePoints(BetTier, animate: false);
    }

    void BetChanged()
    {
        if (JackpotHelper.IsJackpotUnlocked(BetTier))
            jackpotTier.UnlockJackpot();
        else
            jackpotTier.LockJackpot();
        UpdateStageCost(BetTier, animate: true);
        UpdateStagePoints(BetTier, animate: true);
        for (var i = 0; i < regularTiers.Length; i++)
            regularTiers[i].UpdateAmount(BetTier, i, animate: true);
    }

    /// <summary>
    /// The stage's own cost is copied with just its amount replaced, so what it is paid in stays
    /// the stage's.
    /// </summary>
    void UpdateStageCost(IBetTier bet, bool animate) =>
        PlayButton.ShowCost(
            Stage.Cost(User.Level) with
            {
                Amount = (int)JackpotHelper.GetJackpotStageCost(bet, User.Level),
            },
            animate ? CashTweenTime : 0
        );

    void UpdateStagePoints(IBetTier bet, bool animate)
    {
        var points = EventHelper.GetMaxEventPointsForStage(Stage, bet, User, GameplaySettingsFactory.Get(Stage, false));
        // A count still running would go on writing over the new number, so it is stopped even
        // when the new one is shown at once.
        countingPoints?.Cancel();
        if (animate)
            countingPoints = this.Count(currentMaxPoints, points, CashTweenTime, Show);
        else
            Show(points);
        // Holds the target, not the number on screen: if a count from 100 to 300 is cut short at
        // 200 by a change to 500, the next one starts at 300.
        currentMaxPoints = points;

        void Show(long amount) => maxRewardText.Text = TextFormatter.Cash(amount);
    }
}
