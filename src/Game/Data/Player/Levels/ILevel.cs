namespace Brindlex.Data;

/// <summary>One point of a level curve.</summary>
public interface ILevel
{
    int Level { get; }
    long CumulativeXp { get; }
}
