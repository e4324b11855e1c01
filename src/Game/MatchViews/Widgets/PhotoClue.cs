/*
 * Shows a clue's picture enlarged, shrinks it to its place after a pause, and then lets the player
 * switch between the two sizes. SetContent starts that sequence, and the button calls Resize,
 * which picks ZoomIn or ZoomOut. The movements go through ZoomTo, which drives SetZoom and, at its
 * end, records the size reached and frees the button.
 */
namespace Brindlex.MatchViews;

/// <summary>The picture of a clue. Its place is where it lies when small; enlarged, it covers the middle of the screen.</summary>
public sealed class PhotoClue : Node
{
    const float InitializeDelay = .1f,
        DelayBeforeZoomOut = 1.5f,
        ZoomSeconds = .3f,
        ZoomedWidth = 560,
        ZoomedAboveCentre = -40;

    static readonly Skin mount = new()
    {
        Fill = Kit.Cream,
        Radius = 22,
        Shadow = Kit.SmallShadow,
    };

    readonly Box frame;
    readonly Picture clueImage;
    readonly IconButton resizePhotoClueButton;
    Action? onZoomInStart,
        onZoomOutStart;
    bool minimized;
    /// <summary>
    /// How far the picture is enlarged, from 0 in its place to 1 in full. A new zoom starts from
    /// here, so the picture does not jump.
    /// </summary>
    float zoom;

    public PhotoClue() =>
        Children = [
            frame = new Box
            {
                Skin = mount,
                Alpha = 0,
                Children =
                [
                    clueImage = new Picture(null, Fit.Cover, radius: 17) { Place = Inset(5) },
                    resizePhotoClueButton = new IconButton(Glyph.Zoom, Kit.Answer)
                    {
                        Place = FromBottomRight(-10, -14, 52, 52),
                        Animates = false,
                    },
                ],
            },
        ];

    public void SetContent(string? image, Action? onZoomInStart, Action? onZoomOutStart)
    {
        // A null image leaves the current picture's path as it is.
        if (image != null)
            clueImage.Path = image;
        this.onZoomInStart = onZoomInStart;
        this.onZoomOutStart = onZoomOutStart;
        minimized = false;
        frame.Alpha = 0;
        resizePhotoClueButton.Usable = false;
        resizePhotoClueButton.SetAction(Resize);
        frame.CancelTweens();
        frame.FadeTo(1, .2f).After(InitializeDelay).OnStart(() => SetZoom(1));
        // Shrinking starts at 1.6 seconds and ends at 1.9, when the button first becomes usable.
        // It bypasses ZoomOut, so onZoomOutStart is not called for it.
        ZoomTo(1, 0).After(InitializeDelay + DelayBeforeZoomOut);
    }

    public void ZoomIn()
    {
        onZoomInStart?.Invoke();
        ZoomTo(zoom, 1);
    }

    public void ZoomOut()
    {
        onZoomOutStart?.Invoke();
        ZoomTo(zoom, 0);
    }

    public void DestroyTexture()
    {
        if (clueImage.Path is { } path)
            Pictures.Forget(path);
        clueImage.Path = null;
    }

    void Resize()
    {
        if (minimized)
            ZoomIn();
        else
            ZoomOut();
        // Locked until the end of ZoomTo, because minimized still holds the old size while the
        // picture moves.
        resizePhotoClueButton.Usable = false;
    }

    Tween ZoomTo(float from, float to) =>
        frame
            .Animate(from, to, ZoomSeconds, SetZoom, Ease.InOutCubic)
            .Then(() =>
            {
                minimized = to == 0;
                resizePhotoClueButton.Usable = true;
                resizePhotoClueButton.Icon = to == 0 ? Glyph.Zoom : Glyph.Minus;
            });

    /// <summary>
    /// With a Width of 280 the full scale is 2, and half way it is 1.5. The button takes the
    /// inverse, so it keeps its size on screen while its frame grows. Width must not be 0.
    /// </summary>
    void SetZoom(float part)
    {
        zoom = part;
        var scale = float.Lerp(1, ZoomedWidth / Width, part);
        frame.Scale = scale;
        frame.Offset = FromCanvas((0, ZoomedAboveCentre)) * part;
        resizePhotoClueButton.Scale = 1 / scale;
    }
}
