/*
 * Runs the sign-in dialog as three pages: join, enter a pass, and show the pass. One of the two
 * initializers must run before OnOpen, which attaches the handlers and calls Show for the first
 * page. Submit sends the name or the typed pass and sets waiting, which locks the buttons until
 * Answered clears it. A successful join goes on to show the new pass, a successful sign-in closes
 * the sheet, and a failure goes to Refuse and stays on the page. OnClose puts the top bar back and
 * reports whether anyone was admitted.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Social;

/// <summary>
/// The Green Room's sign-in: joining with a name and a portrait, being shown the new pass, or signing in with one.
/// </summary>
public sealed partial class GreenRoomSheet : Modal
{
    sealed record Setup([property: JsonPropertyName("portraits")] string[] Portraits);

    enum Page
    {
        Join,
        EnterPass,
        ShowPass,
    }

    const int LongestName = 16;

    /// <summary>
    /// Read in an initializer because the constructor makes one button for each entry.
    /// </summary>
    readonly string[] portraits = Json.Read<Setup>(Shipped.Text("data/green_room.json")!)!.Portraits;
    readonly Sheet sheet;
    readonly HostFigure host;
    readonly Node joinForm,
        passForm,
        tick,
        waitRing;
    readonly TextField nameField;
    readonly ZButton[] portraitButtons;
    readonly ZText passLead;
    readonly GreenRoomPass pass;
    readonly ZButton mainButton,
        otherWayButton;
    /// <summary>
    /// Set by either initializer; OnOpen binds it to the close button, so it must be there by then.
    /// </summary>
    IModalCloseAction closeAction = null!;
    Action<bool>? onDone;
    Page page;
    /// <summary>
    /// An index into both portraits and portraitButtons. It starts at 0, so the first portrait is
    /// chosen until another is pressed.
    /// </summary>
    int portrait;
    bool admitted,
        waiting,
        hidTopBar;

    /// <summary>Not dismissable while the server makes the pass, or the player would never see it.</summary>
    public override ModalDismissability Dismissability =>
        waiting ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    /// <param name="onDone">Hears whether somebody was admitted, once the sheet has closed.</param>
    public void Initialize(IModalCloseAction closeAction, Action<bool> onDone)
    {
        this.closeAction = closeAction;
        this.onDone = onDone;
        // A kept pass or a Facebook sign-in suggests a returning player, who starts at entering a
        // pass; anyone else starts at joining.
        var hasJoined = GreenRoomAdmission.Kept != null || AuthenticationStore.AuthenticatedWithFacebook;
        page = hasJoined ? Page.EnterPass : Page.Join;
    }

    /// <summary>For somebody who is signed in and wants to read their pass again.</summary>
    public void InitializeToShowPass(IModalCloseAction closeAction)
    {
        // onDone stays null, so closing reports to nobody. GreenRoomAdmission.Kept must be set,
        // because Show reads it without a check on this page.
        this.closeAction = closeAction;
        page = Page.ShowPass;
    }

    public override void OnOpen()
    {
        Bind(sheet.Close, closeAction);
        Bind(mainButton, Submit);
        Bind(otherWayButton, () => Show(page == Page.Join ? Page.EnterPass : Page.Join));
        foreach (var (index, button) in portraitButtons.Index())
            Bind(button, () => ShowChosen(portrait = index));
        nameField.Changed += _ => Edited();
        nameField.Submitted += _ => Submit();
        pass.Changed += UpdateButtons;
        pass.Submitted += Submit;
        ShowChosen(portrait);
        Show(page);
        // On a match's results the bar would cover the title and the close button.
        hidTopBar = TopBarPro.ShowsAboveModals;
        if (hidTopBar)
            TopBarPro.HideBar();
    }

    public override void OnClose()
    {
        // The bar returns only if this sheet hid it, and only if it is still present.
        if (hidTopBar && TopBarPro.IsPresent)
            TopBarPro.ShowBar();
        // Cleared before the call, so that closing again, even from inside the callback, cannot
        // report twice.
        var done = onDone;
        onDone = null;
        done?.Invoke(admitted);
    }

    // The splash keeps its help button above other modals, where it would cover this sheet's lowest button.
    protected override void Created()
    {
        base.Created();
        if (FindAbove<SplashModals>() != null)
            Lift(SortingLayer.Fade, -2);
    }

    void Show(Page shown)
    {
        // Stored first, because filling the pass raises Changed, and UpdateButtons then reads the
        // page.
        page = shown;
        joinForm.Active = page == Page.Join;
        passForm.Active = !joinForm.Active;
        otherWayButton.Active = page != Page.ShowPass;
        otherWayButton.Text = TranslationStore.GetTranslation(
            page == Page.Join ? "green_room.have_pass" : "green_room.new_here"
        );
        host.React(page == Page.EnterPass ? HostMood.Thinking : HostMood.Happy);
        switch (page)
        {
            case Page.Join:
                nameField.Focused = true;
                break;
            case Page.EnterPass:
                passLead.Text = TranslationStore.GetTranslation("green_room.enter_words");
                pass.AskForWords(GreenRoomAdmission.Kept?.Pass ?? "");
                // Filling in a kept pass moves the focus along the fields, so it is brought back
                // to the first one here. This has to follow AskForWords, which creates the fields.
                pass.Focus();
                pass.SwingIn();
                break;
            default:
                passLead.Text = TranslationStore.GetTranslation("green_room.write_words_down");
                pass.ShowPass(GreenRoomAdmission.Kept!);
                pass.SwingIn();
                break;
        }
        // Comes last because on the pass page the main button depends on the fields just made and
        // filled.
        UpdateButtons();
    }

    void Edited()
    {
        nameField.Error = "";
        UpdateButtons();
    }

    void UpdateButtons()
    {
        // A name of nothing but spaces does not count as filled in. The page that shows the pass
        // is always ready, as its button only closes the sheet.
        var (textKey, ready) = page switch
        {
            Page.Join => ("green_room.join", nameField.Text.Trim() != ""),
            Page.EnterPass => ("auth.authorize", pass.IsFilledIn),
            _ => ("green_room.done", true),
        };
        mainButton.Text = waiting ? "" : TranslationStore.GetTranslation(textKey);
        mainButton.Usable = ready && !waiting;
        otherWayButton.Usable = sheet.Close.Usable = !waiting;
        waitRing.Active = waiting;
    }

    void Submit()
    {
        // Enter in a text field comes here without going through the button, so the button's state
        // is checked again. This also stops a second request while one is under way.
        if (!mainButton.Usable)
            return;
        if (page == Page.ShowPass)
        {
            closeAction.Invoke();
            return;
        }
        // Set before the request goes out, so that Answered is what clears it. With the other
        // buttons locked too, the page cannot be switched from the sheet, and Answered can tell
        // from it which request was made.
        waiting = true;
        UpdateButtons();
        if (page == Page.Join)
            GreenRoomApi.Join(nameField.Text, portraits[portrait], Answered);
        else
            GreenRoomApi.SignIn(pass.Typed, Answered);
    }

    void Answered(GreenRoomApi.Answer<GreenRoomAdmission> answer)
    {
        // The sheet may be gone by the time the answer comes, and then there is nothing left to
        // update.
        if (!this.Exists())
            return;
        waiting = false;
        if (answer.Value == null)
        {
            UpdateButtons();
            Refuse(answer);
            return;
        }
        admitted = true;
        // Must be stored before Show, which reads the new pass from here.
        GreenRoomAdmission.Kept = answer.Value;
        if (page == Page.Join)
            Show(Page.ShowPass);
        else
            closeAction.Invoke();
    }

    /// <summary>
    /// When joining, status 400 is blamed on the name and any other failure is shown as no answer.
    /// When signing in, a refused pass, too many tries and no answer each have their own text.
    /// </summary>
    void Refuse(GreenRoomApi.Answer<GreenRoomAdmission> answer)
    {
        host.React(HostMood.Sorry);
        if (page == Page.Join)
            nameField.Error = TranslationStore.GetTranslation(
                answer.Status == 400 ? "green_room.bad_name" : "green_room.no_answer"
            );
        else if (answer.Refused)
            pass.Refuse("green_room.no_such_pass");
        else
            pass.Refuse(answer.MustWait ? "green_room.too_many_tries" : "green_room.no_answer");
    }
}
