namespace Brindlex.Ui;

/// <summary>How a <see cref="Chip"/> looks. Its measures are parts of the chip's height.</summary>
public sealed record ChipStyle(Skin? Skin, Font Font, Color Color)
{
    public float Text { get; init; } = .5f;
    public float Icon { get; init; } = .76f;
    public float Gap { get; init; } = .14f;

    /// <summary>Beside text, and beside a picture.</summary>
    public float Margin { get; init; } = .38f;
    public float IconMargin { get; init; } = .16f;
}
