namespace Brindlex.App;

/// <summary>For a screen whose rewards can raise the player's level.</summary>
public interface ILevelUpModalOwner
{
    void ShowLevelUpModal(LevelUpData levelUpData, Action? submitAction);
}
