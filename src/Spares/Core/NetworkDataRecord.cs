/*
 * Carries the address and bookkeeping of a stored record. Derived classes are meant to write their
 * fields through SetField, which marks the record as changed.
 */
namespace Brindlex.Core;

/// <summary>Base of a record in the server's key-value store.</summary>
public abstract class NetworkDataRecord
{
    public string? DataKey { get; set; }
    public bool DataForce { get; set; }
    public long DataTv { get; set; }
    public string? DataBucket { get; set; }
    public string? DataCollection { get; set; }
    public bool IsDirty { get; set; }

    /// <summary>
    /// DataForce and IsDirty keep the target's own values.
    /// </summary>
    public void CopyHeaders(NetworkDataRecord target)
    {
        target.DataKey = DataKey;
        target.DataTv = DataTv;
        target.DataBucket = DataBucket;
        target.DataCollection = DataCollection;
    }

    public override string ToString() => $"[ndr] {DataBucket}/{DataCollection}/{DataKey}@{DataTv}";

    protected void SetField<T>(ref T field, T value)
    {
        // Old and new value are not compared, so writing an equal value also marks the record
        // dirty.
        field = value;
        IsDirty = true;
    }
}
