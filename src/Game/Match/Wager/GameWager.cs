namespace Brindlex.Match;

/// <summary>A stake or a score as the player is shown it.</summary>
public readonly record struct GameWager(GameWager.WagerCurrency Currency, long Amount)
{
    public enum WagerCurrency
    {
        SoftCurrency = 0,
        Score = 1,
    }
}
