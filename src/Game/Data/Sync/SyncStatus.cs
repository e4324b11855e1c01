namespace Brindlex.Data;

/// <summary>Whether the server has a row as it stands. Only <see cref="Synced"/> or not matters to readers.</summary>
public enum SyncStatus
{
    Synced,
    New,
    Updated,
}
