/*
 * Shows the sign-up form and passes input on, leaving the checks to the callbacks in the view
 * data. InitializeModalActions supplies navigation and InitializeEmailView supplies texts and
 * callbacks; OnOpen then ties the buttons to them. Edits and submission go out through viewData,
 * and the answer comes back as UpdateErrors or CloseAndShowNextModal.
 */
namespace Brindlex.Events;

public sealed record SweepstakesEmailModalActions
{
    public required ICommonModalOwner ModalOwner { get; init; }
    public required Action OpenGoals { get; init; }
    public required Action OpenRules { get; init; }
    public required Action OpenPrivacyPolicy { get; init; }
    public required Action OpenTermsOfUse { get; init; }
    public required IModalCloseAction Close { get; init; }
    public required Action OnOpen { get; init; }
}

/// <summary>The sign-up form.</summary>
public sealed partial class SweepstakesEmailModal : SweepstakesModal, ISweepstakesEmailView
{
    const float CheckboxPopScale = 1.3f;

    readonly ZText largeTitle,
        description,
        agreementText;
    readonly TextField emailInput;
    readonly Checkbox agreementCheckbox;
    readonly TextLink officialRulesButton,
        privacyPolicyButton,
        termsOfUseButton;
    readonly ZButton submitButton,
        rulesButton;
    readonly SweepstakesSmallPrint smallPrint;
    /// <summary>
    /// Null until InitializeModalActions runs, which has to be before OnOpen reads it.
    /// </summary>
    SweepstakesEmailModalActions actions = null!;
    /// <summary>
    /// Null until InitializeEmailView, hence the null-conditional calls: input that arrives earlier
    /// is ignored.
    /// </summary>
    SweepstakesEmailViewData? viewData;

    public void InitializeModalActions(SweepstakesEmailModalActions modalActions) => actions = modalActions;

    public void InitializeEmailView(SweepstakesEmailViewData viewData)
    {
        // Cleared before the new view data is stored, so a change raised by this assignment would
        // not reach the new callbacks as if the player had typed.
        emailInput.Text = "";
        this.viewData = viewData;
        largeTitle.Text = viewData.Title;
        description.Text = viewData.Description;
        smallPrint.Show(viewData.LegalTextTop, viewData.LegalTextBottom, viewData.LegalTextLink);
        Header.Initialize(viewData.Sweepstakes);
        agreementCheckbox.SetAction(viewData.OnCheckboxToggle);
    }

    public void HideAllErrors()
    {
        emailInput.Error = "";
        ColourAgreement(Kit.Cream, Kit.Gold);
        submitButton.Usable = true;
    }

    /// <summary>
    /// Expects the full set of current errors, not just the new ones, because it first resets the
    /// form. If the set goes from both field errors to InvalidEmail alone, the agreement returns to
    /// its normal colours while submit stays unusable.
    /// </summary>
    public void UpdateErrors(IReadOnlySet<SweepstakesEmailError> errors)
    {
        HideAllErrors();
        if (errors.Contains(SweepstakesEmailError.InvalidEmail))
        {
            emailInput.Error = TranslationStore.GetTranslation("email_invalid");
            submitButton.Usable = false;
        }
        if (errors.Contains(SweepstakesEmailError.AgreementNotChecked))
        {
            submitButton.Usable = false;
            ColourAgreement(Kit.RedLight, Kit.RedLight);
            TweenHelper.SimplePop(agreementCheckbox, 1, CheckboxPopScale, .125f);
        }
        // Leaves the submit button as it is: with this error alone it stays usable, and the player
        // can try again.
        if (errors.Contains(SweepstakesEmailError.ConnectionIssue))
            actions.ModalOwner.ShowConnectionErrorModal(
                new ModalData { Title = new("sweepstakes.email_submission_error.connection_issue") }
            );
    }

    public void CloseAndShowNextModal()
    {
        // This form closes before the goals open, so the two do not stack.
        actions.Close.Invoke();
        actions.OpenGoals();
    }

    public override void OnOpen()
    {
        Bind(CloseButton, actions.Close);
        Bind(rulesButton, actions.OpenRules);
        Bind(officialRulesButton, actions.OpenRules);
        Bind(smallPrint.Link, actions.OpenRules);
        Bind(privacyPolicyButton, actions.OpenPrivacyPolicy);
        Bind(termsOfUseButton, actions.OpenTermsOfUse);
        // Reads the field and the checkbox at the click, so the submission carries their latest
        // state.
        Bind(submitButton, () => viewData?.OnSubmit(new(emailInput.Text, agreementCheckbox.IsToggled)));
        actions.OnOpen();
    }

    protected override void Created()
    {
        emailInput.Changed += text => viewData?.OnEmailChange(text);
        // Submitting from the text field goes through the button, so both ways share one handler.
        emailInput.Submitted += _ => submitButton.Click();
    }

    void ColourAgreement(Color text, Color links)
    {
        agreementText.Color = text;
        foreach (var link in (TextLink[])[officialRulesButton, privacyPolicyButton, termsOfUseButton])
            link.Color = links;
    }
}
