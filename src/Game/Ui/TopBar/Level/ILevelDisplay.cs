namespace Brindlex.Ui;

/// <summary>The number beside a <see cref="LevelProgressBar"/>.</summary>
public interface ILevelDisplay
{
    int DisplayLevel { get; }

    /// <summary>Shows the next number.</summary>
    void Increment();

    /// <summary>Shows the player's real level.</summary>
    void FinalizeText();
}
