/*
 * Shows what a bet can win and lets the player change it, while the fee goes to a Play button that
 * the room hands in through the constructor. Initialize fills the payout label, the cost and the
 * slider, and gives the slider a callback. When the slider reports a change, that callback updates
 * payout and cost together, so the two speak of the same bet.
 */
namespace Brindlex.Events;

/// <summary>The bet of a themed or speed room, 134 high: what it can win, and the slider. Its fee is on the room's Play.</summary>
public sealed class EventBetting : Node
{
    const float CostCountSeconds = .5f;

    readonly RoomPlayButton costDisplay;
    readonly StagePayoutLabel payoutLabel;
    readonly BetScaleControls betControls;

    public EventBetting(RoomPlayButton costDisplay)
    {
        this.costDisplay = costDisplay;
        Place = AcrossBottom(104, 134);
        Children =
        [
            new Box
            {
                Skin = Kit.Well,
                Place = Across(10, 58, 20),
                Children = [payoutLabel = new StagePayoutLabel(roomy: true)],
            },
            betControls = new BetScaleControls { Place = Across(76, 52, 20), Silent = true },
        ];
    }

    public IBetTier SelectedBetTier => betControls.SelectedBetTier;

    /// <summary>The width that a ribbon takes at the left of the payout.</summary>
    public float RibbonRoom
    {
        set => payoutLabel.Place = Fill(left: value);
    }

    public void Initialize(
        Stage stage,
        Event activeEvent,
        User user,
        int initialBetIndex,
        List<IBetTier> betTiers,
        Action? onBetChange
    )
    {
        var gameplaySettings = GameplaySettingsFactory.Get(stage, false);
        var perks = new StagePerkLogicFactory(stage, StageStore.LastUnlockedStage(user.Level), user, gameplaySettings);
        // An index out of range lands on the nearest tier: with 5 tiers, 7 becomes 4 and -1
        // becomes 0. The list must not be empty, because Math.Clamp throws when its upper bound is
        // -1.
        var position = Math.Clamp(initialBetIndex, 0, betTiers.Count - 1);
        payoutLabel.Initialize(perks, betTiers[position], gameplaySettings);
        costDisplay.ShowCost(stage.Cost(user.Level, SelectedBetTier));
        betControls.Initialize(position, betTiers, BetChanged);

        void BetChanged()
        {
            Audio.Play("currencyTween");
            payoutLabel.ChangeBet(SelectedBetTier);
            costDisplay.ShowCost(stage.Cost(user.Level, SelectedBetTier), CostCountSeconds);
            BrindlexLogger.EventRoomBetButtonClick(activeEvent, betControls.SelectedBetIndex);
            // The caller hears last, when payout and cost already have the new bet.
            onBetChange?.Invoke();
        }
    }
}
