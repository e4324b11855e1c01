/*
 * Matches each GamePlayer model with a Player view and shows both the standing after a clue and
 * the passage to it. PrepareToAnimatePlayers seats the views at their previous rank and winnings.
 * AnimatePlayers then starts the score changes, and the first view to report back starts one
 * shared routine that counts the scores, swaps the ranks, moves the cards and calls back.
 * SetPlayerPositions goes straight to the end state. Both seating methods go through Reset, which
 * stops what is running, and Initialize must come before them because seats, widths and scores
 * depend on what it stores.
 */
using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>
/// The players of a match, placed by rank about the middle of its place. After a clue a screen calls
/// <see cref="PrepareToAnimatePlayers"/> and then <see cref="AnimatePlayers"/>.
/// </summary>
public sealed class Players : Node
{
    const float TRANSLUCENT_TWEEN_TIME = .5f,
        FIRST_PLAYER_SCALE = 1.25f,
        TranslucentAlpha = .7f,
        CrownSeconds = .2f;

    /// <summary>
    /// A fraction of the player width, so the crown keeps its place on a card of another size: a
    /// width of 100 gives (-26, 18).
    /// </summary>
    static readonly Vec2 crownOffsetPercent = (-.26f, .18f);

    readonly Node crownContainer;
    readonly SocialChallengeCrownAnimator crownAnimator = new();
    /// <summary>
    /// Keyed by PlayerNumber, so a view is found whatever the order or rank of the models.
    /// </summary>
    readonly Dictionary<int, Player> playerDictionary = [];
    /// <summary>
    /// Holds the moves between seats, so that Reset can cancel them before it places anything.
    /// </summary>
    readonly List<Tween> runningTweens = [];
    List<GamePlayer> modelPlayers = [];
    IGameWagerTransformer wagerTransformer = null!;
    PlayerMode mode;
    (float Movement, float Cash, float Width)? viewProperties;
    Routine? portraits;
    /// <summary>
    /// The first flag is set by the first report of a score change and cleared only by
    /// PrepareToAnimatePlayers. The last is true while the views may stand between two states.
    /// </summary>
    bool startedSwitchingAnimation,
        useCrowns,
        animating;

    public Players()
    {
        Place = Centre(640, 460);
        // The container is moved, scaled and faded from here, while the animator sits on the
        // picture inside, so the lift during a swap does not disturb the container's own tweens.
        crownContainer = Add(
            new Node
            {
                Place = Centre(60, 60),
                Active = false,
                Children = [new Picture("crown") { Rotation = -16, Components = [crownAnimator] }],
            }
        );
    }

    public List<Player> PlayersList { get; } = [];
    /// <summary>
    /// The first view that is not AI, or null when there is none.
    /// </summary>
    public Player? UserPlayer => PlayersList.Find(view => !view.AI);
    public Vec2 CrownOffset => crownOffsetPercent * PlayerWidth;

    bool InResults => mode is PlayerMode.InterimResults or PlayerMode.FinalResults;
    float MovementAnimationTime => viewProperties?.Movement ?? .4f;
    float CashAnimationTime => viewProperties?.Cash ?? (InResults ? .5f : .36f);
    float PlayerWidth => viewProperties?.Width ?? (InResults ? Player.ResultsWidth : Player.CardWidth);
    /// <summary>
    /// Worked out anew at each read, so it follows the mode, the number of views and the equipped
    /// frames. It is indexed by rank, starting at 1.
    /// </summary>
    PlayerLayout Layout =>
        PlayerLayout.For(
            mode,
            PlayersList.Count,
            framed: modelPlayers.Exists(model => !string.IsNullOrEmpty(model.Decoration.EquippedFrame))
        );

    /// <summary>In place of what suits its mode; before <see cref="Initialize"/>.</summary>
    public void InitializeViewProperties(float movementAnimationTime, float cashAnimationTime, float playerWidth) =>
        viewProperties = (movementAnimationTime, cashAnimationTime, playerWidth);

    public void Initialize(
        PlayerMode mode,
        List<GamePlayer> modelPlayers,
        bool useCrowns,
        IGameWagerTransformer wagerTransformer,
        IReadOnlyDictionary<int, CurrencyAmount>? winningsByRank = null
    )
    {
        // The fields come first because PlayerWidth and Layout read them further down.
        this.mode = mode;
        // The list is kept, not copied: later seatings and animations read the ranks and winnings
        // from these same models.
        this.modelPlayers = modelPlayers;
        this.useCrowns = useCrowns;
        this.wagerTransformer = wagerTransformer;
        playerDictionary.Clear();
        // With an unchanged number of players the views are used again and only initialized
        // afresh; otherwise all are replaced.
        if (PlayersList.Count != modelPlayers.Count)
        {
            foreach (var view in PlayersList)
                view.Destroy();
            PlayersList.Clear();
            PlayersList.AddRange(Make(modelPlayers.Count, _ => Add(new Player())));
        }
        for (var i = 0; i < modelPlayers.Count; i++)
        {
            var model = modelPlayers[i];
            var view = PlayersList[i];
            view.Initialize(mode, model, wagerTransformer, PlayerWidth, showRank: modelPlayers.Count > 1);
            if (winningsByRank != null && winningsByRank.TryGetValue(model.Rank, out var winnings))
                view.SetCurrencyWinnings(winnings);
            playerDictionary[model.PlayerNumber] = view;
        }
        crownContainer.Active = useCrowns;
        PlaceCrown();
    }

