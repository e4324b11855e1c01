/*
 * Announces a success with a value or a failure without one, through an inner pair that carries a
 * value for both. Success callbacks and values pass through unchanged, while failure callbacks are
 * wrapped to drop the null that the broadcast sends.
 */
namespace Brindlex.Util;

/// <summary>A pair whose success carries a value and whose failure carries nothing.</summary>
public sealed class VocalSuccessSilentFailureBnFPair<TSuccess> : ISuccessFailureBnFListener<Action<TSuccess>, Action>
{
    readonly VocalSuccessVocalFailureBnFPair<TSuccess, object?> muted = new();

    public ISuccessFailureBnFListener<Action<TSuccess>, Action> Operator => this;

    public Action AddSingleUseSuccessListener(Action<TSuccess> onSuccess) =>
        muted.AddSingleUseSuccessListener(onSuccess);

    public Action AddSingleUseFailureListener(Action onFailure) => muted.AddSingleUseFailureListener(_ => onFailure());

    public Action AddSingleUseListenerPair(Action<TSuccess> onSuccess, Action onFailure) =>
        muted.AddSingleUseListenerPair(onSuccess, _ => onFailure());

    public Action AddPermanentSuccessListener(Action<TSuccess> onSuccess) =>
        muted.AddPermanentSuccessListener(onSuccess);

    public Action AddPermanentFailureListener(Action onFailure) => muted.AddPermanentFailureListener(_ => onFailure());

    public void BroadcastSuccess(TSuccess signal) => muted.BroadcastSuccess(signal);

    public void BroadcastFailure() => muted.BroadcastFailure(null);

    /// <summary>
    /// Ends both outcomes: waiting listeners are dropped without being called, and later broadcasts
    /// do nothing.
    /// </summary>
    public void Kill() => muted.Kill();
}
