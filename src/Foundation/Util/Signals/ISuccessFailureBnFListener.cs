namespace Brindlex.Util;

/// <summary>The listening side of a success/failure pair. Every operation gives a remover.</summary>
public interface ISuccessFailureBnFListener<TSuccess, TFailure>
{
    Action AddSingleUseSuccessListener(TSuccess onSuccess);
    Action AddSingleUseFailureListener(TFailure onFailure);

    /// <summary>Hears the next outcome, whichever it is, once.</summary>
    Action AddSingleUseListenerPair(TSuccess onSuccess, TFailure onFailure);
    Action AddPermanentSuccessListener(TSuccess onSuccess);
    Action AddPermanentFailureListener(TFailure onFailure);
}
