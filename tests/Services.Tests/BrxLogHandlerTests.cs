/*
 * Checks which log messages BrxLogHandler passes on to its callback and which known warnings it
 * holds back.
 */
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
        // The text comes in as an argument, so the format alone can't decide. A known text is held
        // back as a warning, even behind a prefix, but passes as an error.
        new BrxLogHandler((_, _, _) => passed = true).LogFormat(level, "{0}", text);
        Assert.Equal(passes, passed);
    }

    [Fact]
    public void AnExceptionAlwaysPasses()
    {
        // Carries a text that would be held back as a warning, to show that exceptions skip that
        // filter.
        var thrown = new InvalidOperationException("There can be only one active Event System.");
        Exception? passed = null;
        new BrxLogHandler((_, _, error) => passed = error).LogException(thrown);
        Assert.Same(thrown, passed);
    }
}
