/*
 * Checks that BasicSingleton makes its instance through a private constructor and returns that
 * same instance again.
 */
namespace Brindlex.Services.Tests;

public sealed class BasicSingletonTests
{
    [Fact]
    public void TheOneInstanceIsMadeThroughAPrivateConstructor() =>
        Assert.Same(Only.Instance, Assert.IsType<Only>(Only.Instance));

    sealed class Only : BasicSingleton<Only>
    {
        Only() { }
    }
}
