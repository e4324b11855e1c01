/*
 * One view, made hidden in the constructor, is shown by Enable and hidden by Disable, so it can
 * serve several breaks. Initialize has to come before Enable, which reads the model. In a rescue,
 * the view calls back to open the host's speech, and the tap on that speech changes the scores,
 * starts the animation and logs it.
 */
namespace Brindlex.MatchScene;

/// <summary>The standings between two rounds, and the host's rescue of a new player who has no points for the final round.</summary>
public sealed class InterimResultsController : BaseController
{
    public delegate void ShowHostModal(VeskerModalData data, Action onTap, List<ShowableObject> objectsToShow);

    readonly InterimResultsView resultsView;
    Logic model = null!;
    ILogger logger = null!;
    Action continueAction = null!;

    public InterimResultsController() => resultsView = Add(new InterimResultsView { Active = false });

    public void Initialize(
        Logic model,
        ILogger logger,
        IResultsMessageMaker messageMaker,
        IGameTheme theme,
        IGameWagerTransformer wagerTransformer,
        Action continueAction
    )
    {
        this.model = model;
        this.logger = logger;
        this.continueAction = continueAction;
        resultsView.Initialize(model, messageMaker, theme, wagerTransformer);
    }

    public void Enable(ShowHostModal showHostModal)
    {
        // Read once, so that the sound, the callback and the view all go by the same answer.
        var bailOut = model.BailedOutPlayer;
        resultsView.Active = true;
        // A rescued player does not hear the winning sound, even if the model counts them as
        // ahead.
        if (!bailOut && model.PlayerWon())
            Audio.Play("roundEndPlayerWinning");
        resultsView.UpdateView(
            model,
            model.CurrentRoundType,
            model.NextRoundType,
            continueAction,
            () =>
            {
                if (bailOut)
                    ShowVeskerBailModal(showHostModal);
            },
            bailOut
        );
    }

    public void Disable()
    {
        // Calling this on a hidden view does nothing, so the leaving sound is not played without a
        // screen to leave.
        if (!resultsView.Active)
            return;
        resultsView.Active = false;
        Audio.Play("leaveInterimResults");
    }

    // Not dismissible: the back key would close the speech without the rescue.
    void ShowVeskerBailModal(ShowHostModal showHostModal) =>
        showHostModal(
            new VeskerModalData
            {
                Position = VeskerModal.PositionFTUEHelpPlayerWinFirstGame,
                Message = new("ftue.force_player_final_brindlex_message"),
                IsDismissible = false,
            },
            () =>
            {
                // The scores have to be prepared before the animation that presents them starts.
                model.PreparePlayerScoresForBailAnimation();
                resultsView.AnimatePlayersAndShowVesker();
                BrindlexLogger.BailOutPlayer(model, model.BailPlayerFinalScore, logger.LoggingContextData());
            },
            resultsView.ObjectsToShowDuringBail
        );
}
