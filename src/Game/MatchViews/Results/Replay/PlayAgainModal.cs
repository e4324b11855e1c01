/*
 * Fills the modal for one stage and one cost, in one of two states: the user can afford the entry
 * and gets the play button, or cannot and gets the store button. Initialize stores the three
 * closing actions and sets texts, ribbon, rays and buttons; OnOpen then binds those actions.
 * Initialize therefore has to run before the modal opens.
 */
namespace Brindlex.MatchViews;

/// <summary>Asks before another entry fee is spent, and shows what the stage can pay.</summary>
public sealed partial class PlayAgainModal : Modal
{
    static readonly Skin canAffordRibbon = Kit.RosePlate,
        cantAffordRibbon = Kit.RosePlate with { Fill = Kit.Plum7 };

    readonly BrindlexSet brindlexSet;
    readonly AnimatableStars stars;
    readonly PayoutLabel payoutLabel;
    readonly ZText messageWithStageName;
    readonly Box playAgainRibbon;
    readonly Rays godRays;
    readonly ZButton playAgainButton,
        goToStoreButton,
        closeButton;
    readonly Shortcut playKey = new(Key.Enter) { AfterPause = true };
    /// <summary>
    /// Null until Initialize has run, although the compiler is told otherwise; OnOpen hands them on
    /// without a check.
    /// </summary>
    IModalCloseAction playAgainAction = null!,
        storeAction = null!,
        closeAction = null!;

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(
        User user,
        Stage stage,
        GameCost cost,
        GameplaySettings gameplaySettings,
        IModalCloseAction playAgainAction,
        IModalCloseAction storeAction,
        IModalCloseAction closeAction
    )
    {
        this.playAgainAction = playAgainAction;
        this.storeAction = storeAction;
        this.closeAction = closeAction;
        brindlexSet.LoadAssetsForStage(stage);
        stars.Active = stage.IsEligibleForStageMastery;
        stars.Initialize(stage.MasteryTier, sparkle: false);
        var defaultTier = new BetScaleHelper(user, stage).GetDefaultTier(stage.Reference);
        payoutLabel.SetPayoutAmount(stage.MaxCurrencyRewarded(user, gameplaySettings, defaultTier), tweenText: false);

        var canAfford = user.CanAfford(cost.Amount, cost.ItemReference);
        // Lack of funds is tested first, so it wins even for a stage played before. A stage
        // without stored stats fails the pattern and counts as not yet played.
        messageWithStageName.Text =
            !canAfford ? TranslationStore.GetTranslation("vesker.replay_stage_not_enough_soft_currency", stage.Name)
            : StageStatsStore.Get(stage.Reference) is { PlayedStage: true }
                ? TranslationStore.GetTranslation("vesker.replay_stage", stage.Name)
            : TranslationStore.GetTranslation("vesker.play_stage", stage.Name);
        playAgainRibbon.Skin = canAfford ? canAffordRibbon : cantAffordRibbon;
        godRays.Active = canAfford;
        playAgainButton.Active = canAfford;
        // With a cost in hard currency the Enter key is off, so the play button needs a deliberate
        // press to spend it.
        playKey.Enabled = cost.ItemReference != Item.HARD_CURRENCY;
        // The exact opposite of the play button's state, because both buttons sit in the same
        // place.
        goToStoreButton.Active = !canAfford;
        playAgainButton.Cost = (ItemIcons.Currency(cost.ItemReference), TextFormatter.Cash(cost.Amount));
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        // The overlay gets the same action as the close button, so both ways of dismissing end
        // alike.
        Bind(Overlay, closeAction);
        Bind(playAgainButton, playAgainAction);
        Bind(goToStoreButton, storeAction);
    }
}
