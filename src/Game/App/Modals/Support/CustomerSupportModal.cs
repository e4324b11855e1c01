/*
 * Shows the version, user id and device model, with buttons for help, contact, clearing the data
 * and closing. The constructor builds the box and translates the fixed labels once; OnOpen binds
 * the buttons and fills in the three values, so these are read again at each opening. Initialize
 * must come first, because OnOpen binds the actions that it stores. What contact, clearing and
 * closing do is up to the caller; only the help link is handled here.
 */
namespace Brindlex.App;

/// <summary>For a start-up that is stuck: what support will ask for, and the ways to write to them or to start from nothing.</summary>
public sealed class CustomerSupportModal : Modal
{
    /// <summary>
    /// The value texts on the right of each line, empty until OnOpen. Line hands them back through
    /// out parameters, which may set readonly fields only because the constructor makes the call.
    /// </summary>
    readonly ZText version,
        userId,
        device;
    readonly ZButton faqButton,
        clearDataButton,
        contactUsButton,
        closeButton;
    IModalCloseAction contactAction = null!,
        closeAction = null!;
    /// <summary>
    /// A plain action, unlike the two close actions beside it: this class does nothing of its own
    /// to close the modal after the data is cleared.
    /// </summary>
    Action clearDataAction = null!;
    Action? onDismiss;

    public CustomerSupportModal() =>
        Content.Children = [
            new HostBox(504, HostMood.Thinking, TranslationStore.GetTranslation("customer_support_modal.title"))
            {
                Children =
                [
                    new Box
                    {
                        // The box is 176 high and holds exactly three lines: the last one begins
                        // at 16 + 2 * 48 = 112 and ends at 160, which leaves 16 below. A fourth
                        // needs a higher box, and the buttons under it moved down.
                        Skin = Kit.Treat,
                        Place = At(40, 118, 480, 176),
                        Children =
                        [
                            .. Line(0, "version", out version),
                            .. Line(1, "user_id", out userId),
                            .. Line(2, "device_model", out device),
                        ],
                    },
                    faqButton = new ZButton(
                        Kit.Secondary,
                        TranslationStore.GetTranslation("settings.faqs"),
                        "magnifier"
                    )
                    {
                        Place = At(40, 312, 480, 64),
                    },
                    clearDataButton = NoticeBox.SideButton(
                        "customer_support_modal.clear_data",
                        NoticeBox.ButtonAt(40, 220)
                    ),
                    contactUsButton = NoticeBox.MainButton(
                        "customer_support_modal.contact_us",
                        NoticeBox.ButtonAt(276, 244)
                    ),
                    closeButton = IconButton.Close(),
                ],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(
        IModalCloseAction contactAction,
        Action clearDataAction,
        IModalCloseAction closeAction,
        Action? onDismiss
    )
    {
        this.contactAction = contactAction;
        this.clearDataAction = clearDataAction;
        this.closeAction = closeAction;
        this.onDismiss = onDismiss;
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        // Not from the setting "help_faq_url": before the first sign-in there is no reference data.
        Bind(faqButton, () => World.OpenLink(HTTP.URLFor("/help")));
        Bind(contactUsButton, contactAction);
        Bind(clearDataButton, clearDataAction);
        version.Text = BuildSettings.Version;
        // The modal can open before any sign-in, so HasUser is asked before User is touched. An id
        // of 0 or less counts as none and shows the translated substitute; 57 shows as "57".
        userId.Text =
            Vesker.HasUser && Vesker.User.Id > 0
                ? $"{Vesker.User.Id}"
                : TranslationStore.GetTranslation("customer_support_modal.no_user_id");
        device.Text = Device.Native.DeviceMachineType;
    }

    /// <summary>
    /// The field goes by reference, so that the helper can clear it and a second dismissal does not
    /// repeat the callback. Initialize sets it anew.
    /// </summary>
    public override void OnDismiss() => ActionExtensions.InvokeOnce(ref onDismiss);

    /// <summary>
    /// Makes a label and its empty value as two nodes, which the caller spreads into the children
    /// of the box.
    /// </summary>
    static Node[] Line(int index, string name, out ZText data) =>
        [
            new ZText(
                TranslationStore.GetTranslation($"customer_support_modal.troubleshooting_info.{name}"),
                20,
                Kit.Lilac
            )
            {
                // The label spans 28 to 198 and the value 200 to 452, so the two do not overlap
                // and both sides keep a margin of 28.
                Place = At(28, 16 + index * 48, 170, 48),
                Align = TextAlign.Left,
            },
            data = ZText.Typed("", 23, At(200, 16 + index * 48, 252, 48), TextAlign.Right),
        ];
}
