namespace Brindlex.Match;

/// <summary>The price of a purchase before and after its discount.</summary>
public interface ICost
{
    int BaseCost { get; }
    int FinalCost { get; }
}
