namespace Brindlex.Core;

public static class ApplicationHelper
{
    /// <summary>As closing the window does, and not by ending the process: what is unsaved is written first.</summary>
    public static void Quit() => World.Quit();
}
