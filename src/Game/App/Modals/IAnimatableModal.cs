namespace Brindlex.App;

public interface IAnimatableModal : IModal
{
    IModalContentAnimator Animator { get; }

    /// <summary>Before the hide animation. Buttons are unbound here, so that nothing is pressed twice.</summary>
    void ImmediatelyOnClose();
}
