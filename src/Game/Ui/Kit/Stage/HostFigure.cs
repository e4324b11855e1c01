namespace Brindlex.Ui;

public enum HostMood
{
    Neutral,
    Happy,
    Surprised,
    Thinking,
    Sorry,
}

/// <summary>Vesker from the chest up, 480 by 520 in any size. He breathes, and blinks when at ease.</summary>
public sealed class HostFigure : Node
{
    const float BreathSeconds = 3.6f,
        BlinkSeconds = .14f;

    readonly Picture body = new() { Pivot = (.5f, 0) };
    readonly Picture eyelids = new("host/eyelids") { Alpha = 0 };
    Tween? breathing;

    public HostFigure(HostMood mood = HostMood.Neutral)
    {
        body.Add(eyelids);
        Add(new Node { Children = [body], Components = [new OneHost()] });
        Mood = mood;
    }

    public HostMood Mood
    {
        get;
        set
        {
            field = value;
            body.Path = PictureOf(value);
            eyelids.Active = value == HostMood.Neutral;
        }
    }

    public static string PictureOf(HostMood mood) => "host/" + mood.ToString().ToLowerInvariant();

    /// <summary>A place for him from the top left, by his width.</summary>
    public static Place Standing(float left, float top, float width) =>
        At(left, top, width, MathF.Round(width * 520 / 480));

    /// <summary>Changes his mood with a little nod.</summary>
    public Tween React(HostMood mood)
    {
        Mood = mood;
        return this.Animate(1, .95f, .11f, Squash, Ease.OutQuad).PingPong(1);
    }

    protected override void Activated() =>
        breathing = this.Animate(0, BreathSeconds, BreathSeconds, Breathe).Loop().Idle();

    protected override void Deactivated() => breathing?.Cancel();

    void Breathe(float time)
    {
        Squash(.995f + .005f * float.CosPi(2 * time / BreathSeconds));
        eyelids.Alpha = time > BreathSeconds - BlinkSeconds ? 1 : 0;
    }

    // Never above his full size, so that his one kept picture serves.
    void Squash(float height) => body.Scale = (1, height);
}
