namespace Brindlex.Lobby;

/// <summary>The first journey multiplier that is running for the player, on a tile. Hidden without one.</summary>
public sealed class GridJourneyMultiplierRibbon : Node
{
    public void Initialize()
    {
        DestroyChildren();
        var multiplier = JourneyMultiplierStore.AllActiveUnlocked(Vesker.User.Level).FirstOrDefault();
        Active = multiplier != null;
        if (multiplier != null)
            Add(new JourneyMultiplierContent(StageJourneyMultiplierRibbon.PictureOf(multiplier)))
                .Initialize(multiplier);
    }
}
