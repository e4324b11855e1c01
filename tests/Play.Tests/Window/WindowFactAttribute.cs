namespace Brindlex.Play.Tests;

/// <summary>A test of the real program, which is skipped where that cannot be driven.</summary>
sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute() => Skip = WindowedGame.Missing;
}
