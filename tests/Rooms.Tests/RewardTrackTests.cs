/*
 * Checks which reward markers the final results show and how far the bar is filled, from points
 * held before and points won.
 */
namespace Brindlex.EventRooms.Tests;

public sealed class RewardTrackTests : ScreenTest
{
    /// <summary>
    /// Take 25 points and 10 won with seven tiers: the markers from 30 to 60 are in sight, a
    /// quarter each. 35 fills the first quarter and half the way from 30 to 40, so .25 + .125 =
    /// .375.
    /// </summary>
    [Theory]
    [InlineData(new[] { 100, 300, 600 }, 200, 0, 100, .5f)]
    [InlineData(new[] { 100, 300, 600 }, 100, 200, 100, 2 / 3f)]
    [InlineData(new[] { 100, 300, 600 }, 0, 700, 100, 1)]
    [InlineData(new[] { 10, 20, 30, 40, 50, 60, 70 }, 25, 10, 30, .375f)]
    [InlineData(new[] { 10, 20, 30, 40, 50, 60, 70 }, 65, 0, 40, .875f)]
    [InlineData(new[] { 0, 0, 50 }, 0, 0, 0, 1 / 3f)]
    public void EachMarkerInSightOwnsAnEqualShareOfTheBar(
        int[] thresholds,
        int before,
        int won,
        int firstMarker,
        float share
    )
    {
        var tiers = thresholds.Select(points => new EventReward
        {
            EventReference = "party",
            PointThreshold = points,
            RewardsReferenceReference = "room_gems_5",
        });
        var track = World.Add(new EventProgression());

        track.InitializeForFinalResults(before, won, 0, [.. tiers], "star");

        Assert.Equal(firstMarker, track.EventRewardViews[0].RewardModel.PointThreshold);
        Assert.Equal(share, track.SliderFinal, precision: 4);
    }
}
