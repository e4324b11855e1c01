/*
 * Shows a granted decoration on the player's avatar and lets the player equip it or leave it for
 * later. Initialize just stores the item and the callbacks; OnOpen fills the texts, binds the
 * buttons and animates the preview. Both buttons go through Close, which equips the item if asked,
 * logs the choice and runs the close action. OnClose puts the top bar back and runs the caller's
 * callback.
 */
namespace Brindlex.Progression;

/// <summary>Shows the player with a decoration that was just granted, and offers to put it on.</summary>
public sealed class DecorationReceivedModal : Modal
{
    readonly HostBox box;
    readonly ZText description;
    readonly AvatarWithBoardAndStamp preview;
    readonly ZButton equipButton,
        closeButton;
    Item decorationReceived = null!;
    IModalCloseAction closeAction = null!;
    Action? onClose;
    /// <summary>
    /// Set on opening and read on closing, so a top bar that was hidden beforehand stays hidden.
    /// </summary>
    bool showTopBarOnClose;

    public DecorationReceivedModal() =>
        Content.Children = [
            new Rays(Rays.Violet) { Place = Centre(1100, 1100, y: 120) },
            box = new HostBox(536, HostMood.Happy)
            {
                Children =
                [
                    new Box
                    {
                        Skin = Kit.Treat,
                        Place = At(40, 118, 480, 200),
                        Children = [preview = new AvatarWithBoardAndStamp { Scale = 1.35f }],
                    },
                    description = new ZText("", 23, Kit.SoftInk) { Place = At(44, 332, 472, 84) },
                    closeButton = NoticeBox.SideButton("decoration_received.later", NoticeBox.ButtonAt(40, 190)),
                    equipButton = NoticeBox.MainButton("decoration_received.equip", NoticeBox.ButtonAt(246, 274)),
                ],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    /// <summary>
    /// Must run before OnOpen, which reads the decoration at once for the title, the description
    /// and the preview.
    /// </summary>
    public void Initialize(Item decoration, Action? onClose, IModalCloseAction closeAction)
    {
        decorationReceived = decoration;
        this.onClose = onClose;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        // Read before HideBar, or it would record the hidden state and the bar would not come
        // back.
        showTopBarOnClose = TopBarPro.IsVisible;
        TopBarPro.HideBar();
        // The modal works from its own decorationReceived, so clearing the store's record does not
        // change what is shown.
        PlayerItemStore.ClearLastGrantedDecoration();
        Bind(equipButton, () => Close(equip: true));
        Bind(closeButton, () => Close(equip: false));
        box.Title.Text = TranslationStore.GetTranslation(
            "aesthetic_rewards.decoration_received.title",
            decorationReceived.ItemTypeName()
        );
        description.Text = TranslationStore.GetTranslation(
            "decoration_received.modal_description",
            decorationReceived.Description()
        );
        // Starts from the current look and then animates to the same look with this one item
        // changed. That affects the preview alone; the item is equipped in Close.
        preview.Initialize(AvatarWithBoardAndStampData.GetForLocalUser(Vesker.User));
        preview.AnimateChange(
            AvatarWithBoardAndStampData.GetForLocalUserUpdatingOneAesthetic(Vesker.User, decorationReceived)
        );
        BrindlexLogger.ItemAcquiredModalAppear(decorationReceived.Type, decorationReceived.Reference);
    }

    public override void OnClose()
    {
        if (showTopBarOnClose)
            TopBarPro.ShowBar();
        // Passed by ref, so the helper can change the field itself as well as call it.
        ActionExtensions.InvokeOnce(ref onClose);
    }

    /// <summary>
    /// Reached from the two buttons alone; a close that starts elsewhere neither equips the item
    /// nor logs a choice here.
    /// </summary>
    void Close(bool equip)
    {
        if (equip)
            PlayerDecorationHelper.Equip(decorationReceived);
        BrindlexLogger.ItemAcquiredModalDisappear(decorationReceived.Type, decorationReceived.Reference, equip);
        closeAction.Invoke();
    }
}
