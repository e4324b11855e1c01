/*
 * Shows one pop-up from its opening to its report. Initialize must run before OnOpen, which binds
 * the close action and loads the pictures that the message names. The content fades in when both
 * loads have ended. A tap on the main button triggers its events, notes the kind of click and
 * closes, and OnDismiss then reports from those notes.
 */
using Brindlex.Protocol.Inbox;

namespace Brindlex.Inbox;

/// <summary>A picture in a marquee with a picture for its button. Until both have arrived it can only be closed.</summary>
public sealed class InboxPopupMessageView : BaseSystemMessage
{
    static readonly Skin marquee = Kit.Frame with
    {
        Fill = new(Kit.RoseInk, Kit.RoseLip),
        Radius = 48,
        Lip = new(10, 0x4A0A2C),
    };

    readonly Node mainContent;
    readonly Picture mainImage;
    readonly Picture actionButtonImage;
    readonly ZButton actionButton;
    readonly ZButton dismissButton;
    /// <summary>
    /// Paths that this view's loads delivered, kept so that Destroyed can have them forgotten.
    /// </summary>
    readonly List<string> downloaded = [];

    string messageId = "";
    PopupMessage popup = null!;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// Stays Close unless the main button is tapped, so the back key needs no code of its own.
    /// </summary>
    ClickType clickType = ClickType.Close;
    bool actionPerformed;

    /// <summary>
    /// The close button is a sibling of mainContent, not its child, so it can be used while the
    /// content is still inactive.
    /// </summary>
    public InboxPopupMessageView()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Add(
            new Node
            {
                Place = Centre(Viewport.Width, Viewport.LeastHeight),
                Children =
                [
                    mainContent = new Node
                    {
                        Active = false,
                        Children =
                        [
                            new Box { Skin = Kit.Glow(Backdrop.HouseGlow), Place = TopCentre(-20, 1040, 1040) },
                            new Box { Skin = marquee, Place = At(24, 116, 592, 758) },
                            new BulbRow { Place = At(68, 122, 504, 12), Step = 45 },
                            new BulbRow { Place = At(68, 846, 504, 12), Step = 45 },
                            new BulbRow
                            {
                                Place = At(-294, 484, 660, 12),
                                Step = 46,
                                Rotation = 90,
                            },
                            new BulbRow
                            {
                                Place = At(274, 484, 660, 12),
                                Step = 46,
                                Rotation = -90,
                            },
                            mainImage = new Picture(null, Fit.Cover, radius: 26)
                            {
                                Name = "Poster",
                                Place = At(48, 140, 544, 700),
                            },
                            actionButton = new ZButton
                            {
                                Name = "PopUpAction",
                                Place = At(120, 904, 400, 96),
                                Children = [actionButtonImage = new Picture { Name = "Poster" }],
                                Components = [new Shortcut(Key.Enter)],
                            },
                        ],
                    },
                    dismissButton = new IconButton(Glyph.Cross) { Name = "close", Place = At(570, 94, 56, 56) },
                ],
            }
        );
    }

    public override void Initialize(UserSystemMessageResponse record, IModalCloseAction closeAction)
    {
        this.closeAction = closeAction;
        messageId = record.Id;
        // SystemMessageWrapperFactory has unpacked the same body once before it was queued, and
        // leaves out a message for which that fails.
        popup = record.Body.Unpack<PopupMessage>();
        BrindlexLogger.InboxPopupView(messageId);
    }

    public override void OnOpen()
    {
        Bind(actionButton, OnActionButtonTapped);
        Bind(dismissButton, closeAction);
        LoadImages();
    }

    // By either button, or by the back key.
    public override void OnDismiss()
    {
        OnClick?.Invoke(clickType);
        // The dismissal goes out before OnHide, which lets the queue move on, so the message is
        // recorded as read by then. After a link was opened LogButtonClick is false; after a plain
        // close it is true.
        EventManager.Trigger(EventKeys.InboxPopupMessageDismissed, new(messageId, LogButtonClick: !actionPerformed));
        OnHide?.Invoke();
    }

    protected override void Destroyed() => downloaded.ForEach(Pictures.Forget);

    void LoadImages()
    {
        var loading = new GroupLock();
        var keys = loading.GetNewKeys(2);
        // The listener is added before the loads start, so it is in place when the second key is
        // used.
        loading.AddNextUnlockListener(() => mainContent.FadeIn());
        Load(popup.BodyImageUrl, mainImage, keys[0]);
        Load(popup.ButtonImageUrl, actionButtonImage, keys[1]);
    }

    void Load(string address, Picture target, Action arrived) =>
        Run(
            TextureCache.Load(
                address,
                path =>
                {
                    target.Path = path;
                    // A null path is not kept, as there is nothing to forget. Its key is still
                    // used below, or the content would stay hidden for want of one picture.
                    if (path != null)
                        downloaded.Add(path);
                    arrived();
                }
            )
        );

    /// <summary>
    /// Action and link are independent: a button may have both, one or neither. With neither, the
    /// click is still MainButton, but actionPerformed stays false and the dismissal is logged.
    /// </summary>
    void OnActionButtonTapped()
    {
        if (popup.ButtonAction != "")
            EventManager.Trigger(EventKeys.InboxPopupMessageActionInvoked, new(popup.ButtonAction, messageId));
        if (popup.ButtonLink != "")
            EventManager.Trigger(EventKeys.InboxPopupMessageWebLinkInvoked, new(popup.ButtonLink, messageId));
        clickType = ClickType.MainButton;
        actionPerformed = popup.ButtonAction != "" || popup.ButtonLink != "";
        // Closing comes last because OnDismiss reads clickType and actionPerformed.
        closeAction.Invoke();
    }
}
