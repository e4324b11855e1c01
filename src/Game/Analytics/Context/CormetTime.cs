namespace Brindlex.Analytics;

/// <summary>The device's own local time, which no server corrects.</summary>
public class CormetTime
{
    public virtual DateTime GetDateTime() => DateTime.Now;
}
