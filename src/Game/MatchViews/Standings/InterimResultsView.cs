/*
 * Fills and starts the standings between two rounds. Initialize comes first, as it fills the
 * players bar and supplies the message maker. UpdateView then sets texts and buttons before
 * handing over to the animator, and AnimatePlayersAndShowVesker brings in the host when a bail-out
 * kept him away.
 */
namespace Brindlex.MatchViews;

/// <summary>The standings between two rounds.</summary>
public sealed partial class InterimResultsView : Node
{
    readonly Backdrop backdrop;
    readonly HangingBanner headerRibbon;
    readonly Players players;
    readonly ResultsVeskerMessage veskerMessage;
    readonly InterimResultsViewAnimator animator;
    /// <summary>
    /// Null until Initialize, yet UpdateView calls it after either board round.
    /// </summary>
    IResultsMessageMaker messageMaker = null!;

    public List<ShowableObject> ObjectsToShowDuringBail => [players, headerRibbon];

    public void Initialize(
        Logic model,
        IResultsMessageMaker messageMaker,
        IGameTheme theme,
        IGameWagerTransformer wagerTransformer
    )
    {
        theme.ApplyLook(backdrop);
        players.Initialize(
            PlayerMode.InterimResults,
            model.GetSortedPlayersByWinnings(),
            theme.ShouldDecorateLeadingPlayerWithCrown,
            wagerTransformer
        );
        this.messageMaker = messageMaker;
    }

    /// <param name="bailOutUser">The host is about to rescue a beginner, and keeps out of sight until then.</param>
    public void UpdateView(
        Logic model,
        Logic.RoundType currentRoundType,
        Logic.RoundType nextRoundType,
        Action continueAction,
        Action? onAnimationComplete,
        bool bailOutUser
    )
    {
        veskerMessage.SetRoundBannerImage(nextRoundType);
        var rank = model.PlayerRank;
        var score = model.CurrentPlayer.TotalWinnings;
        // A Brindlex round followed by DoubleBrindlex passes true as the third argument; any other
        // next round passes false.
        var (title, message) = currentRoundType switch
        {
            Logic.RoundType.Brindlex => (
                "single_brindlex_results",
                messageMaker.AfterBrindlexRound(rank, score, nextRoundType == Logic.RoundType.DoubleBrindlex)
            ),
            Logic.RoundType.DoubleBrindlex => (
                "double_brindlex_results",
                messageMaker.AfterDoubleBrindlexGoingToFinal(rank, score)
            ),
            _ => ("results", null),
        };
        headerRibbon.Title.Text = TranslationStore.GetTranslation(title);
        // Without a message the bubble keeps its earlier text.
        if (message != null)
            veskerMessage.SetMessageText(TranslationStore.GetTranslation(message));

        veskerMessage.ReplayButton.Active = veskerMessage.NextChallengeButton.Active = false;
        veskerMessage.CreateChallengeButton.Active = veskerMessage.ReturnToLobbyButton.Active = false;
        // SlideIn reads this flag to choose the desk over the verdict card, so it must be set
        // before the host enters.
        veskerMessage.NextRoundButton.Active = true;
        veskerMessage.NextRoundButton.SetAction(continueAction);

        players.PrepareToAnimatePlayers();
        // The mood shows only after the scores have moved; rank 1 gets the happy face.
        animator.Play(onAnimationComplete, bailOutUser, rank == 1 ? HostMood.Happy : HostMood.Neutral);
    }

    public void AnimatePlayersAndShowVesker()
    {
        // Players are prepared again because this is a second run, and the host comes in on his
        // own timer without waiting for them.
        players.PrepareToAnimatePlayers();
        players.AnimatePlayers();
        animator.ShowVesker();
    }
}
