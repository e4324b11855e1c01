namespace Brindlex.Bench;

/// <summary>The first opening of one panel, room or modal. Times are milliseconds.</summary>
/// <param name="Way">What opened it: a tap, the game, or a page of the gallery.</param>
/// <param name="Frames">Those that followed the first picture.</param>
sealed record Opening(string Name, string Way, double FirstPicture, List<double> Frames)
{
    public const double FirstPictureGoal = 100,
        FrameGoal = 16.7;
    public const int FramesWatched = 100;

    public int SlowFrames => Frames.Count(time => time >= FrameGoal);
    public bool Met => FirstPicture <= FirstPictureGoal && SlowFrames <= FramesWatched / 100;

    public override string ToString() =>
        $"{Name} ({Way}): first picture {FirstPicture:0} ms, then {SlowFrames} slow, longest {Frames.DefaultIfEmpty().Max():0.0} ms";
}
