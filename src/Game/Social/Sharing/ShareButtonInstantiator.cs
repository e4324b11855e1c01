namespace Brindlex.Social;

/// <summary>The place of a share button, which is there only while there is a moment to share.</summary>
public sealed class ShareButtonInstantiator : Node
{
    ShareButton? button;

    public ShareButtonInstantiator() => Active = false;

    public bool CanShare => button != null;

    public void Initialize(ShareableMoment? moment, ShareableMoment.Location location)
    {
        Active = moment != null;
        if (moment == null)
        {
            button?.Destroy();
            button = null;
            return;
        }
        button ??= Add(new ShareButton());
        button.Initialize(moment, location);
    }

    public void Show() => Active = true;

    public void Hide() => Active = false;
}
