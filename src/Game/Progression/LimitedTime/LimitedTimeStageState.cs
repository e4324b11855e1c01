/*
 * Names four states of a limited-time stage; Locked is the default value.
 */
namespace Brindlex.Progression;

public enum LimitedTimeStageState
{
    Locked,
    Unlocked,
    Cooldown,
    AlwaysUnlocked,
}
