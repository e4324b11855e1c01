using System.Collections.Concurrent;

namespace Brindlex.Engine;

/// <summary>A shipped picture, by its path below images and without an ending. With no path it shows nothing.</summary>
public class Picture : Box
{
    static readonly ConcurrentDictionary<(string Path, Fit Fit, float Radius), Skin> skins = new();

    readonly Fit fit;
    readonly float radius;

    public Picture(string? path = null, Fit fit = Fit.Whole, float radius = 0)
    {
        this.fit = fit;
        this.radius = radius;
        Path = path;
    }

    public string? Path
    {
        get;
        set
        {
            field = value;
            Skin = string.IsNullOrEmpty(value)
                ? null
                : skins.GetOrAdd(
                    (value, fit, radius),
                    static key => new() { Fill = Brush.Picture(key.Path, key.Fit), Radius = key.Radius }
                );
        }
    }
}
