namespace Brindlex.Services.Tests;

public sealed class BrxLogHandlerTests
{
    [Theory]
    [InlineData(LogLevel.Warning, "Input: There can be only one active Event System.", false)]
    [InlineData(LogLevel.Error, "There can be only one active Event System.", true)]
    [InlineData(LogLevel.Warning, "The disk is nearly full.", true)]
    public void OnlyTheKnownWarningsAreKeptBack(LogLevel level, string text, bool passes)
    {
        var passed = false;
        new BrxLogHandler((_, _, _) => passed = true).Write(level, text, null);
        Assert.Equal(passes, passed);
    }
}
