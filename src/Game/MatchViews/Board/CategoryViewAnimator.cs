/*
 * Runs the board's two long sequences. Play chains callbacks for a new round: banner, counter, the
 * counter's move to the board, the pieces popping in, then the players and the caller's
 * completion. Shuffle runs Flight as a coroutine, which carries a button to the middle of the
 * players, turns the columns away and back, and returns the button. Input is blocked for the
 * length of a flight, and the flying flag records that this component holds the block.
 */
using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>The opening of a round, and the flight of a helper button while the board turns over.</summary>
public sealed class CategoryViewAnimator : Component
{
    const float DisplayDelayDuration = .2f,
        ShuffleFadeDuration = .2f,
        ButtonFlightDuration = .35f,
        Darkness = .8f,
        FlownScale = 1.4f;
    const string FlightBlockReason = "boardHelperFlight";

    /// <summary>
    /// True from the start of a flight until ReleaseInput, so that the block is lifted once for
    /// each time it was set.
    /// </summary>
    bool flying;

    public required RoundHeader RoundHeader { private get; init; }
    public required Node RoundTitle { private get; init; }

    /// <summary>The stage, seen on the board until the clues cover it.</summary>
    public required Node Scenery { private get; init; }

    public required QuestionCounterAnimator QuestionCounterAnimator { get; init; }
    public required CategoriesAnimator Categories { private get; init; }
    public required Players Players { private get; init; }

    /// <summary>Lies over the floor and under the board.</summary>
    public required Node ShuffleFade { private get; init; }

    /// <summary>The completion is for a new round alone: otherwise the board is simply there.</summary>
    public void Play(bool newRound, Action afterNewRoundAnimation)
    {
        // Hides the pieces for a new round, so that they can pop in later, and otherwise shows
        // them all at once.
        Categories.SetAllActive(!newRound);
        if (!newRound)
            return;
        Players.SetPlayerPositions();
        Players.Hide();
        QuestionCounterAnimator.ActivateAnimatorForNewRound();
        Audio.Play("roundStart");
        // The last opening faded the title and the scenery out, so both are made opaque again
        // before they appear.
        RoundTitle.Alpha = 1;
        Scenery.Alpha = 1;
        Scenery.Active = true;
        RoundTitle.Appear(.36f);
        RoundHeader.ShowRoundBanner(() =>
        {
            Audio.Play("questionCounterReveal");
            QuestionCounterAnimator.PopIn(() =>
            {
                // The lamps pass over the title on their way up.
                RoundTitle.FadeOut(.12f);
                Scenery.FadeOut(.4f).After(.6f);
                QuestionCounterAnimator.MoveToClueBoard(() => AnimateCategories(afterNewRoundAnimation));
            });
        });
    }

    /// <param name="afterHideAction">While the columns stand edge on.</param>
    public void Shuffle(int cost, Node flyoutObject, Action? afterHideAction, Action? afterCompleteAction) =>
        Run(Flight(cost, flyoutObject, afterHideAction, afterCompleteAction));

    /// <summary>
    /// A board put away in mid-flight would otherwise leave input blocked, as the end of Flight
    /// might not be reached.
    /// </summary>
    protected override void Deactivated() => ReleaseInput();

    /// <summary>
    /// Categories.Play starts the pops when the first delay is over, and its result is the second
    /// delay. With 16 pieces that is .03 * 15 = .45 seconds, so the completion comes as the last
    /// piece begins its pop, not when it ends.
    /// </summary>
    void AnimateCategories(Action onComplete) =>
        Schedule(
            DisplayDelayDuration,
            () =>
                Schedule(
                    Categories.Play(),
                    () =>
                    {
                        Players.Show(Players.ShowCrown, 0);
                        onComplete();
                    }
                )
        );

    IEnumerator Flight(int cost, Node button, Action? afterHide, Action? afterComplete)
    {
        Audio.Play("categoryShuffle");
        flying = true;
        InputManager.Disable(FlightBlockReason);
        var lift = button.Lift(SortingLayer.Default, 1);
        // Tweens without a yield run beside the next steps; only the yielded ones hold the
        // sequence up.
        ShuffleFade.FadeTo(Darkness, ShuffleFadeDuration);
        if (TopBarPro.IsPresent)
            TopBarPro.AddAndCommitHardCurrency(
                -cost,
                new() { RevertTopBarStateAfter = true, ShowQuantityChange = true }
            );
        button.ScaleTo(FlownScale, ButtonFlightDuration, Ease.InOutCubic);
        // The shift is the distance between the two centres, so shifting to 0 later brings the
        // button home.
        yield return button.ShiftTo(Players.CanvasCentre - button.CanvasCentre, ButtonFlightDuration, Ease.InOutCubic);

        // The flown object may be any node, and only a BoardHelper has an icon to spin.
        QuestionCounterAnimator.FadeOut();
        (button as BoardHelper)?.Spin();
        // Flip returns the tween of the last column, which starts latest, so waiting for it waits
        // for them all. The callback that follows can change the clues while they are edge on.
        yield return Categories.Flip(away: true);
        afterHide?.Invoke();
        Audio.Play("clueBoardIntro");
        yield return Categories.Flip(away: false);

        Players.Show(Players.ShowCrown, 0);
        ShuffleFade.FadeTo(0, ShuffleFadeDuration).Then(QuestionCounterAnimator.FadeAndScaleIn);
        button.ScaleTo(1, ButtonFlightDuration, Ease.InOutCubic);
        yield return button.ShiftTo(0, ButtonFlightDuration, Ease.InOutCubic);

        // Input is given back before the caller's callback, so that the callback finds the flight
        // over.
        ReleaseInput();
        lift.End();
        afterComplete?.Invoke();
    }

    void ReleaseInput()
    {
        // Deactivated also comes here when nothing is flying, and then there is no block of ours
        // to lift.
        if (flying)
            InputManager.Enable(FlightBlockReason);
        flying = false;
    }
}
