namespace Brindlex.Ui;

/// <summary>The amount of a change. It sinks from its counter, fades and removes itself.</summary>
public sealed class TopBarQuantityChangeText() : ZText("", 30, font: Face.Display)
{
    const float QUANT_CHANGE_ANIMATION_DISTANCE = .7f;

    public void Animate(long quantityChange, float animTime, Action? onTweenComplete)
    {
        Text = TextFormatter.Commas(quantityChange);
        Color = quantityChange < 0 ? Kit.RedLight : Kit.MintLight;
        Align = TextAlign.Left;
        Wrap = false;
        Shadow = Kit.TextDrop;
        Alpha = 0;
        this.FadeTo(1, animTime / 4);
        this.FadeTo(0, animTime / 4).After(animTime * 3 / 4);
        this.ShiftTo((0, -QUANT_CHANGE_ANIMATION_DISTANCE * World.Unit), animTime, Ease.OutCubic)
            .Then(Destroy)
            .Then(onTweenComplete);
    }
}
