/*
 * Names three frame figures; each is measured only when its function is called.
 */
namespace Brindlex.Bench;

sealed class FrameFigures : IBenchArea
{
    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["match-frames"] = MatchFrames.OnQuietDisk;
        figures["busy-disk-frames"] = MatchFrames.OnBusyDisk;
        figures["openings"] = Openings.Measure;
    }
}
