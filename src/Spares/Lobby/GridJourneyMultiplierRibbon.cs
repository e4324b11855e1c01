namespace Brindlex.Lobby;

/// <summary>The first journey bonus that is running, for a tile of the home panel. Hidden while there is none.</summary>
public sealed class GridJourneyMultiplierRibbon : Node
{
    readonly StageJourneyMultiplierRibbon ribbon = new();

    public GridJourneyMultiplierRibbon() => Children = [ribbon];

    public void Initialize() =>
        ribbon.Show(JourneyMultiplierStore.AllActiveUnlocked(Vesker.User.Level).FirstOrDefault());
}
