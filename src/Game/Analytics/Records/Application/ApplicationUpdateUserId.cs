namespace Brindlex.Analytics;

public sealed class ApplicationUpdateUserId(bool newUser) : BaseEvent("application", "update_user_id")
{
    public string? Language { get; set; }
    public string? OldUserId { get; private set; }

    public ApplicationUpdateUserId SetOldUserId(string? value)
    {
        OldUserId = value;
        return this;
    }

    protected override void ApplyCustomData(RuntimeContext context) => Language = context.LocaleIdentifier;

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("new_user", newUser).Always("language", Language).WhenSet("old_user_id", OldUserId);

    protected override bool ValidateChild() =>
        Check(
            EventValidator.ValidateLanguage(Language, LogValidation),
            "EventValidator.IsApplicationUpdateUserIdValid"
        );
}
