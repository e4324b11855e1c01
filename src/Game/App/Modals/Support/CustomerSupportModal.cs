namespace Brindlex.App;

/// <summary>For a start-up that is stuck: what support will ask for, and the ways to write to them or to start from nothing.</summary>
public sealed class CustomerSupportModal : Modal
{
    readonly ZText version,
        userId,
        device;
    readonly ZButton clearDataButton,
        contactUsButton,
        closeButton;
    IModalCloseAction contactAction = null!,
        closeAction = null!;
    Action clearDataAction = null!;

    public CustomerSupportModal() =>
        Content.Children = [
            new HostBox(424, HostMood.Thinking, TranslationStore.GetTranslation("customer_support_modal.title"))
            {
                Children =
                [
                    new Box
                    {
                        Skin = Kit.Treat,
                        Place = At(40, 118, 480, 176),
                        Children =
                        [
                            .. Line(0, "version", out version),
                            .. Line(1, "user_id", out userId),
                            .. Line(2, "device_model", out device),
                        ],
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

    public void Initialize(IModalCloseAction contactAction, Action clearDataAction, IModalCloseAction closeAction)
    {
        this.contactAction = contactAction;
        this.clearDataAction = clearDataAction;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        Bind(contactUsButton, contactAction);
        Bind(clearDataButton, clearDataAction);
        version.Text = BuildSettings.Version;
        userId.Text =
            Vesker.HasUser && Vesker.User.Id > 0 ? $"{Vesker.User.Id}" : TranslationStore.GetTranslation("na");
        device.Text = Device.Native.DeviceMachineType;
    }

    static Node[] Line(int index, string name, out ZText data) =>
        [
            new ZText(
                TranslationStore.GetTranslation($"customer_support_modal.troubleshooting_info.{name}"),
                20,
                Kit.Lilac
            )
            {
                Place = At(28, 16 + index * 48, 170, 48),
                Align = TextAlign.Left,
            },
            data = ZText.Typed("", 23, At(200, 16 + index * 48, 252, 48), TextAlign.Right),
        ];
}
