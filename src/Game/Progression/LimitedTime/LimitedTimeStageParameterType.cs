/*
 * Sorts limited-time stage parameters into three kinds, numbered from 0.
 */
namespace Brindlex.Progression;

public enum LimitedTimeStageParameterType
{
    PlayRestriction,
    UnlockRequirement,
    CooldownCondition,
}
