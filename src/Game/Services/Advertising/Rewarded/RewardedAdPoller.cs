using System.Collections;

namespace Brindlex.Services;

/// <summary>Sets a button up again once an advertisement has loaded, for as long as its master is active.</summary>
public sealed class RewardedAdPoller(RewardedAdService service, Node master)
{
    const float SecondsBetweenPolls = 1;

    Routine? routine;

    public bool IsRunning => routine is { Done: false };

    public void Run(IRewardedAdController controller)
    {
        routine?.Stop();
        routine = master.ActiveInScene ? master.Run(Poll(controller)) : null;
    }

    IEnumerator Poll(IRewardedAdController controller)
    {
        for (var loaded = false; !loaded; )
        {
            loaded = service.IsLoaded;
            yield return Wait.Seconds(SecondsBetweenPolls);
        }
        controller.Initialize();
    }
}
