/*
 * Fills a disc with something that tells what a goal is about. Initialize picks the content by the
 * goal's type: a small stage set, a collectible's or power-up's icon, or a fixed picture from
 * PictureOf. ShowPicture and ShowStage can also be called directly, and each clears the disc
 * first, so that one instance can be used again for something else.
 */
namespace Brindlex.Progression;

/// <summary>What a goal or an achievement is about, on a cream disc: a picture, or a stage's set.</summary>
public sealed class GoalTypeDisplay : Box
{
    public GoalTypeDisplay() => Skin = Kit.Token with { Shadow = default };

    public void Initialize(PlayerGoal goal)
    {
        var type = goal.Goal?.Type;
        // A reference that matches no stage falls back to the user's highest unlocked stage, so
        // ShowStage gets a stage either way.
        if (GoalTypes.IsBoundToStage(type))
            ShowStage(StageStore.Get(goal.ProgressReference) ?? Vesker.User.HighestUnlockedStage);
        else if (GoalTypes.IsBoundToCollectible(type))
            ShowPicture(CollectibleStore.Get(goal.ProgressReference)?.Icon());
        else if (type == GoalTypes.UseSpecificPowerUp)
            ShowPicture(goal.ProgressReference.ParseEnum<PowerUpType>().Icon());
        else
            ShowPicture(PictureOf(type));
    }

    public void ShowPicture(string? path)
    {
        DestroyChildren();
        // A null path, from a collectible not found or a type without a picture, becomes the
        // target.
        Add(new Picture(path ?? "target") { Place = Inset(12) });
    }

    public void ShowStage(Stage stage)
    {
        DestroyChildren();
        // The set is wider than the disc and is cut to a round shape. At a height of 100 it is 150
        // wide with a clip radius of 50. Height is read here, so the disc needs its size before
        // this call.
        var set = Add(new Node { Clips = true, ClipRadius = Height / 2 })
            .Add(new BrindlexSet { Place = Centre(Height * 1.5f, Height) });
        set.Initialize();
        set.LoadAssetsForStage(stage);
    }

    /// <summary>
    /// Null, for a missing type or one not listed, leaves the choice of picture to ShowPicture.
    /// </summary>
    static string? PictureOf(string? type) =>
        type switch
        {
            GoalTypes.CorrectClues => "light-bulb",
            GoalTypes.CorrectCluesInRow => "bolt",
            GoalTypes.UsePowerUps => "wand",
            GoalTypes.DailyDoubleWagerAmount or GoalTypes.DailyDoubleWagerTotal => "dice",
            GoalTypes.FinalWagerAmount or GoalTypes.FinalWagerTotal => "top-hat",
            GoalTypes.ReachFinal => "microphone",
            GoalTypes.HighScore => "rocket",
            GoalTypes.WinZd => "coin",
            GoalTypes.CollectGems => "puzzle",
            GoalTypes.GameCompletion => "clapper",
            GoalTypes.WinGames => "trophy",
            GoalTypes.WinGamesInRow => "fire",
            GoalTypes.SendChallenge => "glove",
            GoalTypes.PlayTournamentGames => "medal",
            GoalTypes.CollectBank => "pot",
            GoalTypes.ClubJoin or GoalTypes.ClubCreate => "tent",
            GoalTypes.FacebookSignIn => "handshake",
            _ => null,
        };
}
