/*
 * Names a goal's cycle; Goal puts the lower-cased member names into translation keys, so renaming
 * one changes those keys.
 */
namespace Brindlex.RefData;

public enum GoalInterval
{
    Daily,
    Weekly,
    Unknown,
}
