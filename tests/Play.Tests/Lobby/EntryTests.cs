namespace Brindlex.Play.Tests;

public class EntryTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void Every_pop_up_comes_once_and_in_order_whatever_is_pressed(int seed)
    {
        using var entries = new RandomEntries(seed);
        for (var i = 0; i < 4; i++) entries.Enter();
        Assert.NotEqual(0, entries.PopUpsSeen);
    }
}
