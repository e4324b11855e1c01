using System.Collections;
using Brindlex.Engine;
using Brindlex.Launch;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Brindlex.Desktop;

/// <summary>Ends the game when a write finds no room, since nothing played from then on could be kept.</summary>
static class FullDisk
{
    // No space and over quota, as each system numbers them.
    static readonly int[] codes = OperatingSystem.IsWindows()
        ? [unchecked((int)0x80070070), unchecked((int)0x80070027)]
        : [28, OperatingSystem.IsLinux() ? 122 : 69];

    static volatile bool met;

    public static bool Met => met;

    /// <summary>Hears errors as they are thrown: the database, the server and the logs each catch their own, on threads of their own.</summary>
    public static void Watch() =>
        AppDomain.CurrentDomain.FirstChanceException += (_, thrown) =>
        {
            if (
                thrown.Exception is SqliteException { SqliteErrorCode: raw.SQLITE_FULL }
                || thrown.Exception is IOException error && codes.Contains(error.HResult)
            )
                met = true;
        };

    public static IEnumerator BreakOffWhenMet()
    {
        yield return Wait.Until(() => met);
        Launcher.BreakOff();
    }
}
