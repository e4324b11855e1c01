/*
 * Offers the power-ups before a match and keeps the two buttons in step with what is ticked.
 * Initialize hands each card its data and the Ticked callback, then sets the actions of the
 * buttons. Whenever a card reports back, UpdateButtons reads the selection anew and works out the
 * price, the free flag and which button answers to Enter. Show only makes the view active and
 * plays its entrance, so Initialize has to come first.
 */
using static Brindlex.RefData.PreGamePowerUp;

namespace Brindlex.MatchViews;

/// <summary>The offer of three power-ups that act on a whole match.</summary>
public sealed partial class PregamePowerUpView : Node
{
    readonly Backdrop backdrop;
    readonly ZButton skipButton,
        playButton;
    readonly Badge playButtonFreeFlag;
    readonly PreGamePowerUpContainer dailyDoubleFinderContainer;
    readonly PreGamePowerUpContainerEventPointsMultiplier eventPointsMultiplierContainer;
    readonly PreGamePowerUpContainerPremiumShuffler premiumShufflerContainer;
    List<PregamePowerUpViewData> powerUpViewDatas = [];
    /// <summary>
    /// Set by Ticked and cleared by Initialize. It decides whether Enter may start a match that
    /// costs something.
    /// </summary>
    bool tickedByPlayer;

    public void Initialize(
        IGameTheme theme,
        Action onPlay,
        Action onSkip,
        Dictionary<PreGamePowerUpType, PregamePowerUpViewData> viewDatas,
        Action<PregamePowerUpViewData, Node> showFTUEModal,
        List<Event> events,
        Action<PregamePowerUpViewData, Node, string, List<ZButton>> showVeskerModalForPowerUp
    )
    {
        powerUpViewDatas = [.. viewDatas.Values];
        theme.ApplyLook(backdrop);
        premiumShufflerContainer.Initialize(
            Ticked,
            DataOf(PreGamePowerUpType.PremiumShuffler),
            showFTUEModal,
            showVeskerModalForPowerUp
        );
        dailyDoubleFinderContainer.Initialize(Ticked, DataOf(PreGamePowerUpType.DailyDoubleFinder), showFTUEModal);
        eventPointsMultiplierContainer.Initialize(
            Ticked,
            DataOf(PreGamePowerUpType.EventPointsMultiplier),
            showFTUEModal,
            events
        );
        playButton.SetAction(onPlay);
        skipButton.SetAction(onSkip);
        // Cleared before UpdateButtons, which reads it: a tick from an earlier showing must not
        // let Enter pay in this one.
        tickedByPlayer = false;
        UpdateButtons(interactable: true);

        void Ticked()
        {
            tickedByPlayer = true;
            UpdateButtons(interactable: true);
        }
        // Gives null for a type that is not on offer, and the card is handed that null.
        PregamePowerUpViewData? DataOf(PreGamePowerUpType type) => viewDatas.GetValueOrDefault(type);
    }

    public void Show()
    {
        Active = true;
        this.Enter();
    }

    /// <param name="interactable">False once the player has decided: the cards are then out of reach too.</param>
    public void UpdateButtons(bool interactable)
    {
        var selected = powerUpViewDatas.FindAll(data => data.Selected);
        // True for an empty selection as well, which is why the lines below also test the count.
        var allFree = selected.TrueForAll(data => data.FreeUseAvailable);
        IgnoresTouches = !interactable;
        skipButton.Usable = interactable;
        playButton.Usable = interactable && selected.Count > 0;
        // Cards come ticked from the last match, which is no decision to pay for them again.
        playKey.Enabled = selected.Count > 0 && (allFree || tickedByPlayer);
        // Enter goes to skip whenever it may not go to play: with nothing ticked, or with a paid
        // card that the player has not touched.
        skipKey.Enabled = !playKey.Enabled;
        playButtonFreeFlag.Active = playButton.CostWaived = selected.Count > 0 && allFree;
        // If all ticked cards are free, the full price is shown as waived: costs of 30 and 20 give
        // 50. If just one of them must be paid for, the sum is of CostToPlayer instead, and
        // nothing is marked as waived.
        playButton.Cost = ("gem", $"{selected.Select(data => allFree ? data.Cost : data.CostToPlayer).Sum()}");
    }

    public Node? GetPowerUpContainer(PreGamePowerUpType type) =>
        type switch
        {
            PreGamePowerUpType.DailyDoubleFinder => dailyDoubleFinderContainer,
            PreGamePowerUpType.PremiumShuffler => premiumShufflerContainer,
            PreGamePowerUpType.EventPointsMultiplier => eventPointsMultiplierContainer,
            _ => null,
        };
}
