/*
 * Pins the exact results of the value helpers: rounding, naming, dates, seeded randomness, slices,
 * queues, stored dictionaries and address checks. The tests share no state and need no running
 * game. Most compare literal results, while the heap test compares against a plain sorted list
 * that it keeps alongside.
 */
using Brindlex.Util;

namespace Brindlex.Game.Tests;

public sealed class ValueTests
{
    [Fact]
    public void AmountsRoundHalvesToEvenAndRichOnesDoNotOverflow()
    {
        // Halves go to the even multiple: 25 is 2.5 tens and gives 20, 35 is 3.5 tens and gives
        // 40.
        Assert.Equal([20, 40, -20, 30], Array.ConvertAll([25, 35, -25, 26], number => number.RoundTo(10)));
        // 10.9 comes down to 10, -7 moves towards zero to -5, and a factor of .875 takes off 12.5
        // percent, given as 12.
        Assert.Equal((10, -5, 12), (10.9f.Ceiling(5), (-7).RemoveRemainder(5), .875f.AsDiscountPercentage()));
        // The second argument is how many leading digits survive. 99 has fewer than three and
        // stays whole; the long keeps 12 and gets zeros for the rest.
        Assert.Equal(
            (99, 1_200_000_000_000_000),
            (99.RemoveRemainderAfterDigits(3), 1_234_567_890_123_456.RemoveRemainderAfterDigits(2))
        );
    }

    [Fact]
    public void NamesTurnIntoRoutesAndBack() =>
        Assert.Equal(
            ("pii_opt_out", "a_b", "PiiOptOut"),
            ("PiiOptOut".Underscore(), "AB".Underscore(), "pii_opt_out".Camelize())
        );

    [Fact]
    public void DatesAreStoredInUniversalTime()
    {
        var monday = Tollver.DateFromString("2021-03-01T14:00:00.000+02:00");
        Assert.Equal("2021-03-01T12:00:00.000Z", Tollver.StringFromDate(monday));
        // Next is strictly later than its start. From Monday 10:00 it finds 12:00 the same day,
        // but from exactly 12:00 it goes on a full week.
        Assert.Equal(
            (monday, monday.AddDays(7)),
            (monday.AddHours(-2).Next(DayOfWeek.Monday, 12), monday.Next(DayOfWeek.Monday, 12))
        );
        // Half a second before the epoch gives -1, so seconds are rounded down and not cut towards
        // zero.
        Assert.Equal(-1, Tollver.Epoch.AddSeconds(-.5).SecondsSinceEpoch());
    }

    /// <summary>
    /// The constant is the first SplitMix64 output for seed 0, and a draw below 2^32 is expected to
    /// be its upper 32 bits. Changing the generator or how it is scaled breaks every sequence drawn
    /// from a seed.
    /// </summary>
    [Fact]
    public void ASeedGivesTheSameSequenceInEveryVersion() =>
        Assert.Equal((long)(0xE220A8397B1DCDAF >> 32), new SeededRandom(0).NextInt64(1L << 32));

    /// <summary>
    /// There are three keys, so a minimum of 2 needs 6. A total of 10 can meet that and 3 cannot,
    /// yet the shares must still add up to the total.
    /// </summary>
    [Theory]
    [InlineData(10, 2)]
    [InlineData(3, 2)]
    [InlineData(5, 0)]
    [InlineData(5, -1)]
    public void ATotalIsSharedOutWhole(int total, int minimum) =>
        Assert.Equal(total, Enumerable.Sum(Tollver.RandomizeQuantities("abc", total, minimum).Values));

    /// <summary>
    /// Both ends are included and negative indexes count from the back. When from lies after to, as
    /// in 3 to 1, the slice runs over the end and gives d, e, a, b.
    /// </summary>
    [Theory]
    [InlineData(1, 3, "bcd")]
    [InlineData(-2, -1, "de")]
    [InlineData(3, 1, "deab")]
    public void ASliceCountsFromEitherEndAndWraps(int from, int to, string slice) =>
        Assert.Equal(slice, new string("abcde".ToCharArray().Slice(from, to)));

    [Fact]
    public void TheHeapStaysInOrderThroughRandomUse()
    {
        var heap = new PriorityQueue<double>();
        var sorted = new List<double>();
        // The fixed seed makes a failing run repeatable.
        var random = new Random(0);
        for (var i = 0; i < 1000; i++)
        {
            if (random.Next(3) == 0 && heap.Count > 0)
                Assert.Equal(sorted.PopAt(0), heap.Dequeue());
            else
            {
                sorted.Add(random.NextDouble());
                heap.Enqueue(sorted[^1]);
                sorted.Sort();
            }
            Assert.True(heap.IsConsistent());
        }
    }

    [Fact]
    public void ANewcomerToATakenPriorityIsDropped()
    {
        var queue = new HighestFirstQueue<int, char>();
        foreach (var (priority, thing) in new[] { (1, 'a'), (5, 'b'), (5, 'c') })
            queue.Enqueue(priority, thing);
        // The tuple is evaluated from left to right, so Empty is read after both removals and
        // proves that 'c' was not kept behind 'b'.
        Assert.Equal(('b', 'a', true), (queue.Dequeue(), queue.Dequeue(), queue.Empty));
    }

    [Fact]
    public void ADictionaryIsStoredAsTwoListsOfOneLength()
    {
        var stored = Json.Write(new SerializableDictionary<int, string> { [1] = "a", [2] = "b" });
        Assert.Equal("b", Json.Read<SerializableDictionary<int, string>>(stored)![2]);
        // Cutting the keys to [1] leaves two values for one key, which must be refused. The
        // replacement relies on the keys being written without spaces; otherwise the text stays
        // intact and nothing throws.
        Assert.ThrowsAny<Exception>(() =>
            Json.Read<SerializableDictionary<int, string>>(stored.Replace("[1,2]", "[1]"))
        );
    }

    [Theory]
    [InlineData("nova@example.com", true)]
    [InlineData("\"a\\\"b\"@example.com", true)]
    [InlineData("no..va@example.com", false)]
    [InlineData("nova.@example.com", false)]
    [InlineData("nova@example.co1", false)]
    public void AddressesAreChecked(string address, bool valid) =>
        Assert.Equal(valid, EmailValidator.IsValidEmail(address));
}
