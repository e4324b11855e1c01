using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>Base of every player record that is kept in the database and in step with the server.</summary>
public abstract class RemoteData
{
    [SQLiteColumnName("sync_status"), JsonIgnore]
    public SyncStatus Status { get; set; }

    [SQLiteColumnName("guid"), JsonPropertyName("guid")]
    public string? Guid { get; set; }

    /// <summary>Gives the record a GUID when it has none, and tells whether it did.</summary>
    public bool SetGuid()
    {
        if (!string.IsNullOrEmpty(Guid))
            return false;
        Guid = System.Guid.NewGuid().ToString();
        return true;
    }
}
