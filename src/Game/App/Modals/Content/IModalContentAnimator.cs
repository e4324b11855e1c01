/*
 * Brings a modal's content in and out, with an optional callback for each.
 */
namespace Brindlex.App;

public interface IModalContentAnimator
{
    void Show(Action? whenShown = null);
    void Hide(Action? whenHidden = null);
}
