/*
 * Shows the most points or reward generators that a match yields for an event, and switches itself
 * off when its logic has nothing to show. Initialize picks the logic, which ChangeBet and derived
 * classes then use.
 */
namespace Brindlex.Lobby;

/// <summary>The points, or the reward generators, of the event that is running.</summary>
public class StageEventPointsPerk(bool rewardGenerator, ChipStyle? style = null) : StagePerk(style ?? Amount.Bare)
{
    public bool RewardGenerator => rewardGenerator;

    protected IEventPointsStagePerkLogic Logic { get; private set; } = null!;

    public override void Initialize(
        StagePerkLogicFactory logicFactory,
        GameplaySettings gameplaySettings,
        IBetTier currentBet
    )
    {
        Logic = rewardGenerator
            ? logicFactory.CreateRewardGeneratorStagePerkLogic()
            : logicFactory.CreateEventPointsStagePerkLogic();
        // Leaving early keeps the event and its points unread while there is nothing to show.
        Active = Logic.ShouldShowPerk;
        if (!Active)
            return;
        Icon = Logic.Event.IconOrStar();
        ShowAmount(Logic.MaxPoints(currentBet), count: false);
    }

    public override void ChangeBet(IBetTier betTier)
    {
        if (Logic.ShouldShowPerk)
            ShowAmount(Logic.MaxPoints(betTier), count: true);
    }
}
