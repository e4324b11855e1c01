namespace Brindlex.MatchViews;

/// <summary>The bar of a clue's time. It stays full while the screen comes in, and never moves back up until it is started anew.</summary>
public sealed class QuestionTimer : Node
{
    const float FreezeFadeSeconds = .75f;
    const int TickingSeconds = 3;

    static readonly Skin ice = new()
    {
        Fill = new(((Color)0xD2F3FF).Fade(.92f), ((Color)0x4DB8FF).Fade(.85f)),
        Radius = Corners.Pill,
        Stroke = new(3, 0xE4FAFF, Out: 1),
        Glow = new(0, 0, 16, ((Color)0x6FD0FF).Fade(.7f), Spread: 3),
    };

    readonly Bar bar;
    readonly Box freezeEffect;
    readonly Picture stopwatch;
    Question? question;
    Action? doOnEnd,
        doOnHalfDone;
    Tween? freezing;
    bool started,
        done,
        passedHalfway,
        frozen;
    double lastRemaining,
        window;

    public QuestionTimer() =>
        Children = [
            bar = new Bar(Bar.Amber, 1) { Place = Fill(left: 46, top: 17, bottom: 15) },
            freezeEffect = new Box
            {
                Skin = ice,
                Place = bar.Place,
                Alpha = 0,
            },
            stopwatch = new Picture("stopwatch") { Place = LeftMiddle(0, 60, 60) },
        ];

    /// <summary>The part of the answering time that is shown as left.</summary>
    public float Value => bar.Value;

    /// <summary>While an answer, a pass or the offer of a retry is pending, the clue neither runs out nor reaches half time.</summary>
    public bool Held { get; set; }

    public void Initialize(Question clue, Action onEnd, Action? onHalfDone)
    {
        question = clue;
        doOnEnd = onEnd;
        doOnHalfDone = onHalfDone;
        bar.Value = 1;
        bar.Paint = Bar.Amber;
        started = done = passedHalfway = Held = false;
        EndFreeze(instant: true);
    }

    /// <param name="buffer">The seconds of the clue's time that the entrance takes.</param>
    public void StartUp(float buffer)
    {
        if (question == null)
            return;
        started = true;
        lastRemaining = question.TimeRemaining;
        window = question.TotalTimeAllowed - buffer;
        bar.Value = 1;
        bar.Paint = Bar.Amber;
    }

    public void Disable() => done = true;

    /// <param name="seconds">None: until <see cref="EndFreeze"/>.</param>
    public void StartFreeze(float? seconds, bool showFreezeEffect)
    {
        if (frozen)
            return;
        if (showFreezeEffect)
            SetFreezeAlpha(1, instant: false);
        frozen = true;
        if (seconds is { } thawAfter)
            Schedule(thawAfter, () => EndFreeze(instant: false));
    }

    public void EndFreeze(bool instant)
    {
        if (frozen || instant)
            SetFreezeAlpha(0, instant);
        frozen = false;
    }

    protected override void Update()
    {
        if (question == null || !started || done || Held)
            return;
        var remaining = question.TimeRemaining;
        if (!passedHalfway && bar.Value < .5f)
        {
            passedHalfway = true;
            doOnHalfDone?.Invoke();
        }
        // Extra time may have been bought in the very frame in which the bar ran empty.
        else if (bar.Value == 0 && remaining <= 0)
        {
            done = true;
            stopwatch.Shake(5);
            doOnEnd?.Invoke();
        }
        else if (remaining < lastRemaining)
            RunDown(remaining);
    }

    void RunDown(double remaining)
    {
        if (frozen)
            EndFreeze(instant: true);
        if (remaining is > 0 and <= TickingSeconds && Math.Ceiling(remaining) < Math.Ceiling(lastRemaining))
        {
            stopwatch.Pulse(1.3f);
            Audio.Play("buttonBack");
        }
        bar.ShowTime((float)remaining, (float)window);
        lastRemaining = remaining;
    }

    void SetFreezeAlpha(float alpha, bool instant)
    {
        freezing?.Cancel();
        if (instant)
            freezeEffect.Alpha = alpha;
        else
            freezing = freezeEffect.FadeTo(alpha, FreezeFadeSeconds, Ease.OutExpo);
    }
}
