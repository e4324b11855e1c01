/*
 * Finds a club's level by number or by experience.
 */
namespace Brindlex.RefData;

public abstract class ClubLevelStore : ReferenceStore<ClubLevel>
{
    /// <summary>
    /// The count serves as the highest number, so levels must run from 1 without gaps.
    /// </summary>
    public static int MaxLevel => Count();

    public static ClubLevel Get(int number) => Require(number.ToString());

    /// <summary>
    /// Tries the highest level first, so the first threshold reached decides. Level 1 needs no
    /// experience and is the answer when no other fits.
    /// </summary>
    public static int GetForXp(long xp)
    {
        for (var number = MaxLevel; number > 1; number--)
        {
            if (xp >= Get(number).CumulativeXp)
                return number;
        }
        return 1;
    }
}
