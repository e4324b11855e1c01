namespace Brindlex.Util;

public static partial class Tollver
{
    public const int TEXTURE_MIN_SIZE = 32;
    public const int TEXTURE_MIN_BYTES = 1024;

    /// <summary>Whether the picture in a file is more than a placeholder.</summary>
    public static bool TextureIsValid(string? file) =>
        File.Exists(file)
        && Pictures.SizeOfFile(file) is (> TEXTURE_MIN_SIZE, > TEXTURE_MIN_SIZE)
        && new FileInfo(file).Length > TEXTURE_MIN_BYTES;

    /// <summary>How many rows fill what a list leaves of its window; 0 or less when it leaves nothing.</summary>
    public static int CalculateNumberOfBackfillEntries(Node parent, Node expandable, float rowHeight) =>
        (int)MathF.Ceiling((parent.Height - expandable.Height) / rowHeight);
}
