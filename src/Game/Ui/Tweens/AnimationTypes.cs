/*
 * Names the kinds of tween; TweenAnimationItem matches the MoveFrom and MoveTo members as ranges,
 * so each group must stay together.
 */
namespace Brindlex.Ui;

public enum AnimationTypes
{
    None,
    ScaleUp,
    ScaleDown,
    AlphaUp,
    AlphaDown,
    MoveFromTop,
    MoveFromBottom,
    MoveFromLeft,
    MoveFromRight,
    MoveToTop,
    MoveToBottom,
    MoveToLeft,
    MoveToRight,
    MoveToObject,
    Rotate,
    TypeWriter,
    Popup,
    ScaleIn,
    MoveToObjectWithCurve,
}
