/*
 * Shows a box whose form a factory method fixes and whose words and actions arrive later through
 * one of two Initialize overloads. OnOpen copies the stored data into the box and binds the
 * buttons, so Initialize has to come first. The question forms have a second button, which Escape
 * presses too, while the notice has a single button that runs the closing action.
 */
namespace Brindlex.App;

/// <summary>The modal for a notice, for a yes-or-no question, and for the question before quitting.</summary>
public sealed class ConfirmationModal : Modal
{
    public const string InformationName = "InformationModal";
    public const string ConfirmationName = "ConfirmationModal";

    const int FrontOrder = 100;

    readonly NoticeBox box;
    readonly Picture actionImage;
    readonly ZButton actionButton;
    readonly ZButton? cancelButton;
    readonly HostMood mood;
    /// <summary>
    /// When set, OnOpen leaves the title from the constructor alone and ignores the one in the
    /// data.
    /// </summary>
    readonly bool hasOwnTitle;
    ModalData data = new();
    IModalCloseAction? okAction;
    IModalCloseAction cancelAction = null!;
    Action? onDismiss;

    ConfirmationModal(string name, HostMood mood, ZButton action, ZButton? cancel, string titleKey = "")
    {
        Name = name;
        this.mood = mood;
        actionButton = action;
        cancelButton = cancel;
        hasOwnTitle = titleKey != "";
        box = Content.Add(
            new NoticeBox(mood, titleKey) { Pictures = [actionImage = new() { Place = Centre(440, 108) }] }
        );
        box.Add(action);
        // Whoever asked must hear the answer, also from Escape.
        if (cancel != null)
            box.Add(cancel).AddComponent(new Shortcut(Key.Escape));
    }

    public static ConfirmationModal ForInformation() =>
        new(InformationName, HostMood.Happy, NoticeBox.MainButton("ok"), null);

    public static ConfirmationModal ForConfirmation() =>
        new(
            ConfirmationName,
            HostMood.Thinking,
            NoticeBox.MainButton("ok", NoticeBox.ButtonAt(236, 284), afterPause: true),
            NoticeBox.SideButton("cancel", NoticeBox.ButtonAt(40, 180))
        );

    /// <summary>
    /// The places are swapped against the plain question: cancel is the main button, so Enter and
    /// Escape both decline, and the deed has no shortcut.
    /// </summary>
    public static ConfirmationModal ForWhatCannotBeUndone() =>
        new(
            ConfirmationName,
            HostMood.Sorry,
            DeedButton(),
            NoticeBox.MainButton("cancel", NoticeBox.ButtonAt(236, 284))
        );

    /// <summary>The form for quitting, in which "stay" has the main button.</summary>
    public static ConfirmationModal ForQuitting() =>
        new(
            "QuitModal",
            HostMood.Sorry,
            DeedButton(),
            NoticeBox.MainButton("quit_modal.stay", NoticeBox.ButtonAt(236, 284)),
            "quit_modal.title"
        )
        {
            InFrontOfAll = true,
        };

    /// <summary>
    /// Depends on the stored data, so Initialize must have run before the sound is chosen.
    /// </summary>
    public override string OpeningSound => data.Emotion == VeskerEmotion.OhWell ? FailureSound : base.OpeningSound;

    /// <summary>The back key can bring it up over a tip, whose lifted objects would otherwise cover it.</summary>
    bool InFrontOfAll { get; init; }

    public void Initialize(ModalData data, IModalCloseAction okAction, IModalCloseAction cancelAction)
    {
        this.data = data;
        this.okAction = okAction;
        this.cancelAction = cancelAction;
    }

    public void Initialize(ModalData data, IModalCloseAction closeAction, Action? onDismiss)
    {
        this.data = data;
        cancelAction = closeAction;
        this.onDismiss = onDismiss;
    }

    public override void OnOpen()
    {
        if (!hasOwnTitle)
            box.Title.Text = data.Title.Translate();
        // The data's emotion wins over the form's mood: a notice is Happy by default but turns
        // Sorry with OhWell.
        box.Mood = data.Emotion switch
        {
            VeskerEmotion.OhWell => HostMood.Sorry,
            VeskerEmotion.GoodNews => HostMood.Happy,
            _ => mood,
        };
        actionImage.Path = data.Image;
        // Must precede the Text setter, which lays the box out by this flag: the text starts at
        // 264 below an open picture window and at 116 without one.
        box.Treat.Active = data.Image != null;
        box.TextTags = data.DescriptionTags;
        box.Text = data.Description.Translate();
        actionButton.Text = data.ActionButtonText.Translate();
        // The notice overload sets no okAction, so there the button closes the box.
        Bind(actionButton, okAction ?? cancelAction);
        if (cancelButton != null)
            Bind(cancelButton, cancelAction);
    }

    public override void OnDismiss() => ActionExtensions.InvokeOnce(ref onDismiss);

    protected override void Created()
    {
        // InFrontOfAll is set by an object initialiser, after the constructor has run, so the
        // constructor could not yet act on it.
        base.Created();
        if (InFrontOfAll)
            Lift(SortingLayer.Modals, FrontOrder);
    }

    /// <summary>
    /// A hook that changes the data does not alter the words on show, since OnOpen has already
    /// copied them.
    /// </summary>
    protected override void Update() => data.CallOnUpdate?.Invoke();

    static ZButton DeedButton() => new(Kit.Accent) { Place = NoticeBox.ButtonAt(40, 180) };
}
