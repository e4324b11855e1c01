using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The large button of a stage card: the level that opens the stage, or "Play" with the cost, in gold on the newest stage.</summary>
public sealed class StagePlayButton() : ZButton(Kit.Primary)
{
    public enum ButtonType
    {
        None,
        Locked,
        JourneyMode,
        JourneyModeMostRecentlyUnlocked,
        ActiveEvent,
    }

    const float CASH_TWEEN_TIME = 1;

    long currentStageCost;
    Tween? counting;

    public ButtonType CurrentButtonType { get; private set; }

    public void InitializeForType(
        ButtonType buttonType,
        int levelRequirement,
        Func<GameCost> getStageCost,
        bool tweenCostText
    )
    {
        counting?.Cancel();
        var locked = buttonType == ButtonType.Locked;
        CurrentButtonType = buttonType;
        Active = buttonType != ButtonType.None;
        Style =
            locked ? Kit.Secondary
            : buttonType == ButtonType.JourneyModeMostRecentlyUnlocked ? Kit.Premium
            : Kit.Primary;
        (Icon, ButtonSound) = locked ? (Glyph.Lock, "buttonDisabled") : (null, Kit.Primary.Sound);
        Text = locked ? GetTranslation("level_interpolate", levelRequirement) : GetTranslation("event_stage.play");
        if (buttonType is not (ButtonType.JourneyMode or ButtonType.JourneyModeMostRecentlyUnlocked))
        {
            Cost = null;
            return;
        }
        var cost = getStageCost();
        var picture = ItemIcons.Currency(cost.ItemReference);
        // Nobody sees a count on a card that is out of sight.
        if (tweenCostText && ActiveInScene)
            counting = this.Count(currentStageCost, cost.Amount, CASH_TWEEN_TIME, Show);
        else
            Show(cost.Amount);
        if (tweenCostText)
            currentStageCost = cost.Amount;

        void Show(long amount) => Cost = (picture, TextFormatter.Cash(amount));
    }
}
