namespace Brindlex.RefData;

/// <summary>Anything that the lobby shows with a clock.</summary>
public interface ITimedFeature
{
    DateTime GetStartDate();
    DateTime GetEndDate();
    bool GetActive();
    bool GetScheduled();
}
