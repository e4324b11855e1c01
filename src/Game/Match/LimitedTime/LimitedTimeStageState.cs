/*
 * Names the four states that a limited-time stage can be in.
 */
namespace Brindlex.Match;

public enum LimitedTimeStageState
{
    Locked,
    Unlocked,
    Cooldown,
    AlwaysUnlocked,
}
