namespace Brindlex.Match;

public interface IGamePlayerSorter
{
    /// <summary>A new list, the winner first.</summary>
    List<GamePlayer> Sort(List<GamePlayer> players);
}
