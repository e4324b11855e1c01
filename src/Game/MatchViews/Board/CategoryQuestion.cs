/*
 * Holds one clue's amount, its played state and the picture that hints at its subject. Initialize
 * arms the cell for a round, and a press then goes through Choose to the select delegate, whose
 * answer decides whether the clue counts as played. The hint takes two steps: Initialize only
 * prepares it, hidden, and StartRevealAnimation fades it in later. SetInactive and the next
 * Initialize both end it through StopRevealAnimation.
 */
namespace Brindlex.MatchViews;

/// <summary>One clue of the board.</summary>
public sealed class CategoryQuestion : ClueCell
{
    const float REVEAL_ANIMATION_TIME = 2,
        REVEAL_IMAGE_PULSE_ALPHA = .5f;

    readonly Picture background;
    readonly GameWagerView wager;
    Func<Logic.QuestionSelectionState>? selectAction;
    Tween? revealTween;
    Node? revealGround;
    bool revealAnimation;

    public CategoryQuestion(int row)
        : base(row) =>
        Content = [
            background = new Picture(null, Fit.Cover, radius: 20),
            wager = new GameWagerView(42, Kit.Ink) { Place = Fill(left: 5, right: 5) },
        ];

    /// <summary>The clue has been played.</summary>
    public bool Selected { get; private set; }

    public string? BackgroundSprite => background.Path;

    /// <param name="reveal">The picture that gives its subject away, if that is known.</param>
    /// <param name="reactivate">For a new round. Without it the cell stays played, stamped or marked, and keeps its amount.</param>
    public void Initialize(
        Category category,
        IGameTheme theme,
        Func<Logic.QuestionSelectionState> select,
        GameWager amount,
        SubjectReveal? reveal,
        bool reactivate
    )
    {
        theme.SetQuestionCellBackground(category, background);
        if (reactivate)
        {
            Stamp = null;
            Double = false;
            Selected = false;
            selectAction = select;
            SetAmount(amount);
            SetAction(Choose);
        }
        // Selected alone decides this, so a clue that SetInactive put out without its being played
        // opens again here.
        Taken = Selected;
        wager.Active = background.Active = !Double;
        // Must come before the new subject is set, since it clears the Subject and the flag that
        // are filled in below.
        StopRevealAnimation();
        if (Selected || reveal?.Icon == null)
            return;
        Subject = reveal.Icon;
        revealGround?.Destroy();
        revealGround = reveal.Ground == null ? null : SubjectToken.Add(reveal.Ground.Instantiate());
        revealGround?.ToBack();
        SubjectToken.Active = false;
        revealAnimation = true;
    }

    public void SetAmount(GameWager amount) => wager.Initialize(amount);

    public void SetInactive()
    {
        StopRevealAnimation();
        Taken = true;
        Double = false;
        Picked = false;
    }

    public void StartRevealAnimation()
    {
        // The flag stays set after a start, so a second call begins the fade again from nothing.
        // Once the hint has been stopped, a call does nothing until Initialize prepares a new one.
        if (!revealAnimation)
            return;
        revealTween?.Cancel();
        SubjectToken.Active = true;
        SubjectToken.Alpha = 0;
        // The token rises to .5 in two seconds, then swings between .5 and 1, a second each way.
        // The callback keeps the swing in the same field, so that one Cancel reaches whichever of
        // the two is running.
        revealTween = SubjectToken
            .FadeTo(REVEAL_IMAGE_PULSE_ALPHA, REVEAL_ANIMATION_TIME)
            .Then(() => revealTween = SubjectToken.FadeTo(1, 1).PingPong().Idle());
    }

    public void StopRevealAnimation()
    {
        revealTween?.Cancel();
        revealAnimation = false;
        Subject = null;
    }

    public void TryToShowStamp(AnswerQuestionResult result)
    {
        if (!result.Correct || ItemStore.Get(PlayerDecorationHelper.GetActiveStamp()) is not { } stamp)
            return;
        Stamp = DecorationLook.Of(stamp).Icon;
        StampPicture.Alpha = 0;
        TweenHelper.PopAndFadeInImage(StampPicture, 1.1f, .5f);
    }

    public void MarkDailyDouble()
    {
        // Sound and pulse come only with the first marking of a cell in sight; the state below is
        // set in either case.
        if (!Double && ActiveInScene)
        {
            Audio.Play("powerupPopIn");
            this.Pulse(1.2f, .4f);
        }
        Double = true;
        wager.Active = background.Active = false;
    }

    void Choose()
    {
        if (Selected || selectAction == null)
            return;
        SetInactive();
        // Selected is written after the delegate returns, so the delegate still sees the clue as
        // not played.
        Selected = selectAction() != Logic.QuestionSelectionState.Rejected;
    }
}
