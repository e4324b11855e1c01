using System.Reflection;

namespace Brindlex.Data;

/// <summary>Marks a list of the payload as a table that is kept in step with the server, and names its store.</summary>
[AttributeUsage(AttributeTargets.Property)]
abstract class KeptInAttribute : Attribute
{
    public abstract SyncedTable Table(PropertyInfo list);
}

sealed class KeptInAttribute<TStore> : KeptInAttribute
    where TStore : ISyncedStore
{
    public override SyncedTable Table(PropertyInfo list) => TStore.Table(list);
}

interface ISyncedStore
{
    static abstract SyncedTable Table(PropertyInfo list);
}
