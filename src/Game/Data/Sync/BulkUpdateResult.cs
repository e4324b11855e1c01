/*
 * Maps each kind of update to its outcome; an empty map counts as successful.
 */
namespace Brindlex.Data;

public enum UpdateType
{
    ReferenceData,
    RemoteData,
}

public sealed class BulkUpdateResult : Dictionary<UpdateType, RequestResult>
{
    public bool AllSuccessful => Values.All(result => result == RequestResult.Success);
}
