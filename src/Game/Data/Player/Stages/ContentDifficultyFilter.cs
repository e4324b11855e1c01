/*
 * Names three difficulty levels to filter content by, and None.
 */
namespace Brindlex.Data;

public enum ContentDifficultyFilter
{
    None,
    Easy,
    Medium,
    Hard,
}
