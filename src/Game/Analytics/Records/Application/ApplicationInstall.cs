namespace Brindlex.Analytics;

public sealed class ApplicationInstall() : BaseEvent("application", "install")
{
    public string? Language { get; set; }

    protected override void ApplyCustomData(RuntimeContext context) => Language = context.LocaleIdentifier;

    private protected override void WriteFields(RecordWriter data) => data.WhenSet("language", Language);

    protected override bool ValidateChild() =>
        Check(EventValidator.ValidateLanguage(Language, LogValidation), "IsApplicationInstallValid");
}
