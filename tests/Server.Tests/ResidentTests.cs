/*
 * Checks the residents, the simulated players who fill the boards beside people. Their matches
 * must come out the same however the time is cut up and after a restart, their results must stay
 * near set averages for their skill, and they must have cards as people do.
 */
namespace Brindlex.Server.Tests;

public sealed class ResidentTests : IAsyncLifetime
{
    readonly TestWorld world = new();

    public Task InitializeAsync() => world.Restart();

    public async Task DisposeAsync() => await world.DisposeAsync();

    /// <summary>
    /// ToList runs the lazy query inside Change, while the database is at hand.
    /// </summary>
    List<ResidentMatch> Matches(DateTime from, DateTime to) =>
        world.Change(db => db.Residents.All.SelectMany(resident => db.Residents.Matches(resident, from, to)).ToList());

    [Fact]
    public async Task WhatWasPlayedIsTheSameHoweverAndWheneverItIsAskedFor()
    {
        var start = world.Now;
        // The cut at 31.3 hours falls at no round time. Matches around it must be neither lost nor
        // altered when the two halves are joined.
        var middle = start.AddHours(31.3);
        var end = start.AddDays(3);
        var whole = Matches(start, end);

        await world.Restart();

        // Without this, two empty sets would pass as equal.
        Assert.NotEmpty(whole);
        Assert.True(whole.ToHashSet().SetEquals([.. Matches(start, middle), .. Matches(middle, end)]));
    }

    /// <summary>
    /// Skill, then the expected win rate, average points and average pay per stake. For skill .35 a
    /// win rate from .35 to .45 passes.
    /// </summary>
    [Theory]
    [InlineData(.35, .40, 970, .66)]
    [InlineData(.65, .53, 3770, 1.47)]
    [InlineData(.90, .79, 7850, 2.37)]
    public void TheyFareAsTheSimulatedPlayerDoes(double skill, double winRate, int points, double pay)
    {
        var chance = new Chance(1);
        var matches = Enumerable.Range(0, 5000).Select(_ => ResidentMatch.Play(skill, default, chance)).ToList();

        Assert.Equal(winRate, matches.Average(match => match.Won ? 1 : 0), tolerance: .05);
        Assert.Equal(points, matches.Average(match => match.Points), tolerance: 250);
        Assert.Equal(pay, matches.Average(match => match.PayPerStake), tolerance: .2);
        // UsualPay must agree with the same figure as the matches that were played out.
        Assert.Equal(pay, ResidentMatch.UsualPay(skill), tolerance: .2);
    }

    [Fact]
    public async Task TheyHaveCardsLikePeopleWhoseAccountsStillCountFromOne()
    {
        var person = await world.SignIn();
        var opponent = world.Change(db => db.Residents.BySocialId("34999"))!;
        var card = world.Change(db => new PlayerCopy(db, opponent.Account).Card());

        // The residents must not use up account numbers: the first person still gets 1.
        Assert.Equal(1, person.Id);
        Assert.Equal((Member.Of(opponent).Name, opponent.Level), (card.Name, card.Level));
        // 34999 finds a resident and 35000 none, so the lookup has to give null past the end.
        Assert.Null(world.Change(db => db.Residents.BySocialId("35000")));
    }
}
