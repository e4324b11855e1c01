/*
 * Keeps a list of ids in memory and mirrors it to a file. ClaimTools loads the file when it is
 * constructed, adds a claim's ids on sending and removes them once the claim is settled.
 * AddToQueue and RemoveFromQueue save after a real change, and SystemMessages reads the same list
 * to hide those messages.
 */
using System.Text;

namespace Brindlex.Inbox;

/// <summary>The ids of messages whose claim the service has not confirmed yet, and the file in which they outlive a run.</summary>
public static class PersistTools
{
    /// <summary>
    /// Both limits are checked on reading, before memory is set aside, so a damaged file cannot ask
    /// for a huge array.
    /// </summary>
    const int MostIds = 10_000;
    const int LongestId = 1024;

    /// <summary>
    /// Throws on bad bytes instead of replacing them, as an altered id would match no message.
    /// </summary>
    static readonly UTF8Encoding strictUtf8 = new(false, throwOnInvalidBytes: true);

    sealed class State
    {
        public List<string> Ids { get; } = [];
    }

    public static string PersistDiskPath => DataFolder.File("unsent_inbox_read_messages.bin");
    /// <summary>
    /// This is the live list, not a copy: changing it changes the queue without saving it.
    /// </summary>
    public static List<string> UnfinalizedReadMessageIds => Lifetime.Player.Of<State>().Ids;
    public static int UnfinalizedReadMessagesCount => UnfinalizedReadMessageIds.Count;

    public static void AddToQueue(InboxClaimRequest claim)
    {
        // Except also drops repeats within the claim: with "a" queued, a claim of a, b, b adds one
        // "b".
        var added = claim.Inbox.MessageIds.Except(UnfinalizedReadMessageIds).ToList();
        UnfinalizedReadMessageIds.AddRange(added);
        if (added.Count > 0)
            SaveToDisk();
    }

    public static void RemoveFromQueue(InboxClaimRequest claim)
    {
        var removed = false;
        // The |= runs Remove for every id; a short-circuiting || would stop removing after the
        // first hit.
        foreach (var id in claim.Inbox.MessageIds)
            removed |= UnfinalizedReadMessageIds.Remove(id);
        if (removed)
            SaveToDisk();
    }

    public static void SaveToDisk()
    {
        var path = PersistDiskPath;
        // An empty queue is stored as no file at all.
        if (UnfinalizedReadMessagesCount == 0)
        {
            QueuedFiles.Delete(path);
            return;
        }
        QueuedFiles.Write(
            path,
            Encode(UnfinalizedReadMessageIds),
            onFailure: () => InboxLog.Warning("Failed to save local requests:" + path)
        );
        FileExtensions.SetNoBackupFlag(path);
        InboxLog.Utility($"Inbox - Persisted {UnfinalizedReadMessagesCount} inventory requests to disk");
    }

    /// <summary>Adds the file's ids, known or not, and deletes it. One that cannot be read stays.</summary>
    public static void LoadFromDisk()
    {
        if (!QueuedFiles.Exists(PersistDiskPath))
            return;
        try
        {
            // All ids are read before any is added, so a file that fails halfway adds nothing and
            // is not deleted.
            var ids = ReadIds();
            InboxLog.Utility($"Reusing stream, found {ids.Count} entries");
            UnfinalizedReadMessageIds.AddRange(ids);
            QueuedFiles.Delete(PersistDiskPath);
        }
        catch (Exception error)
            when (error
                    is IOException
                        or UnauthorizedAccessException
                        or InvalidDataException
                        or DecoderFallbackException
            )
        {
            InboxLog.Error("Error creating stream. " + error.Message);
        }
    }

    // A count, then each id as its length and its UTF-8 bytes.
    static byte[] Encode(List<string> ids)
    {
        // One id "ab" takes 10 bytes: 4 for the count, 4 for the length and 2 for the text.
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(ids.Count);
        foreach (var id in ids.Select(Encoding.UTF8.GetBytes))
        {
            writer.Write(id.Length);
            writer.Write(id);
        }
        return bytes.ToArray();
    }

    static List<string> ReadIds()
    {
        // Missing content becomes an empty stream, on which the first read throws
        // EndOfStreamException. That is an IOException, so LoadFromDisk catches it.
        using var file = new MemoryStream(QueuedFiles.Read(PersistDiskPath) ?? []);
        using var reader = new BinaryReader(file);
        List<string> ids = [];
        for (var left = ReadLength(reader, MostIds); left > 0; left--)
        {
            var id = new byte[ReadLength(reader, LongestId)];
            file.ReadExactly(id);
            ids.Add(strictUtf8.GetString(id));
        }
        return ids;
    }

    static int ReadLength(BinaryReader reader, int most)
    {
        var length = reader.ReadInt32();
        // Zero and the limit itself are accepted. A negative length must be refused here, since
        // creating the array would throw an exception that LoadFromDisk does not catch.
        return length >= 0 && length <= most ? length : throw new InvalidDataException("This is not a list of texts.");
    }
}
