/*
 * Chooses what a goal's display shows from the kind of action it counts. Show sends one kind to
 * the player's highest unlocked stage and looks up a picture name for the rest through PictureOf.
 */
using Counted = Brindlex.Data.TieredAchievementHelper.ActionType;

namespace Brindlex.Progression;

static class TieredAchievementIcon
{
    public static void Show(GoalTypeDisplay disc, Counted actionType)
    {
        // The stage is read from the user when Show runs, so a display shown earlier keeps its old
        // stage until Show is called again.
        if (actionType == Counted.WinGamesHus)
            disc.ShowStage(Vesker.User.HighestUnlockedStage);
        else
            disc.ShowPicture(PictureOf(actionType));
    }

    /// <summary>
    /// An action without an arm of its own falls to "clapper", so a new ActionType gets a picture
    /// instead of an exception.
    /// </summary>
    static string PictureOf(Counted actionType) =>
        actionType switch
        {
            Counted.PlayDaysInARow => "calendar",
            Counted.WinCash => "coin",
            Counted.WinGames => "trophy",
            Counted.WinGamesInARow => "fire",
            Counted.ReachFinalBrindlex => "microphone",
            Counted.WagerAmountDailyDouble => "top-hat",
            Counted.SendSocialChallenges => "glove",
            Counted.UsePowerups => "wand",
            Counted.ShuffleCategoriesV2 => "dice",
            Counted.CompleteDailyGoals => "target",
            Counted.RespinPowerups => "slot-machine",
            Counted.WinStreak => "crown",
            _ => "clapper",
        };
}
