namespace Brindlex.Services;

/// <summary>What a screen keeps of an offer to watch an advertisement.</summary>
public interface IRewardedAdController
{
    /// <summary>An empty reference and 0 for the offers that give a free use instead of goods.</summary>
    (string ItemReference, int Quantity) Reward { get; }

    /// <summary>Brings the button up to date; may be called any number of times.</summary>
    void Initialize();
}
