namespace Brindlex.RefData;

/// <summary>The price of saving a streak; the reference is the streak's length.</summary>
public sealed class WinStreak : ReferenceRecord
{
    public int SaverCost { get; init; }

    public int Wins => ReferenceAsNumber;
}
