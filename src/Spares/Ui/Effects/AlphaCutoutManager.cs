/*
 * Gives the same alpha to the node, the masks and the targets. By default a hole needs both its
 * mask and its target to hold an alpha below 1, so they must be told together.
 */
namespace Brindlex.Ui;

/// <summary>Fades its node, and has the masks below it cut holes into the targets meanwhile.</summary>
public sealed class AlphaCutoutManager(CutoutMask[] cutoutMasks, CutoutTarget[] cutoutTargets) : Component
{
    float alpha = 1;

    public float Alpha
    {
        get => alpha;
        // Only stores the value; Activated applies it if AutoStart is set, otherwise nothing
        // changes until SetAlpha.
        init => alpha = value;
    }
    public bool AutoStart { get; init; }

    public void SetAlpha(float newAlpha)
    {
        Node.Alpha = alpha = newAlpha;
        foreach (var mask in cutoutMasks)
            mask.UpdateGlobalAlpha(alpha);
        foreach (var target in cutoutTargets)
            target.UpdateGlobalAlpha(alpha);
    }

    protected override void Activated()
    {
        foreach (var target in cutoutTargets)
            target.Masks = cutoutMasks;
        if (AutoStart)
            SetAlpha(alpha);
    }
}
