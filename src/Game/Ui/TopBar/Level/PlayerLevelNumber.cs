namespace Brindlex.Ui;

public sealed class PlayerLevelNumber(LevelBadge badge, IPlayerLevel playerLevel) : ILevelDisplay
{
    public int DisplayLevel => badge.Level;

    public void Increment() => badge.Level++;

    public void FinalizeText() => badge.Level = playerLevel.GetLevel();
}
