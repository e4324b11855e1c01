/*
 * Presents one participant and plays the effects of score and rank changes. Initialize stores the
 * model and transformer, dresses the card, picks an animator for the mode and then sizes the card;
 * the score and rank methods expect this to have happened. Entry and rank motions are left to the
 * animator and return its seconds, or 0 without one. Score, rank and icon tweens pass through
 * Record, so that Reset can cancel them. From Created to Destroyed, a change of frame or board
 * redraws a player that isn't AI.
 */
namespace Brindlex.MatchViews;

/// <summary>One participant of a match: the card, and all that happens on it when a score or a rank changes.</summary>
public sealed partial class Player : Node
{
    public const float CardWidth = 294,
        CardHeight = 108,
        ResultsWidth = 382;

    const float TIME_TO_ANIMATE_RANK = .1f,
        FRACTION_OF_FLOAT_TIME_TO_FADE_SCORE_CHANGE_TEXT = .7f;
    const float TIME_BEFORE_FADING_OUT_DAILY_DOUBLE = 4,
        TIME_TO_ANIMATE_SCORE_CHANGE_TEXT_VS_DD_INTRO = 2;

    readonly Node body,
        iconBackdrop,
        starburst,
        bestScore;
    readonly AvatarWithScoreboard card;
    readonly Box flash;
    readonly Token icon;
    readonly Chip scoreChange;
    readonly Price currencyWinnings;
    readonly List<Tween> runningTweens = [];
    IGamePlayerAnimator? animator;
    IGameWagerTransformer wagerTransformer = null!;
    PlayerMode mode;
    bool hidden = true,
        showRank;

    public GamePlayer PlayerModel { get; private set; } = null!;
    public bool AI { get; private set; }
    public int CurrentlyDisplayedRank { get; private set; }

    public void Initialize(
        PlayerMode mode,
        GamePlayer model,
        IGameWagerTransformer wagerTransformer,
        float width,
        bool showRank
    )
    {
        this.mode = mode;
        this.showRank = showRank;
        this.wagerTransformer = wagerTransformer;
        PlayerModel = model;
        AI = model.AI;
        currencyWinnings.Active = false;
        // Decorate reads the model, AI and the transformer, so all three have to be set by now.
        Decorate();
        starburst.Active = bestScore.Active = model.BeatBestScore;
        card.ClubPicture.Path = ClubPictureOf(model);
        // The club picture gives way to the best-score badge: BeatBestScore shows one and hides
        // the other.
        card.ClubPicture.Active = !model.BeatBestScore;
        // Results modes reuse the component that the node already has, Standalone keeps the
        // current animator, which may be null, and the other modes get a new pop-in animator on
        // each call.
        animator = mode switch
        {
            PlayerMode.InterimResults or PlayerMode.FinalResults => Get<ResultsGamePlayerAnimator>()
                ?? AddComponent(new ResultsGamePlayerAnimator(body, Shine)),
            PlayerMode.Standalone => animator,
            _ => new PopInGamePlayerAnimator(body),
        };
        animator?.Initialize(model);
        Fit(width);
        UpdateRank();
    }

    public void InitializeStandalone(
        GamePlayer model,
        IGameWagerTransformer wagerTransformer,
        float width,
        bool showCrown,
        bool showRank
    )
    {
        card.Crown.Active = showCrown;
        Initialize(PlayerMode.Standalone, model, wagerTransformer, width, showRank);
    }

    public void SetScore(GameWager score) => card.SetScore(score);

    /// <summary>
    /// CurrentlyDisplayedRank keeps the given rank even when showRank is off and the card gets 0.
    /// </summary>
    public void SetRank(int rank)
    {
        CurrentlyDisplayedRank = rank;
        card.Rank = showRank ? rank : 0;
    }

    public void UpdateRank() => SetRank(PlayerModel.Rank);

    public void SetCurrencyWinnings(CurrencyAmount amount)
    {
        currencyWinnings.Active = true;
        currencyWinnings.Icon = ItemIcons.For(amount.ItemReference);
        currencyWinnings.Text = TextFormatter.Cash(amount.Amount);
    }

