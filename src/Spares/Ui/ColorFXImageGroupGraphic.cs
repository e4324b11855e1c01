namespace Brindlex.Ui;

/// <summary>What a button's change of colour is given to when its face is a group of pictures. The change is at once.</summary>
public sealed class ColorFXImageGroupGraphic(ColorFXImageGroup colorFxImageGroup) : Component
{
    public void CrossFadeColor(Color targetColor) => colorFxImageGroup.SetColor(targetColor);
}
