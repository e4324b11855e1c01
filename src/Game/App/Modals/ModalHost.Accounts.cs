namespace Brindlex.App;

public abstract partial class ModalHost
{
    /// <summary>What a sign-in or sign-out shows in this scene.</summary>
    public AuthenticationModalActions AuthModalActions => field ??= new(this);

    public FriendPickerFlow FriendPickerFlow => field ??= new(this);

    /// <summary>Opens one that is initialised.</summary>
    /// <returns>What to <see cref="Close"/> once the choice is final.</returns>
    internal IModal ShowConflictModal(GenericConflictModal modal)
    {
        Open(modalView.Wrap(modal));
        return modalView.Wrap(modal);
    }
}
