/*
 * Keeps the set of errors that apply to the sign-up form and sends it to the view after each edit.
 * InitializeView hands this class's methods to the view as callbacks. A submission checks
 * everything again; only with no errors left does it record the sign-up, set up the goals and move
 * the view on.
 */
namespace Brindlex.Events;

/// <summary>Checks the sign-up form as it is filled in, and completes the sign-up.</summary>
public sealed class SweepstakesEmailController(
    Sweepstakes sweepstakes,
    ISweepstakesGoalsService sweepstakesGoalsService,
    IOnlineStatus onlineStatus,
    ISweepstakesSignUpService signUpService,
    ISweepstakesEmailView view
)
{
    /// <summary>
    /// Lives as long as the controller, so an edit to one field keeps the other field's error.
    /// </summary>
    readonly HashSet<SweepstakesEmailError> currentErrors = [];

    public void InitializeView()
    {
        view.InitializeEmailView(
            new()
            {
                Title = sweepstakes.Title?.Value ?? "",
                Description = sweepstakes.EntryModalDescription?.Value ?? "",
                LegalTextTop = sweepstakes.EntryModalLegalTextTop?.Value ?? "",
                LegalTextBottom = sweepstakes.EntryModalLegalTextBottom?.Value ?? "",
                LegalTextLink = sweepstakes.EntryModalLegalTextLink?.Value ?? "",
                OnEmailChange = OnEmailChange,
                OnSubmit = OnSubmitEmail,
                OnCheckboxToggle = OnCheckboxToggle,
                Sweepstakes = sweepstakes,
            }
        );
        // A fresh form shows no errors although it is still empty; they appear from the first edit
        // or submission.
        view.HideAllErrors();
    }

    public void OnEmailChange(string newEmail) =>
        Edited(SweepstakesEmailError.InvalidEmail, !EmailValidator.IsValidEmail(newEmail));

    public void OnCheckboxToggle(bool agreementChecked) =>
        Edited(SweepstakesEmailError.AgreementNotChecked, !agreementChecked);

    public void OnSubmitEmail(SweepstakesEmailSubmissionFormData formData)
    {
        // All three checks run without stopping at the first failure, so the view can show every
        // problem together. Fields never edited get their first check here.
        Set(SweepstakesEmailError.AgreementNotChecked, !formData.AgreementIsChecked);
        // Does more than look: when offline it also tries to connect.
        Set(SweepstakesEmailError.ConnectionIssue, !onlineStatus.CheckOnlineAndTryToConnectOtherwise());
        Set(SweepstakesEmailError.InvalidEmail, !EmailValidator.IsValidEmail(formData.EmailEntered));
        if (currentErrors.Count > 0)
        {
            view.UpdateErrors(currentErrors);
            return;
        }
        // Signed up without goals, the player could never earn an entry.
        using (var transaction = new Transaction())
        {
            signUpService.MarkSignedUp();
            sweepstakesGoalsService.InitialProgressSetUp(formData.EmailEntered);
            transaction.Commit();
        }
        // After the commit, because the goals screen that opens next reads the progress just
        // written.
        view.CloseAndShowNextModal();
    }

    void Edited(SweepstakesEmailError error, bool applies)
    {
        Set(error, applies);
        // A connection error belongs to one submission. Left in the set, it would bring up the
        // connection modal again at each keystroke. After an offline attempt with a bad address,
        // typing a valid one empties the set.
        Set(SweepstakesEmailError.ConnectionIssue, false);
        view.UpdateErrors(currentErrors);
    }

    void Set(SweepstakesEmailError error, bool applies)
    {
        if (applies)
            currentErrors.Add(error);
        else
            currentErrors.Remove(error);
    }
}