    /// <summary>
    /// Null means that nothing was started, because ranks are off or the winnings are on display.
    /// </summary>
    public Tween? AnimateRank(bool scaleIn) =>
        showRank && !currencyWinnings.Active
            ? Record(card.RankDisc.ScaleTo(scaleIn ? 1 : 0, TIME_TO_ANIMATE_RANK))
            : null;

    /// <param name="finishedCallback">At once when there is nothing to tell.</param>
    public void AnimateScoreChange(
        bool showDailyDouble,
        bool showPass,
        bool showDoubler,
        int prevScoreAmount,
        int newScoreAmount,
        float scoreAnimationTime,
        Action finishedCallback
    )
    {
        // One icon at most: a daily double comes before a pass, and a pass before a doubler.
        if (showDailyDouble)
            AnimateDailyDouble(scoreAnimationTime);
        else if (showPass)
            AnimatePass(scoreAnimationTime);
        else if (showDoubler)
            AnimatePointDoubler(scoreAnimationTime);

        // Both totals are transformed before the subtraction, so the change is the difference of
        // the two wagers and not of the raw scores.
        var change =
            wagerTransformer.GetForTotalScore(newScoreAmount).Amount
            - wagerTransformer.GetForTotalScore(prevScoreAmount).Amount;
        if (change == 0 && !showPass)
        {
            finishedCallback();
            return;
        }
        // A change of 0 means a pass here, since the other zero changes have returned. A pass that
        // does change the score shows the amount instead of the word.
        scoreChange.Style =
            change > 0 ? gain
            : change < 0 ? loss
            : passed;
        scoreChange.Text =
            change == 0
                ? TranslationStore.GetTranslation("pass")
                : TextFormatter.Signed(change, TextFormatter.Cash(Math.Abs(change), 2, false));
        AnimateChangeText(TIME_TO_ANIMATE_SCORE_CHANGE_TEXT_VS_DD_INTRO * scoreAnimationTime, finishedCallback);
    }

    public void AnimateScore(GameWager oldScore, GameWager newScore, float animationTime)
    {
        var score = card.ScoreRectTransform;
        // Over 2 seconds the score grows to 1.4 in the first .5, holds, and shrinks back from 1.5
        // to 2, while the count runs throughout.
        var quarter = animationTime / 4;
        Record(card.AnimateScoreChange(oldScore, newScore, animationTime));
        Record(score.ScaleTo(1.4f, quarter));
        Record(score.ScaleTo(1, quarter).After(3 * quarter));
    }

    public void AnimateDailyDouble(float animationIntroTime) => AnimateIcon("xp", animationIntroTime);

    public void AnimatePass(float animationIntroTime) => AnimateIcon(Glyph.Pass, animationIntroTime);

    public void AnimatePointDoubler(float animationIntroTime) => AnimateIcon("bolt", animationIntroTime);

    public float PlayEntryAnimation()
    {
        // Read before it is cleared: the sound goes with the first entry and with one that follows
        // MakeInvisibleAndPrepareToPopIn. Hide changes the alpha alone and doesn't bring the sound
        // back.
        var playSFX = hidden;
        hidden = false;
        MakeSolid();
        return animator?.TriggerEntryAnimation(playSFX) ?? 0;
    }

    public float PlayPreRankChangeAnimation() =>
        animator?.TriggerPreRankChangeAnimation(PlayerModel.PreviousRank, PlayerModel.Rank) ?? 0;

    public float PlayRankChangeAnimation() => animator?.TriggerOnRankChangeAnimation(PlayerModel.Rank) ?? 0;

    public void Flash()
    {
        if (mode != PlayerMode.Category)
            return;
        flash.Animate(.7f, 0, .35f, alpha => flash.Alpha = alpha);
        body.Pulse(1.06f);
    }

    public void Shine() => card.Plate.Gleam();

    public void MakeTranslucent(float alpha) => Alpha = alpha;

    public void MakeSolid() => Alpha = 1;

    public void Hide() => Alpha = 0;

    public void MakeInvisibleAndPrepareToPopIn()
    {
        Alpha = 0;
        hidden = true;
    }

