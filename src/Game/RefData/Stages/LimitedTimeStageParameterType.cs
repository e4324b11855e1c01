/*
 * Says what a condition governs; stored strings are parsed into these names.
 */
namespace Brindlex.RefData;

public enum LimitedTimeStageParameterType
{
    PlayRestriction,
    UnlockRequirement,
    CooldownCondition,
}
