/*
 * Moves the host and the parts around him, and passes each caller's callback to the tween that
 * ends the step. Between rounds SlideIn raises the desk and speaker, ShowRoundImageAndButtons
 * grows what lies on the desk, and Speak opens the bubble. At the end of the match the verdict
 * card, prompt and button bar are used instead. SlideIn picks the branch by whether
 * NextRoundButton is active, so the buttons must be set before it runs.
 */
namespace Brindlex.MatchViews;

/// <summary>The comings and goings of the host's message. Each calls back once, when it is over.</summary>
public sealed class ResultsVeskerMessageAnimator : Component
{
    const float RiseSeconds = .36f,
        SinkSeconds = .22f,
        FadeSeconds = .14f,
        BelowTheScreen = 560;

    public required Node Speaker { private get; init; }
    public required HostFigure Host { private get; init; }
    public required SpeechBubble Bubble { private get; init; }
    public required Node Desk { private get; init; }
    public required Box Banner { private get; init; }
    public required Particles Sparkles { private get; init; }
    public required ZButton NextRoundButton { private get; init; }
    public required Node Verdict { private get; init; }
    public required HostFigure VerdictHost { private get; init; }
    public required Node Counting { private get; init; }
    public required Node Congratulations { private get; init; }
    public required Node Consolation { private get; init; }
    public required Node Prompt { private get; init; }
    public required Node ButtonBar { private get; init; }
    public required Node Buttons { private get; init; }

    /// <summary>While the final scores are counted he waits with a straight face, which gives nothing away.</summary>
    public void AwaitScores()
    {
        VerdictHost.Mood = HostMood.Neutral;
        // Undoes the fade that SlideIn gives this text, so that it can be seen again.
        Counting.Alpha = 1;
        Counting.Active = true;
        Rise(Verdict);
    }

    /// <summary>Between rounds he comes with the desk that leads on; after the last, he clears the card for his verdict.</summary>
    public void SlideIn(Action? onComplete = null)
    {
        // If AwaitScores already raised the card, only the counting text fades out; otherwise the
        // card itself rises.
        if (!NextRoundButton.Active)
        {
            (Verdict.Active ? Counting.FadeOut(FadeSeconds) : Rise(Verdict)).Then(onComplete);
            return;
        }
        // The desk rises without its banner and button, which stay at zero size until
        // ShowRoundImageAndButtons.
        Banner.Scale = NextRoundButton.Scale = 0;
        Rise(Desk);
        Host.Mood = HostMood.Neutral;
        // Hidden so that he arrives silent; Speak opens it.
        Bubble.Active = false;
        Rise(Speaker).Then(onComplete);
    }

    /// <summary>Between rounds, once the scores have moved: until then his face gives nothing away either.</summary>
    public void Speak(HostMood mood)
    {
        Host.React(mood);
        Bubble.Open();
    }

    public void ShowRoundImageAndButtons(Action? onComplete = null)
    {
        Banner.Appear();
        // The callback hangs on the button, which starts .08 seconds after the banner.
        NextRoundButton.Appear().After(.08f).Then(onComplete);
    }

    public void SparkleRoundImage(Action? onComplete = null)
    {
        Sparkles.Burst(18);
        NextRoundButton.Gleam().After(.2f);
        Banner.Gleam().Then(onComplete);
    }

    public void ShowCongratulations(Action? onComplete = null)
    {
        VerdictHost.React(HostMood.Happy);
        // HideCongratulations fades this out, so the opacity is restored first.
        Congratulations.Alpha = 1;
        Congratulations.Appear().Then(onComplete);
    }

    public void ShowConsolation(Action? onComplete = null)
    {
        // The first figure is off the card, but its mood is the record that ShowAfterRewards
        // reads.
        VerdictHost.React(Host.Mood = HostMood.Sorry);
        Consolation.RiseIn().Then(onComplete);
    }

    public void HideCongratulations(Action? onComplete = null) => Congratulations.FadeOut(FadeSeconds).Then(onComplete);

    public void HideConsolation(Action? onComplete = null) => Consolation.FadeOut(FadeSeconds).Then(onComplete);

    /// <summary>
    /// The card is inactive by the time the callback runs.
    /// </summary>
    public void HideBeforeRewards(Action? onComplete = null) =>
        Verdict
            .ShiftTo((0, -BelowTheScreen), SinkSeconds, Ease.InCubic)
            .Then(() => Verdict.Active = false)
            .Then(onComplete);

    public void ShowAfterRewards(Action? onComplete = null)
    {
        // A sorry host returns neutral, any other happy. The old mood is overwritten, so a second
        // call after a loss would make him happy.
        Host.Mood = Host.Mood == HostMood.Sorry ? HostMood.Neutral : HostMood.Happy;
        Verdict.Active = false;
        Rise(ButtonBar);
        RiseAndSpeak().Then(onComplete);
    }

    public void ShowButtonsAtGameEnd(Action? onComplete = null)
    {
        // ShowAfterRewards may have raised the bar already, and it should not slide in twice.
        if (!ButtonBar.Active)
            Rise(ButtonBar);
        Buttons.RiseIn().Then(onComplete);
    }

    public void ShowChallengePrompt(Action? onComplete = null) => Prompt.RiseIn().Then(onComplete);

    protected override void Deactivated()
    {
        // Leaves nothing showing from this run when the message is next activated.
        foreach (var part in (Node[])[Speaker, Desk, Verdict, Prompt, ButtonBar, Buttons])
            part.Active = false;
    }

    static Tween Rise(Node part) => part.SlideFrom((0, -BelowTheScreen), RiseSeconds);

    Tween RiseAndSpeak()
    {
        // Opens after .36 × .7 = .252 seconds, before the rise ends; the returned tween is the
        // rise alone.
        Bubble.Open().After(RiseSeconds * .7f);
        return Rise(Speaker);
    }
}