    public void Reset()
    {
        // Cancelling comes first, or a running tween could overwrite the values set below.
        foreach (var tween in runningTweens)
            tween.Cancel();
        runningTweens.Clear();
        Scale = card.ScoreRectTransform.Scale = card.RankDisc.Scale = 1;
        iconBackdrop.Active = icon.Active = scoreChange.Active = starburst.Active = false;
        MakeSolid();
    }

    protected override void Created()
    {
        PlayerDecorationHelper.OnFrameChange += Redecorate;
        PlayerDecorationHelper.OnBoardChange += Redecorate;
    }

    protected override void Destroyed()
    {
        // The events belong to the type and outlive the card; a subscription left in place would
        // keep a destroyed card referenced and still redecorate it.
        PlayerDecorationHelper.OnFrameChange -= Redecorate;
        PlayerDecorationHelper.OnBoardChange -= Redecorate;
    }

    void Redecorate(string reference)
    {
        // The pattern also rejects null, which PlayerModel is until Initialize; AI players keep
        // the decoration of their model.
        if (PlayerModel is not { AI: false })
            return;
        PlayerModel.SetDecoration(PlayerDecorationHelper.GetActiveDecorations());
        Decorate();
    }

    void Decorate()
    {
        var model = PlayerModel;
        var worn = PlayerModel.Decoration;
        var identity = AI
            ? new PlayerIdentifier(model.FacebookID)
            : new PlayerIdentifier(Vesker.User.Id, model.FacebookID);
        // The card sets its score from this data too, so decorating again can replace one given to
        // SetScore.
        card.Initialize(
            AvatarWithScoreboardData.GetCompletelyCustom(
                model.Moniker,
                identity,
                !AI,
                wagerTransformer.GetForTotalScore(model.Winnings),
                worn.EquippedBoard,
                worn.EquippedTitle,
                worn.EquippedFrame,
                model.AvatarTexture,
                LeagueHelper.GetBadgeForTier(worn.LeagueBadge)
            )
        );
        bestScore.Offset = (0, card.HasPictureBoard ? 14 : 0);
    }

    static string? ClubPictureOf(GamePlayer model) =>
        string.IsNullOrEmpty(model.ClubName) || string.IsNullOrEmpty(model.ClubIcon)
            ? null
            : ClubBadge.PictureOf(model.ClubIcon);

    void AnimateIcon(string picture, float introTime)
    {
        // With an introTime of 1, the backdrop appears by .25, the icon fades in from .25 to .5,
        // reaches 1.3 at .75 and settles at 1; both fade out from 4 to 5.
        var quarter = introTime / 4;
        icon.Path = picture;
        icon.Active = true;
        icon.Alpha = 0;
        icon.Scale = 0;
        Record(iconBackdrop.FadeIn(quarter));
        Record(icon.FadeTo(1, quarter).After(quarter));
        Record(icon.ScaleTo(1.3f, 2 * quarter).After(quarter));
        Record(icon.ScaleTo(1, quarter).After(3 * quarter));
        Record(iconBackdrop.FadeOut(introTime).After(TIME_BEFORE_FADING_OUT_DAILY_DOUBLE * introTime));
        Record(icon.FadeOut(introTime).After(TIME_BEFORE_FADING_OUT_DAILY_DOUBLE * introTime));
    }

    void AnimateChangeText(float seconds, Action finished)
    {
        // For 2 seconds fade is .35: the chip is in by .35 and fades out from 1.4 to 1.75, when
        // finished runs, while the float goes on until 2. The callback thus comes after 7/8 of the
        // time.
        var fade = FRACTION_OF_FLOAT_TIME_TO_FADE_SCORE_CHANGE_TEXT * seconds / 4;
        scoreChange.Offset = 0;
        Record(scoreChange.FadeIn(fade));
        Record(scoreChange.FadeOut(fade).After(4 * fade).Then(finished));
        Record(scoreChange.ShiftTo((0, FloatDistance), seconds, Ease.OutCubic));
    }

    /// <summary>
    /// A new timed effect has to pass through here if Reset is to stop it.
    /// </summary>
    Tween Record(Tween tween)
    {
        runningTweens.Add(tween);
        return tween;
    }
}
