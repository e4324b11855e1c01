/*
 * Announces success or failure without a value, by wrapping a pair that carries one for both.
 * Broadcasts send null into it, and each callback is wrapped in a lambda that drops the null.
 * Delivery order, one-shot removal and killing are thus decided by the inner pair.
 */
namespace Brindlex.Util;

/// <summary>A pair that only tells whether it ended well.</summary>
public sealed class SilentSuccessSilentFailureBnFPair : ISuccessFailureBnFListener<Action, Action>
{
    readonly VocalSuccessVocalFailureBnFPair<object?, object?> muted = new();

    public ISuccessFailureBnFListener<Action, Action> Operator => this;

    public Action AddSingleUseSuccessListener(Action onSuccess) => muted.AddSingleUseSuccessListener(_ => onSuccess());

    public Action AddSingleUseFailureListener(Action onFailure) => muted.AddSingleUseFailureListener(_ => onFailure());

    /// <summary>
    /// Registers both in one inner call, so that either outcome removes the two together.
    /// </summary>
    public Action AddSingleUseListenerPair(Action onSuccess, Action onFailure) =>
        muted.AddSingleUseListenerPair(_ => onSuccess(), _ => onFailure());

    public Action AddPermanentSuccessListener(Action onSuccess) => muted.AddPermanentSuccessListener(_ => onSuccess());

    public Action AddPermanentFailureListener(Action onFailure) => muted.AddPermanentFailureListener(_ => onFailure());

    public void BroadcastSuccess() => muted.BroadcastSuccess(null);

    public void BroadcastFailure() => muted.BroadcastFailure(null);

    public void Kill() => muted.Kill();
}
