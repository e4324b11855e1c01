/*
 * Lets callers receive a value through callbacks, whether it comes at once or later.
 */
namespace Brindlex.Util;

public interface IDataFetcher<T>
{
    void Fetch(Action<T> onSuccess, Action onFailure);
    void CleanUp();
}
