/*
 * Carries the callbacks through which letters and the mailbox modal reach the rest of the lobby,
 * so that neither needs a reference to it. MailboxLobby fills a new record whenever it shows the
 * modal, and since the members are required, leaving one out does not compile.
 */
namespace Brindlex.Inbox;

/// <summary>What the buttons of mailbox messages ask of the lobby.</summary>
public sealed record MailboxActions
{
    /// <summary>
    /// Runs once a paid claim is over and its row is gone, just before the bonus modal, if there is
    /// one.
    /// </summary>
    public required Action DoAfterClaim { get; init; }
    public required Action ShowClaimFailed { get; init; }
    public required Action OpenHelpshiftConversation { get; init; }
    public required Action SignInToFacebook { get; init; }
    public required Action<MailboxMessage> ShowGiftModal { get; init; }
    public required Action<MailboxMessage> ShowChurnedGiftBoxModal { get; init; }
    public required Action<LobbyPanelName> ShowClubModal { get; init; }
    public required Action OpenShop { get; init; }
    public required Action OpenShortDailyCalendarModal { get; init; }
    public required Action<Event> OpenSweepstakesModal { get; init; }
    public required Action<RewardGeneratorEventRewards> ShowRewardGeneratorGrantModal { get; init; }

    /// <summary>Is given the friend's social id.</summary>
    public required Action<string> EnterFriendPickerModal { get; init; }
    public required Action<MailboxMessage> ShowInvitedClub { get; init; }
    public required Action<MailboxMessage> OpenLeagueSeasonResultsModal { get; init; }
}
