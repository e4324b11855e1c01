namespace Brindlex.Analytics;

public static class AllocatedAppMemory
{
    const long BytesInAMegabyte = 1 << 20;

    /// <summary>In megabytes, as it was at most a few seconds ago.</summary>
    public static long Value => ToMegabytes(DeviceFacts.UsedBytes);

    public static long ToMegabytes(long bytes) => bytes / BytesInAMegabyte;
}
