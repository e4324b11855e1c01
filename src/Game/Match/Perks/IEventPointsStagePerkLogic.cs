namespace Brindlex.Match;

/// <summary>What a stage's card says of the points that a match there can earn for an event.</summary>
public interface IEventPointsStagePerkLogic
{
    bool ShouldShowPerk { get; }
    Event? Event { get; }
    bool ShowGenericDescription { get; }

    int MaxPoints(IBetTier bet);
}
