/*
 * Animates one reused copy of a board cell, together with its prizes, glow and daily double title.
 * Initialize must come first: it copies the chosen cell's place and look, and sets the two prize
 * flags on which the timing and the handling of the prizes depend. GoToCenter or GoToDailyDouble
 * then takes the cell out and leaves it shrunk and invisible at the clue screen's spot.
 * ReturnToCenter brings it back blank, AnimateScore settles the prizes, and
 * ReturnToOriginalPosition flies it to its board cell.
 */
namespace Brindlex.MatchViews;

/// <summary>The copy of a chosen cell that flies between the screens, with the collectible and the event points at stake. It fills the screen.</summary>
public sealed class QuestionCellAnimator : Node
{
    public const float TimeToHitTarget = .3f,
        TimeToAnimateScore = .45f;

    const float DAILYDOUBLE_DELAY = .3f,
        PopInSeconds = .25f,
        CentreScale = 2.4f,
        PrizesBelowCentre = -215,
        PrizeSpacing = 136;

    /// <summary>
    /// Matches the middle of the daily double's rays, which also lie at y -105.
    /// </summary>
    static readonly Vec2 dailyDoubleSpot = (0, -105);

    readonly Node targetLocation,
        prizes,
        glow;
    readonly ClueCell cell;
    readonly Picture themedBackground;
    readonly GameWagerView wager;
    readonly Token collectible;
    readonly QuestionEventPoints eventPoints;
    readonly ZText collectionPointFoundText;
    readonly CategoryDailyDoubleAnimator dailyDouble;
    /// <summary>
    /// Kept for the flight home, which measures the cell's place anew.
    /// </summary>
    Node originalCellTransform = null!;
    bool questionHasEvent,
        questionHasCollectible;

    /// <param name="targetLocation">Where the clue screen shows what the clue is worth.</param>
    public QuestionCellAnimator(Node targetLocation)
    {
        this.targetLocation = targetLocation;
        IgnoresTouches = true;
        Children =
        [
            glow = new Box { Skin = Kit.Glow(Kit.Amber, .6f), Place = Centre(640, 640) },
            dailyDouble = new CategoryDailyDoubleAnimator(),
            cell = new ClueCell
            {
                Content =
                [
                    themedBackground = new Picture(null, Fit.Cover, radius: 20),
                    wager = new GameWagerView(42, Kit.Ink) { Place = Fill(left: 5, right: 5) },
                ],
            },
            prizes = new Node { Children = [eventPoints = new QuestionEventPoints(), collectible = new Token()] },
            collectionPointFoundText = ZText.Title("", 46, Centre(600, 60, y: 300), Kit.MintLight),
        ];
    }

    /// <summary>
    /// Two flights plus the prizes' entrance: .6 seconds without a prize, .85 with one or both,
    /// since both pop in together. Read it after Initialize, which sets the flags.
    /// </summary>
    public float TotalTime => 2 * TimeToHitTarget + PrizesPopInTime;

    float PrizesPopInTime => questionHasEvent || questionHasCollectible ? PopInSeconds : 0;

    public void Initialize(CategoryQuestionTransitionerData data)
    {
        // Steps and tweens of the previous clue would otherwise go on changing the parts that are
        // set up below.
        StopRoutines();
        foreach (var part in (Node[])[cell, prizes, glow, dailyDouble, collectible, eventPoints])
            part.CancelTweens();
        var original = data.QuestionTransform;
        originalCellTransform = original;
        cell.Place = Centre(original.Width, original.Height);
        cell.Row = original.Row;
        cell.Double = data.DailyDouble;
        cell.Scale = 1;
        cell.Alpha = 1;
        cell.LabelIcon.Alpha = 1;
        // Puts the copy over the chosen cell, so that the flight seems to start from the board.
        cell.LocalPosition = cell.LocalPositionOf(original);
        themedBackground.Path = data.DailyDouble ? null : (original as CategoryQuestion)?.BackgroundSprite;

        questionHasEvent = data.Theme.SelectedCategoryShouldGrantEventPoints();
        if (questionHasEvent)
            eventPoints.Initialize(data.Theme);
        questionHasCollectible = data.CollectibleSprite != null;
        collectible.Path = data.CollectibleSprite;
        // Reads both prize flags, so it has to follow them.
        ArrangePrizes(shown: false);
        prizes.Alpha = data.DailyDouble ? 0 : 1;

        wager.Initialize(data.Wager);
        wager.SetAlpha(data.DailyDouble ? 0 : 1);

        if (data.DailyDouble)
            dailyDouble.ShowWithRays();
        else
            dailyDouble.Hide();
        collectionPointFoundText.Text = data.FoundCollectionPointText ?? "";
        collectionPointFoundText.Active = data.FoundCollectionPointText != null;
        glow.Active = collectionPointFoundText.Active;
        glow.Alpha = 1;
    }

    public void UpdateAmount(GameWager amount) => wager.Initialize(amount);

