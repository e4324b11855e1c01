/*
 * Defines how the sweepstakes email form and the code driving it talk to each other. The view
 * receives its texts and callbacks together, reports typing, ticking and submitting through them,
 * and is told of errors as a set.
 */
namespace Brindlex.Events;

public interface ISweepstakesEmailView
{
    void InitializeEmailView(SweepstakesEmailViewData viewData);
    void HideAllErrors();
    /// <summary>
    /// Being a set, it can carry several errors at once, such as InvalidEmail with
    /// AgreementNotChecked, but none twice.
    /// </summary>
    void UpdateErrors(IReadOnlySet<SweepstakesEmailError> errors);
    void CloseAndShowNextModal();
}

public enum SweepstakesEmailError
{
    ConnectionIssue,
    InvalidEmail,
    AgreementNotChecked,
}

public readonly record struct SweepstakesEmailSubmissionFormData(string EmailEntered, bool AgreementIsChecked);

public sealed record SweepstakesEmailViewData
{
    public required string Title { get; init; }
    public required string Description { get; init; }
    public required string LegalTextTop { get; init; }
    public required string LegalTextBottom { get; init; }
    public required string LegalTextLink { get; init; }
    public required Action<string> OnEmailChange { get; init; }
    public required Action<SweepstakesEmailSubmissionFormData> OnSubmit { get; init; }
    public required Action<bool> OnCheckboxToggle { get; init; }
    public required Sweepstakes Sweepstakes { get; init; }
}
