/*
 * Pins the exact strings that the formatter gives for money, percentages, counts, places and
 * durations, and the verdicts of the email check. The tests are tables of input and expected text
 * without shared state; only the duration test starts a game first.
 */
using Brindlex.App;
using static Brindlex.App.TextFormatter;

namespace Brindlex.Game.Tests;

public sealed class TextFormatterTests
{
    /// <summary>
    /// Digits beyond the allowed places are cut and trailing zeros dropped: 15,050 with one place
    /// is 15.0, so "15K". With ceiling, 1,995,000 goes from 1.995 to 2.00 and reads "2M".
    /// long.MinValue is included because it has no positive counterpart, so plain negation would
    /// overflow.
    /// </summary>
    [Theory]
    [InlineData(0, 2, false, "0")]
    [InlineData(999, 2, false, "999")]
    [InlineData(1000, 2, false, "1K")]
    [InlineData(1999, 2, false, "1.99K")]
    [InlineData(1999, 0, false, "1K")]
    [InlineData(15_050, 1, false, "15K")]
    [InlineData(-1500, 2, false, "-1.5K")]
    [InlineData(1_234_567, 2, true, "1.24M")]
    [InlineData(1_995_000, 2, true, "2M")]
    [InlineData(long.MinValue, 2, false, "-9.22E")]
    public void CashIsNeverRoundedUpUnasked(long amount, int places, bool ceiling, string text) =>
        Assert.Equal(text, Cash(amount, places, ceiling));

    [Fact]
    public void NumbersRead()
    {
        // Cash with ceiling turns this same numerator into "2M". Beside a goal of 2M it has to
        // stay at 1.99M, or an unreached goal would look reached.
        Assert.Equal("1.99M / 2M", CashFraction(1_995_000, 2_000_000, ceilingForNumerator: true));
        Assert.Equal(
            ["15%", "16%", "+12.5%"],
            new[] { Percent(0.157f), CeilingPercent(0.151f), BonusPercent(0.125f, floor: false) }
        );
        // As floats, 0.53 lies slightly below its decimal value and 0.15 slightly above. Widened
        // to double and multiplied by 100, they would floor to 52 and ceil to 16.
        Assert.Equal(["53%", "15%"], new[] { Percent(0.53f), CeilingPercent(0.15f) });
        Assert.Equal(
            ["$4.05", "+0", "99+", "-1,234"],
            new[] { Iap(405), Signed(0), CappedNumber(120, 99), Commas(-1234) }
        );
        Assert.Equal(["500 B", "1 KB", "1.5 KB"], new[] { 500L, 1024, 1536 }.Select(BytesToString));
        Assert.Equal(["1st", "12th", "22nd", "103rd", "111th"], new[] { 1, 12, 22, 103, 111 }.Select(LeaderboardPlace));
        Assert.Equal("12.34K <size=23>pts</size>", PointsFormattedLikeCash(12_345, TextType.H6));
    }

    /// <summary>
    /// For 1 minute 1 second the short form rounds up to 2m while the worded form rounds down to 1
    /// minute. The long form takes whole days to the nearest even number on a half: 1.5 and 2.5
    /// days both read "2 days".
    /// </summary>
    [Theory]
    [InlineData("00:00:00", "00:00:00", "0s", "0 seconds")]
    [InlineData("00:01:01", "00:01:01", "2m", "1 minute")]
    [InlineData("23:59:59", "23:59:59", "24h", "23 hours")]
    [InlineData("1.00:00:00", "1 day", "1d", "1 day")]
    [InlineData("1.12:00:00", "2 days", "2d", "1 day")]
    [InlineData("2.12:00:00", "2 days", "3d", "2 days")]
    public void EachDurationRoundsItsOwnWay(string span, string full, string abbreviated, string inWords)
    {
        using var game = new TestGame();
        var duration = TimeSpan.Parse(span);
        Assert.Equal(
            (full, abbreviated, inWords),
            (LongDuration(duration), AbbreviatedDuration(duration), Duration(duration))
        );
    }

    [Theory]
    [InlineData("nova.star+quiz@example.org", true)]
    [InlineData("nova@[10.0.0.1]", true)]
    [InlineData("\"no va\"@example.org", true)]
    [InlineData("nova.@example.org", false)]
    [InlineData("no..va@example.org", false)]
    [InlineData("nova@example.o", false)]
    [InlineData("nova@example..org", false)]
    [InlineData("", false)]
    public void AddressesAreChecked(string address, bool valid) =>
        Assert.Equal(valid, RegexUtilities.IsValidEmail(address));
}