    /// <summary>
    /// Throws for a player whose number was not in the last Initialize.
    /// </summary>
    public Player ViewPlayerFromModelPlayer(GamePlayer player) => playerDictionary[player.PlayerNumber];

    public List<Player> GetPlayersSortedByCurrentlyDisplayedRanks()
    {
        // Sorts a copy, because Initialize pairs PlayersList with the models by index. Views of
        // equal rank come out in no fixed order, as List.Sort is not stable.
        List<Player> sorted = [.. PlayersList];
        sorted.Sort((a, b) => a.CurrentlyDisplayedRank.CompareTo(b.CurrentlyDisplayedRank));
        return sorted;
    }

    public void SetPlayerPositions()
    {
        // A tween or routine left running would move the views off the seats given next.
        Reset();
        foreach (var model in modelPlayers)
            Seat(model, model.Rank, model.Winnings);
        StackByRank();
    }

    public void PrepareToAnimatePlayers()
    {
        Reset();
        // Lets the next report start the routine again.
        startedSwitchingAnimation = false;
        foreach (var model in modelPlayers)
            Seat(model, model.PreviousRank, model.PreviousWinnings);
        StackByRank();
    }

    /// <summary>Shows what each has won or lost, counts the scores and moves everyone to their rank.</summary>
    public void AnimatePlayers(Action? onComplete = null)
    {
        // Stays false if the switch has already started since the last preparation, for then
        // Reported returns at once and no new routine would clear it.
        animating = !startedSwitchingAnimation;
        foreach (var model in modelPlayers)
        {
            var turn = model.LastTurnInfo;
            ViewPlayerFromModelPlayer(model)
                .AnimateScoreChange(
                    turn.UsedDailyDouble,
                    turn.Passed,
                    turn.UsedPointDoubler,
                    model.PreviousWinnings,
                    model.Winnings,
                    CashAnimationTime,
                    Reported
                );
            // The turn's values have been handed over above, so clearing them here keeps them from
            // being shown again.
            model.ResetLastTurnInfo();
        }

        // Every view gets this same callback, but only the first call passes the flag; otherwise
        // each player would start a routine of their own.
        void Reported()
        {
            if (startedSwitchingAnimation)
                return;
            startedSwitchingAnimation = true;
            portraits = Run(AnimatePlayerPortraits(onComplete));
        }
    }

    public void Show(Action? onComplete, float delay) => PlayEntries(PlayersList, delay, onComplete);

    public void ShowAllAtTop() => Show(null, 0);

    public void ShowCrown()
    {
        if (useCrowns)
            crownContainer.FadeTo(1, CrownSeconds);
    }

    /// <summary>
    /// Unlike MakeAllInvisible this also hides the crown and readies the cards to pop in;
    /// PlayEntries brings both back.
    /// </summary>
    public void Hide()
    {
        crownContainer.Alpha = 0;
        foreach (var view in PlayersList)
            view.MakeInvisibleAndPrepareToPopIn();
    }

    public void MakeAllInvisible()
    {
        foreach (var view in PlayersList)
            view.Hide();
    }

    public void MakeAITranslucent(bool tween)
    {
        UserPlayer?.MakeSolid();
        // The tween hands each value between 1 and .7 to FadeOpponents, so all opponents fade in
        // step.
        if (tween)
            this.Animate(1, TranslucentAlpha, TRANSLUCENT_TWEEN_TIME, FadeOpponents);
        else
            FadeOpponents(TranslucentAlpha);
    }

    public void FlashUserPlayer() => UserPlayer?.Flash();

    public void Reset()
    {
        animating = false;
        portraits?.Stop();
        foreach (var tween in runningTweens)
            tween.Cancel();
        runningTweens.Clear();
        foreach (var view in PlayersList)
            view.Reset();
        PlaceCrown();
    }

