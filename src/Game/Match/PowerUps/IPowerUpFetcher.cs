namespace Brindlex.Match;

/// <summary>Draws the power-ups of a match.</summary>
public interface IPowerUpFetcher
{
    /// <summary>One for each slot; a new draw at every call.</summary>
    List<PowerUp> GetRegularPowerups();

    /// <summary>All that this player could be given.</summary>
    List<PowerUp> GetAllAvailablePowerups();

    /// <summary>A new draw for a slot (from 0), never of the existing one's type; null when there is no other.</summary>
    PowerUp? Replace(int roll, PowerUp? existing);
}
