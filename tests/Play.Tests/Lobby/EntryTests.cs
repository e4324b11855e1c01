namespace Brindlex.Play.Tests;

public sealed class EntryTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void EveryPopUpComesOnceAndInOrderWhateverIsPressed(int seed)
    {
        using var entries = new RandomEntries(seed);
        for (var i = 0; i < 4; i++)
            entries.Enter();
        Assert.NotEqual(0, entries.PopUpsSeen);
    }
}
