using Brindlex.Protocol.Inbox;

namespace Brindlex.Inbox;

/// <summary>The pop-up of a system message, made for that one message. It tells how it was pressed, then that it has gone.</summary>
public abstract class BaseSystemMessage : Modal
{
    public enum ClickType
    {
        Close,
        MainButton,
    }

    public Action<ClickType>? OnClick { get; set; }
    public Action? OnHide { get; set; }

    public abstract void Initialize(UserSystemMessageResponse record, IModalCloseAction closeAction);
}