    /// <summary>From the board, and on into the clue screen.</summary>
    public void GoToCenter() =>
        Fly(Vec2.Zero, CentreScale)
            .Then(() =>
            {
                if (questionHasEvent)
                    eventPoints.Appear(PopInSeconds);
                if (questionHasCollectible)
                    collectible.Appear(PopInSeconds);
                // Leaves the prizes .05 seconds more once they have popped in. The cell departs
                // .35 seconds after the start without a prize, and after .6 with one.
                Schedule(
                    PrizesPopInTime + .05f,
                    () =>
                    {
                        Fly(cell.LocalPositionOf(targetLocation), 0);
                        Vanish();
                    }
                );
            });

    public void GoToDailyDouble()
    {
        Fly(dailyDoubleSpot, CentreScale);
        Schedule(
            TimeToHitTarget + DAILYDOUBLE_DELAY,
            () =>
            {
                Vanish();
                // Shrinks on the spot instead of flying. At scale 0 it is moved unseen to the clue
                // screen's spot, where the ordinary flight ends too, so that ReturnToCenter starts
                // from there either way.
                cell.ScaleTo(0, TimeToHitTarget, Ease.OutExpo)
                    .Then(() => cell.LocalPosition = cell.LocalPositionOf(targetLocation));
            }
        );
    }

    /// <summary>From the clue screen, blank, so that the result can land on it.</summary>
    public void ReturnToCenter()
    {
        // A departure still scheduled, or a fade still running, would work against the return.
        StopRoutines();
        cell.CancelTweens();
        glow.Active = false;
        wager.SetAlpha(0);
        // Gives the prizes back their own size and alpha; the fade of their parent then brings
        // them into view.
        ArrangePrizes(shown: true);
        prizes.FadeTo(1, TimeToHitTarget);
        cell.FadeTo(1, TimeToHitTarget, Ease.OutExpo);
        Fly(Vec2.Zero, CentreScale);
    }

    public void ShowDailyDouble() => dailyDouble.Show();

    public void HideDailyDouble()
    {
        dailyDouble.Hide();
        // Only Initialize turns the icon on again, so it stays off for the rest of this clue.
        cell.LabelIcon.Alpha = 0;
    }

    public void HideCollectionPointFoundText() => collectionPointFoundText.Active = false;

    /// <summary>A right answer sends its prizes to the player, whose score moves when they arrive.</summary>
    public float AnimateScore(Logic.AnswerState state, Node player, Action animatePlayers, Action flash, Ease ease)
    {
        // The cell of the board is grey already: fading this one greys it.
        var greying = cell.FadeTo(0, TimeToAnimateScore, Ease.InQuad);
        // Prizes that were not won shrink away in .3 seconds instead of flying to the player.
        if (state != Logic.AnswerState.Correct)
            AnimateEventAndGems();

        // Chooses when the scores move: after the cell's .45 second fade on a wrong answer, on a
        // prize's arrival for a right answer with prizes, and at once in the remaining cases.
        if (state == Logic.AnswerState.Wrong)
            greying.Then(animatePlayers);
        else if (state != Logic.AnswerState.Correct || !questionHasEvent && !questionHasCollectible)
            animatePlayers();
        else
        {
            if (questionHasEvent)
                Send(eventPoints, animatePlayers);
            // With both prizes, only the event points carry the callback, so that the scores are
            // animated once.
            if (questionHasCollectible)
                Send(collectible, questionHasEvent ? null : animatePlayers);
        }
        return TimeToAnimateScore;

        void Send(Node prize, Action? arrived) =>
            TweenHelper.TweenToPositionAndPopOut(
                prize,
                player.CanvasCentre / World.Unit,
                ease,
                TimeToAnimateScore,
                flash,
                arrived
            );
    }

    public float ReturnToOriginalPosition() => Fly(cell.LocalPositionOf(originalCellTransform), 1).Duration;

    void AnimateEventAndGems()
    {
        collectible.ScaleTo(0, TimeToHitTarget);
        eventPoints.ScaleTo(0, TimeToHitTarget);
    }

    Tween Fly(Vec2 to, float scale)
    {
        cell.ScaleTo(scale, TimeToHitTarget, Ease.OutCubic);
        // Moving and scaling take the same time, so the returned tween stands for both.
        return cell.MoveLocalTo(to, TimeToHitTarget, Ease.OutExpo);
    }

    void Vanish()
    {
        cell.FadeTo(0, TimeToHitTarget, Ease.InQuad);
        // The extras are gone after .15 seconds, half the time of the cell.
        foreach (var part in (Node[])[prizes, glow, dailyDouble])
            part.FadeTo(0, TimeToHitTarget / 2);
        HideCollectionPointFoundText();
    }

    void ArrangePrizes(bool shown)
    {
        // Two prizes stand 136 / 2 = 68 from the middle, the collectible at x -68 and the event
        // points at 68; a single one stands in the middle.
        var apart = questionHasEvent && questionHasCollectible ? PrizeSpacing / 2 : 0;
        collectible.Place = Centre(104, 104, -apart, PrizesBelowCentre);
        eventPoints.Position = (apart, PrizesBelowCentre);
        collectible.Active = shown && questionHasCollectible;
        eventPoints.Active = shown && questionHasEvent;
        collectible.Scale = 1;
        collectible.Alpha = 1;
        eventPoints.Scale = 1;
        eventPoints.Alpha = 1;
    }
}
