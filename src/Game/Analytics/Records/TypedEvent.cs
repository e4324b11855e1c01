namespace Brindlex.Analytics;

/// <summary>A record whose data has fields of its own, written before the free entries.</summary>
public abstract class TypedEvent<TData>(string type, string name, TData data) : BaseEvent(new(type, name, data))
    where TData : EventData
{
    public TData Data => (TData)EventInfo.Data;
}
