/*
 * Checks club values worked out without any screen being driven: the reset time, the shop's
 * capacity items, and the texts for presence and chat lines. Each test opens a TestGame first and
 * reads time through SystemTime.Now, so the expected values hold only while that clock stands
 * where TestGame puts it.
 */
namespace Brindlex.Clubs.Tests;

public sealed class ClubModelTests
{
    /// <summary>
    /// The interval is one day. From 10.5 days ago, eleven steps lead to half a day ahead; a reset
    /// due exactly now counts as past and moves a full day on; one still ahead is kept.
    /// </summary>
    [Theory]
    [InlineData(-10.5, .5)]
    [InlineData(0, 1)]
    [InlineData(.25, .25)]
    public void TheNextResetIsTheFirstAfterNow(double storedInDays, double expectedInDays)
    {
        using var game = new TestGame();
        var club = new ClubDetails
        {
            SecondsBetweenResets = 86_400,
            NextResetTime = SystemTime.Now.AddDays(storedInDays),
        };
        Assert.Equal(SystemTime.Now.AddDays(expectedInDays), club.NextResetTime);
    }

    [Fact]
    public void TheShopOffersOneStepOfAChainAtATime()
    {
        using var game = new TestGame();
        var club = new ClubDetails
        {
            Capacity = 15,
            Bank = new() { Cash = 4000 },
        };
        foreach (var step in new[] { "seats_1", "seats_2", "seats_3" })
        {
            // Single fails if a later step is offered early or a bought one stays.
            Assert.Equal(
                step,
                Assert
                    .Single(club.AvailableItems(), item => item.ItemType == ClubItem.TYPE_INCREASE_CLUB_CAPACITY)
                    .Reference
            );
            club.Purchase(step);
        }
        // The three steps together add 15 seats and use up exactly 4000.
        Assert.Equal((30, 0), (club.Capacity, club.Bank.Cash));
    }

    /// <summary>
    /// Units are cut, not rounded: 59.9 minutes reads 59 and 36 hours reads one day. From seven
    /// days on the date appears.
    /// </summary>
    [Theory]
    [InlineData(15, "Online now")]
    [InlineData(59.9, "59 minutes ago")]
    [InlineData(60, "1 hour ago")]
    [InlineData(36 * 60, "1 day ago")]
    [InlineData(48 * 60, "2 days ago")]
    [InlineData(7 * 24 * 60, "Last seen 3 Jun 2026")]
    public void AMembersPresenceIsToldInWholeUnits(double minutesAgo, string expected)
    {
        using var game = new TestGame();
        Assert.Equal(expected, ClubMemberEntry.PresenceText(SystemTime.Now.AddMinutes(-minutesAgo)));
    }

    /// <summary>
    /// The second stamp is 86,400,000 ms before the first, hence one day. Data that can't be read,
    /// or a stamp beyond the range of dates, gives ??? instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("1781092800000", """{"name": "Otis"}""", "Otis [12:00 pm]")]
    [InlineData("1781006400000", "not JSON", "??? [1 day ago]")]
    [InlineData("999999999999999999", null, "??? ???")]
    public void AChatLineIsShownWhateverCameWithIt(string createdAt, string? data, string expected)
    {
        using var game = new TestGame();
        var line = new ChatMsg(createdAt, ChatMessageType.User, data, "7", "Hello", false);
        Assert.Equal(expected, $"{line.UserName} {ChatScrollCellView.TimestampText(line.Timestamp)}");
    }
}
