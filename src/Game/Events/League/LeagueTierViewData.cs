/*
 * Carries a tier's index and looks up its name when asked.
 */
namespace Brindlex.Events;

public sealed record LeagueTierViewData(int Index)
{
    public string Name => LeagueHelper.GetTierName(Index);
}
