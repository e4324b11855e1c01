/*
 * Builds an opponent's decorations by drawing separately for frame, board and title. Each draw
 * first decides whether the opponent wears that type at all, then picks by weight among the items
 * its level allows.
 */
using System.Globalization;

namespace Brindlex.Data;

// Computer opponents are dressed at random, the better the higher their level.
public static partial class PlayerDecorationHelper
{
    /// <summary>Opponents wear no stamp, and always the player's own league badge.</summary>
    public static PlayerDecoration GetPlayerDecorationForAi(int level)
    {
        var frame = GetDecorationForAi(level, ItemType.Frame);
        var board = GetDecorationForAi(level, ItemType.Board);
        var title = GetDecorationForAi(level, ItemType.Title);
        return new PlayerDecoration(
            title,
            frame,
            board,
            "",
            LeagueHelper.GetPlayerTierIndex().ToString(CultureInfo.InvariantCulture)
        );
    }

    public static string GetDecorationForAi(int level, string itemType)
    {
        // The random number is at least 0 and below 1, so a chance of 0 never dresses an opponent
        // and 1 always goes on to the draw.
        if (Tollver.Rand.NextDouble() >= SettingStore.GetFloat($"ai_{itemType}_chance"))
            return "";
        var weights = new Dictionary<string, float>();
        foreach (var item in AllOfType(itemType))
            if (level >= SettingOr($"{itemType}.{item.Reference}.level_requirement", 1))
                weights[item.Reference] = SettingOr($"{itemType}.{item.Reference}.weight", 0);
        return Tollver.ChooseByWeight(weights) ?? "";

        static int SettingOr(string key, int otherwise) =>
            SettingStore.ContainsKey(key) ? SettingStore.GetInt(key) : otherwise;
    }
}
