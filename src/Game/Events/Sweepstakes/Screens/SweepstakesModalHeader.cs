namespace Brindlex.Events;

/// <summary>The ticket that shows the prize, as the draw's bundle has it.</summary>
public sealed class SweepstakesModalHeader : Node
{
    readonly ArtView container = new();

    public SweepstakesModalHeader() => Children = [container];

    public void Initialize(Sweepstakes sweepstakes) => container.Template = sweepstakes.PrizeDisplay();
}
