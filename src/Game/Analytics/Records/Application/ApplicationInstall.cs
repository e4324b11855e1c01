/*
 * Reports an installation together with the device's language. The language is null until Apply
 * calls ApplyCustomData, so Validate has to come after Apply.
 */
namespace Brindlex.Analytics;

public sealed class ApplicationInstall() : TypedEvent<ApplicationInstallEventData>("application", "install", new())
{
    public string? GetLanguage() => Data.Language;

    protected override void ApplyCustomData(RuntimeContext context) => Data.Language = context.LocaleIdentifier;

    protected override bool ValidateChild() =>
        Check(EventValidator.ValidateLanguage(Data.Language, LogValidation), "IsApplicationInstallValid");
}

/// <summary>
/// The typed part of the record; a language that is not set is left out.
/// </summary>
public sealed class ApplicationInstallEventData : EventData
{
    public string? Language { get; set; }

    private protected override void WriteFields(RecordWriter data) => data.WhenSet("language", Language);
}
