namespace Brindlex.Util;

/// <summary>For a value that is known already.</summary>
public sealed class InstantReturningDataFetcher<T>(T data) : IDataFetcher<T>
{
    public void Fetch(Action<T> onSuccess, Action onFailure) => onSuccess(data);

    public void CleanUp() { }
}
