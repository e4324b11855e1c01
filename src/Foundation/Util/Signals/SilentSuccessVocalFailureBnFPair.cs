/*
 * Announces a success without a value or a failure with one, through an inner pair that carries a
 * value for both. Only the success side is adapted: its callbacks are wrapped to drop the null
 * that the broadcast sends. Failure callbacks and values pass through unchanged.
 */
namespace Brindlex.Util;

/// <summary>A pair whose success carries nothing and whose failure carries a value.</summary>
public sealed class SilentSuccessVocalFailureBnFPair<TFailure> : ISuccessFailureBnFListener<Action, Action<TFailure>>
{
    readonly VocalSuccessVocalFailureBnFPair<object?, TFailure> muted = new();

    /// <summary>
    /// The same object under an interface that has no broadcast or kill, for handing to those who
    /// only listen.
    /// </summary>
    public ISuccessFailureBnFListener<Action, Action<TFailure>> Operator => this;

    public Action AddSingleUseSuccessListener(Action onSuccess) => muted.AddSingleUseSuccessListener(_ => onSuccess());

    public Action AddSingleUseFailureListener(Action<TFailure> onFailure) =>
        muted.AddSingleUseFailureListener(onFailure);

    public Action AddSingleUseListenerPair(Action onSuccess, Action<TFailure> onFailure) =>
        muted.AddSingleUseListenerPair(_ => onSuccess(), onFailure);

    public Action AddPermanentSuccessListener(Action onSuccess) => muted.AddPermanentSuccessListener(_ => onSuccess());

    public Action AddPermanentFailureListener(Action<TFailure> onFailure) =>
        muted.AddPermanentFailureListener(onFailure);

    public void BroadcastSuccess() => muted.BroadcastSuccess(null);

    public void BroadcastFailure(TFailure signal) => muted.BroadcastFailure(signal);

    public void Kill() => muted.Kill();
}
