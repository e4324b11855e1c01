namespace Brindlex.App;

/// <summary>Lifts objects of the scene above a modal while it is open.</summary>
public sealed class ObjectShowingModal(Node modalObj, IModal modal, params IEnumerable<ShowableObject> objects)
    : ModalWrapper(modal)
{
    readonly ObjectShower objectShower = new(modalObj, objects);

    public override void OnOpen()
    {
        base.OnOpen();
        objectShower.Show();
    }

    public override void OnClose()
    {
        base.OnClose();
        objectShower.Reset();
    }
}
