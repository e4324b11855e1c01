namespace Brindlex.Util;

/// <summary>Announces how an operation ended. A vocal outcome carries a value, a silent one nothing.</summary>
public sealed class VocalSuccessVocalFailureBnFPair<TSuccess, TFailure>
    : ISuccessFailureBnFListener<Action<TSuccess>, Action<TFailure>>
{
    readonly BroadcastAndForget<TSuccess> successEvent = new();
    readonly BroadcastAndForget<TFailure> failureEvent = new();

    /// <summary>The pair for those who may listen but not broadcast.</summary>
    public ISuccessFailureBnFListener<Action<TSuccess>, Action<TFailure>> Operator => this;

    public Action AddSingleUseSuccessListener(Action<TSuccess> onSuccess) => successEvent.AddListener(onSuccess);

    public Action AddSingleUseFailureListener(Action<TFailure> onFailure) => failureEvent.AddListener(onFailure);

    public Action AddPermanentSuccessListener(Action<TSuccess> onSuccess) =>
        successEvent.AddPermanentListener(onSuccess);

    public Action AddPermanentFailureListener(Action<TFailure> onFailure) =>
        failureEvent.AddPermanentListener(onFailure);

    public Action AddSingleUseListenerPair(Action<TSuccess> onSuccess, Action<TFailure> onFailure)
    {
        var remove = successEvent.AddListener(onSuccess) + failureEvent.AddListener(onFailure);
        // These two come after the caller's, so that the pair is removed only once the caller has been called. They go
        // with it: one that waited for a failure that never comes would keep the caller's whole scene in memory.
        remove += successEvent.AddListener(_ => remove());
        remove += failureEvent.AddListener(_ => remove());
        return remove;
    }

    public void BroadcastSuccess(TSuccess signal) => successEvent.Broadcast(signal);

    public void BroadcastFailure(TFailure signal) => failureEvent.Broadcast(signal);

    public void Kill()
    {
        successEvent.Kill();
        failureEvent.Kill();
    }
}