    /// <summary>Lets views enter so many seconds apart, and calls back when the last is in.</summary>
    internal void PlayEntries(List<Player> views, float secondsApart, Action? onComplete)
    {
        // The crown would hang in the air until its card has come.
        crownContainer.Alpha = 0;
        for (var i = 0; i < views.Count; i++)
        {
            // A local for each turn, since the scheduled action runs after the loop has moved on.
            var view = views[i];
            // Only the last view carries the callback. Three views .2 apart start at 0, .2 and .4,
            // and the crown and onComplete follow once the third has finished its entry.
            var done = i == views.Count - 1 ? ShowCrown + onComplete : null;
            Schedule(
                i * secondsApart,
                () =>
                {
                    var seconds = view.PlayEntryAnimation();
                    if (done != null)
                        Schedule(seconds, done);
                }
            );
        }
    }

    // A quick player picks the next clue while the scores still move: they must not come back half counted.
    protected override void Deactivated()
    {
        // Jumps to the final ranks and scores; Reset, called on the way, also clears the flag.
        if (animating)
            SetPlayerPositions();
    }

    IEnumerator AnimatePlayerPortraits(Action? onComplete)
    {
        Audio.Play("playerPointsUpdating");
        foreach (var model in modelPlayers)
        {
            if (model.Winnings == model.PreviousWinnings)
                continue;
            ViewPlayerFromModelPlayer(model)
                .AnimateScore(Shown(model.PreviousWinnings), Shown(model.Winnings), CashAnimationTime);
        }
        yield return Wait.Seconds(CashAnimationTime);

        var lastViewsTime = 0f;
        foreach (var view in PlayersList)
            lastViewsTime = view.PlayPreRankChangeAnimation();
        if (lastViewsTime > 0)
            yield return Wait.Seconds(lastViewsTime);

        foreach (var view in PlayersList)
            view.PlayRankChangeAnimation();
        // UpdateRank has not run yet, so the view showing the lowest rank still stands in the
        // first seat, and its position is where the crown belongs. The offset grows with the
        // crown: (-26, 18) becomes (-32.5, 22.5).
        if (useCrowns && InResults && UserPlayer?.PlayerModel.Rank == 1)
        {
            crownContainer.MoveTo(
                GetPlayersSortedByCurrentlyDisplayedRanks()[0].Position + CrownOffset * FIRST_PLAYER_SCALE,
                CrownSeconds
            );
            crownContainer.ScaleTo(FIRST_PLAYER_SCALE, CrownSeconds);
        }

        if (modelPlayers.Exists(model => model.Rank != model.PreviousRank))
        {
            // The new rank is written between shrinking and growing, so the number does not change
            // in full view.
            if (AnimateRanks(scaleIn: false) is { } shrinking)
                yield return shrinking;
            foreach (var view in PlayersList)
            {
                view.UpdateRank();
                runningTweens.Add(view.MoveTo(Layout[view.PlayerModel.Rank], MovementAnimationTime, Ease.OutSine));
            }
            // The crown's lift plays a sound of its own, so the other one is for matches without
            // crowns.
            if (useCrowns)
                crownAnimator.AnimateMovement();
            else
                Audio.Play("carouselChange");
            yield return Wait.Seconds(MovementAnimationTime);
            if (AnimateRanks(scaleIn: true) is { } growing)
                yield return growing;
        }
        // Must follow UpdateRank, since the stacking goes by the displayed ranks.
        StackByRank();
        // Cleared before the callback, so a callback that closes the screen does not make
        // Deactivated seat everyone again.
        animating = false;
        onComplete?.Invoke();
    }

    /// <summary>
    /// Returns the last tween that a view started, for the caller to wait on, or null when no view
    /// had anything to animate.
    /// </summary>
    Tween? AnimateRanks(bool scaleIn)
    {
        Tween? last = null;
        foreach (var view in PlayersList)
            last = view.AnimateRank(scaleIn) ?? last;
        return last;
    }

    void Seat(GamePlayer model, int rank, int score)
    {
        var view = ViewPlayerFromModelPlayer(model);
        view.Position = Layout[rank];
        view.SetScore(Shown(score));
        view.SetRank(rank);
    }

    // The title of the upper card would lie under a wide frame below it.
    void StackByRank()
    {
        // Each view goes behind those before it: ranks 1, 2, 3 end with 3 at the very back and 1
        // in front. The crown is then raised above them all.
        foreach (var view in GetPlayersSortedByCurrentlyDisplayedRanks())
            view.ToBack();
        crownContainer.ToFront();
    }

    void FadeOpponents(float alpha)
    {
        foreach (var view in PlayersList)
            if (view.AI)
                view.MakeTranslucent(alpha);
    }

    void PlaceCrown()
    {
        // Layout[1] is the seat of the first rank, whoever holds it.
        crownContainer.Position = Layout[1] + CrownOffset;
        crownContainer.Scale = 1;
    }

    GameWager Shown(int score) => wagerTransformer.GetForTotalScore(score);
}
