using System.Diagnostics;

namespace Brindlex;

public static class StackTraceHelper
{
    /// <summary>This thread's stack without the given number of innermost frames.</summary>
    public static StackTrace GetStackTrace(int framesToSkip = 2) => new(framesToSkip, fNeedFileInfo: true);

    public static string GetStackTraceString(int framesToSkip = 2) => GetStackTrace(framesToSkip + 1).ToString();
}
