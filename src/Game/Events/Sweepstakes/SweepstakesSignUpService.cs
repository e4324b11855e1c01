/*
 * Keeps three yes-or-no facts about one sweepstakes, each under a key that ends in its reference,
 * so that one sweepstakes does not answer for another. The sign-up is held in BoolUserData, while
 * the prompt and mailbox flags are 0 or 1 in ZPlayerPrefs. The badge check builds a short-lived
 * instance for the active sweepstakes and reads the flag that MarkPlayerHasSeenMailboxMessage
 * sets.
 */
namespace Brindlex.Events;

public interface ISweepstakesSignUpService
{
    bool HasPlayerSignedUp { get; }
    bool ShouldPromptPlayerToSignUp { get; }
    void MarkPlayerHasBeenPromptedToSignUp();
    void MarkSignedUp();
}

/// <summary>Whether the player takes part in a sweepstakes, which follows the account, and what this device has shown of it.</summary>
public sealed class SweepstakesSignUpService(Sweepstakes sweepstakes) : ISweepstakesSignUpService
{
    /// <summary>
    /// Static, so a listener hears of the change whichever instance made it.
    /// </summary>
    static readonly BroadcastAndForget OnMessageViewStatusChanged = new();

    readonly BoolUserData signedUp = new("sweepstakes_player_signed_up_" + sweepstakes.Reference, false);
    readonly string promptedKey = "SweepstakesPlayerPromptedToSignUp_" + sweepstakes.Reference;
    readonly string seenMailKey = "SweepstakesPlayerSeenMailboxMessage_" + sweepstakes.Reference;

    /// <summary>
    /// With no active sweepstakes the pattern does not match, and there is no badge.
    /// </summary>
    public static bool ShouldShowMailboxNotificationBadge =>
        SweepstakesStore.GetActiveSweepstakesEvent()?.Sweepstakes is { } running
        && !new SweepstakesSignUpService(running).HasPlayerSeenMailboxMessage;

    public bool HasPlayerSignedUp => signedUp.Get();
    /// <summary>
    /// Having signed up or having been prompted once is enough to stop the prompt.
    /// </summary>
    public bool ShouldPromptPlayerToSignUp => !HasPlayerSignedUp && !HasPlayerBeenPromptedToSignUp;

    public bool HasPlayerBeenPromptedToSignUp
    {
        get => ZPlayerPrefs.GetInt(promptedKey) == 1;
        set => ZPlayerPrefs.SetInt(promptedKey, value ? 1 : 0);
    }

    public bool HasPlayerSeenMailboxMessage
    {
        get => ZPlayerPrefs.GetInt(seenMailKey) == 1;
        set => ZPlayerPrefs.SetInt(seenMailKey, value ? 1 : 0);
    }

    /// <returns>The action that ends the listening.</returns>
    public static Action AddMessageViewStatusChangedListener(Action listener) =>
        OnMessageViewStatusChanged.AddPermanentListener(listener);

    public void MarkSignedUp() => signedUp.Set(true);

    public void MarkPlayerHasBeenPromptedToSignUp() => HasPlayerBeenPromptedToSignUp = true;

    public void MarkPlayerHasSeenMailboxMessage()
    {
        // A repeated viewing neither writes nor broadcasts.
        if (HasPlayerSeenMailboxMessage)
            return;
        // Set before the broadcast, so a listener that reads the badge again finds it off.
        HasPlayerSeenMailboxMessage = true;
        OnMessageViewStatusChanged.Broadcast();
    }
}
