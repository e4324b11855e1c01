namespace Brindlex.MatchViews;

/// <summary>The layer that goes dark over the wager and carries the stake into the clue screen.</summary>
public sealed class WageringQuestionTransitioner : Node
{
    const float TimeToFadeScreen = .4f,
        AnswerDelay = .4f;

    readonly Box blackOverlay;
    readonly WagerAmountAnimator wagerAmountAnimator;

    /// <param name="targetLocation">Where the clue screen shows what the clue is worth.</param>
    public WageringQuestionTransitioner(Node targetLocation)
    {
        Active = false;
        Children =
        [
            blackOverlay = new Box(Kit.Night) { Bleed = true },
            wagerAmountAnimator = new WagerAmountAnimator(targetLocation),
        ];
    }

    public void Initialize(GameWager wager, IGameTheme theme)
    {
        Active = true;
        blackOverlay.Alpha = 0;
        blackOverlay.Touchable = true;
        wagerAmountAnimator.Initialize(wager, theme);
    }

    /// <param name="inBetweenFade">Switches the screens, given the delays of the clue's entrance and of its answers.</param>
    public void PlayWageringToQuestion(Action<float, float> inBetweenFade) =>
        blackOverlay
            .FadeTo(1, TimeToFadeScreen, Ease.OutQuad)
            .Then(() =>
            {
                var time = wagerAmountAnimator.GoToWagerAmount();
                inBetweenFade(time, AnswerDelay);
                blackOverlay.Touchable = false;
                blackOverlay.FadeTo(0, time).Then(() => Active = false);
            });

    protected override void Created() => Lift(SortingLayer.Default, CategoryQuestionTransitioner.SortOrder);
}
