/*
 * Runs one looping shine for as long as the button is both usable and active in the scene.
 */
namespace Brindlex.Ui;

/// <summary>The premium button: a shine crosses it now and then, while it can be used.</summary>
public class GoldZButton : ZButton
{
    const float ShineEvery = 3.2f,
        ShineSeconds = .7f;

    Tween? shining;

    public GoldZButton(string text = "", string? icon = null)
        : base(Kit.Premium, text, icon) { }

    /// <summary>
    /// A state change while inactive starts no shine, so activation checks again.
    /// </summary>
    protected override void Activated() => StateChanged();

    protected override void Deactivated() => StopShine();

    protected override void StateChanged()
    {
        base.StateChanged();
        // Each loop lasts 3.2 s: Shine goes from 0 to 1 in the first .7 s and then rests at 1.
        if (!Usable)
            StopShine();
        else if (ActiveInScene)
            shining ??= this.Animate(0, ShineEvery, ShineEvery, time => Shine = Math.Min(1, time / ShineSeconds))
                .Loop()
                .Idle();
    }

    void StopShine()
    {
        shining?.Cancel();
        // Clearing the field lets the next state change start a new loop.
        shining = null;
        Shine = 0;
    }
}
