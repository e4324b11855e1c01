/*
 * Checks the form, sends it and reports the outcome. Each change of a field runs
 * CheckFormValidity, which alone enables the send button; SendForm disables it, opens the
 * processing modal and submits what CompiledForm gathers. The answer comes back to FormSent, which
 * closes that modal, shows the result and has the form checked again. Initialize must run before
 * OnOpen, as the owner and the close action come from it.
 */
namespace Brindlex.App;

/// <summary>The support form: a category, an address and a message, sent with facts about the player and the device.</summary>
public sealed partial class HelpSupportModal : Modal
{
    /// <summary>
    /// The order matters: the dropdown lists these names in order of value, and CompiledForm casts
    /// the chosen index back. Index 3 is CategoryBug. Explicit values with gaps would break that
    /// match, and the names themselves are sent.
    /// </summary>
    public enum HelpCategories
    {
        CategoryAccount,
        CategoryGeneral,
        CategoryIap,
        CategoryBug,
        CategoryHarassment,
        CategoryCheating,
        CategoryFeedback,
    }

    const string TranslationBase = "customer_support_modal.";

    readonly Dropdown categoryDropdown;
    readonly TextField emailInput,
        messageInput;
    readonly ZButton submitButton,
        closeButton;
    ICommonModalOwner owner = null!;
    IModalCloseAction closeAction = null!;

    public void Initialize(ICommonModalOwner owner, IModalCloseAction closeAction)
    {
        this.owner = owner;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        Bind(submitButton, SendForm);
        Bind(closeButton, closeAction);
        CheckFormValidity();
    }

    protected override void Created()
    {
        // Attached here and not in OnOpen, which runs at every opening and would add the handlers
        // again.
        emailInput.Changed += _ => CheckFormValidity();
        messageInput.Changed += _ => CheckFormValidity();
        emailInput.Submitted += _ => messageInput.Focused = true;
        messageInput.Submitted += _ =>
        {
            // Submitting from the keyboard must respect the same check as a tap, so an incomplete
            // form or one already being sent is not submitted.
            if (submitButton.Usable)
                submitButton.Click();
        };
    }

    void CheckFormValidity() =>
        submitButton.Usable = messageInput.Text != "" && RegexUtilities.IsValidEmail(emailInput.Text);

    void SendForm()
    {
        // Disabled before the request, so that a second tap cannot send the form twice while the
        // answer is awaited.
        submitButton.Usable = false;
        Input.Focus = null;
        // Before the request: a failure that is reported at once closes the processing modal, so it must be open.
        owner.ShowProcessingModal(TranslationBase + "sending");
        AidManager.SubmitAidPackage(CompiledForm(), (success, _) => FormSent(success));
    }

    void FormSent(bool success)
    {
        // The answer may arrive after the form is gone; its fields must not be touched then.
        if (!this.Exists())
            return;
        owner.CloseProcessingModal();
        var outcome = TranslationBase + (success ? "success" : "error");
        owner.ShowInformationModal(
            new()
            {
                Title = new(outcome + "_title"),
                Description = new(outcome + "_message"),
                Emotion = success ? default : VeskerEmotion.OhWell,
            },
            success ? closeAction.Invoke : null
        );
        // Only a form that was sent is emptied. After a failure the entries stay for another try,
        // and no close action is passed on.
        if (success)
        {
            emailInput.Text = "";
            messageInput.Text = "";
            categoryDropdown.Value = 0;
        }
        // Ends the lock set by SendForm: after a failure the kept entries enable the button again,
        // after a success the empty message keeps it disabled.
        CheckFormValidity();
    }

    /// <summary>
    /// Gathers the values at the moment of sending. Without a club the ClanId is 0, and without a
    /// stored user id the UserId is -1. The Guid is new on each call, so a second try carries a
    /// different one.
    /// </summary>
    AidManager.HelpForm CompiledForm() =>
        new(
            Category: $"{(HelpCategories)categoryDropdown.Value}",
            ClanId: PlayerClub.Details == null ? 0 : PlayerClub.Id,
            Email: emailInput.Text,
            GameName: BuildSettings.ProductName,
            Guid: $"{Guid.NewGuid()}",
            Level: $"{UserDataStore.GetInt("level", 0)}",
            Name: AuthenticationStore.GetBestUserName(),
            Platform: Device.Native.Platform,
            Secured: !AuthenticationStore.AuthenticatedAsGuestOnly,
            Spender: UserDataStore.GetInt(UserDataStore.TOTAL_AMOUNT_SPENT, 0),
            Subject: messageInput.Text,
            Text: messageInput.Text,
            UserAgent: $"{Device.UserAgent} Device Model: {Device.Native.DeviceMachineType}",
            UserId: UserDataStore.GetInt("user_id", -1),
            Userstats: "user_stats",
            Version: BuildSettings.Version,
            VipTier: $"{LevelFactory.GetVipTier().GetBonusGrantingLevel()}"
        );
}
