namespace Brindlex.Ui;

/// <summary>A veil over what is locked, with a padlock and the level that opens it.</summary>
public sealed class LockOverlay : Box
{
    readonly Tag lockedLevel = new("", Glyph.Lock) { Place = Centre(0, 38) };

    public LockOverlay(float radius = 0)
        : base(Kit.Night.Fade(.6f), radius) => Children = [lockedLevel];

    public void Initialize(bool locked, int lockedLevel)
    {
        Active = locked;
        if (locked)
            this.lockedLevel.Text = $"{lockedLevel}";
    }
}
