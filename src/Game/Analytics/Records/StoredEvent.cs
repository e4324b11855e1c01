namespace Brindlex.Analytics;

/// <summary>A record of an earlier run. It is only passed on, byte for byte as it was written.</summary>
sealed class StoredEvent(byte[] json) : BaseEvent(new("", "", new()))
{
    public override byte[] ToJson() => json;
}
