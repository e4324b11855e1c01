/*
 * Names the ways in which club requests can end, with one enum for each kind of request and two
 * structs that add text to a result. The static constructors of ClubStore and ClubShopStore tie
 * server error events to these values and pass them to the failure events. There, ConnectionError
 * is the fallback that ClubExchange runs when a reply holds no usable ending.
 */
namespace Brindlex.Clubs;

// The names of these values, in snake case, are the keys of the messages that the player is shown.

public enum ClubCreationResult
{
    NameAlreadyExists,
    NameInvalid,
    /// <summary>
    /// Comes from the same server event as NameInvalid; ClubStore.RefuseName picks this one when
    /// the refusal carries a non-empty profanity text.
    /// </summary>
    NameProfane,
    AlreadyInClub,
    ConnectionError,
    NameTooLongOrShort,
    IconInvalid,
    NoError,
}

/// <summary>
/// Serves both JoinClub and AutoJoinClub, which send through the same exchange.
/// </summary>
public enum ClubJoinResult
{
    NonExistentClub,
    ClubAtCapacity,
    AlreadyInAClub,
    JoinInProgress,
    ConnectionError,
    RequestAlreadySent,
    NoError,
}

public enum ClubLeaveResult
{
    LeaderCannotLeavePopulatedClub,
    NotInAClub,
    ConnectionError,
    NoError,
}

public enum ClubFindResult
{
    ClubDoesNotExist,
    ConnectionError,
    NoError,
}

public enum ClubKickResult
{
    Unauthorized,
    TargetNotInClub,
    TargetUnkickable,
    UpdateInProgress,
    NotInAClub,
    ConnectionError,
    NoError,
}

public enum ClubIconAndJoinTypeUpdateResult
{
    Unauthorized,
    IconInvalid,
    IconNotPurchased,
    UpdateInProgress,
    ConnectionError,
    NoError,
}

public enum ClubDescriptionUpdateResult
{
    Unauthorized,
    DescriptionInvalid,
    /// <summary>
    /// Split from DescriptionInvalid by ClubStore.RefuseDescription, in the way that NameProfane is
    /// split from NameInvalid.
    /// </summary>
    DescriptionProfane,
    NotInAClub,
    UpdateInProgress,
    ConnectionError,
    NoError,
}

public enum ClubSetRoleResult
{
    Unauthorized,
    NotInAClub,
    TargetNotInClub,
    UpdateInProgress,
    CannotSetOwnRole,
    ConnectionError,
    NoError,
}

public enum ClubApproveJoinResult
{
    Unauthorized,
    NotInAClub,
    NonExistentRequest,
    /// <summary>
    /// The server event behind this also raises ClubJoinResult.ClubAtCapacity, since both exchanges
    /// listen for it.
    /// </summary>
    ClubAtCapacity,
    UpdateInProgress,
    ConnectionError,
    NoError,
}

public enum ClubRejectJoinResult
{
    Unauthorized,
    NotInAClub,
    UpdateInProgress,
    ConnectionError,
    NoError,
}

public enum ClubFetchInviteInfoResult
{
    Unauthorized,
    NotInAClub,
    ConnectionError,
    NoError,
}

public enum ClubInviteResult
{
    Unauthorized,
    NotInAClub,
    UpdateInProgress,
    ConnectionError,
    NoError,
}

public enum ClubShopRequestResult
{
    ItemDoesNotExist,
    ConnectionError,
    NoError,
}

public enum ClubShopPurchaseResult
{
    Unauthorized,
    ItemLocked,
    CannotAffordItem,
    ExceededMaxPurchasesForItem,
    ItemDoesNotExist,
    ConnectionError,
    NoError,
}

public enum ClubBankDonateResult
{
    NotInAClub,
    DonationMustBePositive,
    BankFull,
    ExceededMaxDonations,
    ConnectionError,
    NoError,
}

/// <summary>
/// Has no NoError, unlike the result enums above, so each value stands for a failure.
/// </summary>
public enum ClubBonusGameActionError
{
    GameDoesNotExist,
    GameAlreadyComplete,
    MaxParticipationsReached,
    ClueTaken,
    ConnectionError,
}

/// <param name="Context">The words that the server found profane.</param>
public readonly record struct ClubCreationResultData(ClubCreationResult Result, string? Context = null);

/// <param name="Context">The words that the server found profane.</param>
public readonly record struct ClubDescriptionUpdateResultData(
    ClubDescriptionUpdateResult Result,
    string? Context = null
);
