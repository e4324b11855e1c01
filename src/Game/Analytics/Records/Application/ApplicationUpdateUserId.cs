/*
 * Reports that the player's user id was set or changed. The constructor fixes whether the user is
 * new, the caller may add the old id, and Apply fills in the language that Validate then checks.
 */
namespace Brindlex.Analytics;

public sealed class ApplicationUpdateUserId(bool newUser)
    : TypedEvent<ApplicationUpdateUserIdEventData>("application", "update_user_id", new() { NewUser = newUser })
{
    public string? GetLanguage() => Data.Language;

    public bool GetNewUser() => Data.NewUser;

    public ApplicationUpdateUserId SetOldUserId(string? value)
    {
        Data.OldUserId = value;
        return this;
    }

    protected override void ApplyCustomData(RuntimeContext context) => Data.Language = context.LocaleIdentifier;

    protected override bool ValidateChild() =>
        Check(
            EventValidator.ValidateLanguage(Data.Language, LogValidation),
            "EventValidator.IsApplicationUpdateUserIdValid"
        );
}

public sealed class ApplicationUpdateUserIdEventData : EventData
{
    public bool NewUser { get; set; }
    public string? Language { get; set; }
    public string? OldUserId { get; set; }

    /// <summary>
    /// The language goes through Always here, while the install and open records use WhenSet; only
    /// the old id is optional.
    /// </summary>
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("new_user", NewUser).Always("language", Language).WhenSet("old_user_id", OldUserId);
}
