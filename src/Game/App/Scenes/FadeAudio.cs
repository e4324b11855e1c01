namespace Brindlex.App;

/// <summary>Fades the music out as a scene is covered, and in as it is uncovered.</summary>
public sealed class FadeAudio : Transitioner
{
    const float FADE_TIME = .8f;

    Tween? fading;

    public override float Begin(int to)
    {
        fading?.Cancel();
        // From where it is, so that music which plays on into the next scene does not jump.
        fading = this.Animate(Audio.MusicFade, 1 - to, FADE_TIME, level => Audio.MusicFade = level);
        return to;
    }
}
