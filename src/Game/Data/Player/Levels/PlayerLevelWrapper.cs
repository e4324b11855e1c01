/*
 * Presents level data as a curve point; a reference that isn't a number throws.
 */
using System.Globalization;

namespace Brindlex.Data;

public sealed class PlayerLevelWrapper(LevelData levelData) : ILevel
{
    public int Level => int.Parse(levelData.Reference, CultureInfo.InvariantCulture);
    public long CumulativeXp => levelData.CumulativeXp;
}
