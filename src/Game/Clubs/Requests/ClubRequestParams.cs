/*
 * Holds the JSON bodies of club requests. ClubStore and ClubShopStore fill these records from
 * their arguments and settings, then pass them to ClubExchange.Send as the payload. The
 * JsonPropertyName attributes fix the keys, so a parameter can be renamed freely while a changed
 * key alters what the server receives. Nothing is validated here.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

/// <summary>
/// Cost is not chosen by the caller: ClubStore.CreateClub fills it from the ClubCreationCost
/// setting at the moment of sending.
/// </summary>
sealed record ClubCreateRequestParams(
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("icon")] string Icon,
    [property: JsonPropertyName("cost")] int Cost,
    [property: JsonPropertyName("join_type")] string JoinType
);

sealed record ClubSearchRequestParams(
    [property: JsonPropertyName("query")] string Query,
    [property: JsonPropertyName("number_of_results")] int NumberOfResults
);

sealed record ClubRecommendationRequestParams(
    [property: JsonPropertyName("facebook_friend_ids")] List<string> FacebookFriendIds,
    [property: JsonPropertyName("number_of_recommendations")] int NumberOfRecommendations
);

/// <summary>
/// It has the same keys as the recommendation request, but ClubStore fills the number from a
/// different setting, so the two limits can differ.
/// </summary>
sealed record ClubAutoJoinRequestParams(
    [property: JsonPropertyName("facebook_friend_ids")] List<string> FacebookFriendIds,
    [property: JsonPropertyName("number_of_recommendations")] int NumberOfRecommendations
);

sealed record ClubJoinRequestParams([property: JsonPropertyName("club_id")] int ClubId);

sealed record ClubFindRequestParams([property: JsonPropertyName("club_id")] int ClubId);

sealed record ClubKickRequestParams([property: JsonPropertyName("user_id")] int UserId);

sealed record ClubDescriptionUpdateRequestParams([property: JsonPropertyName("description")] string Description);

sealed record ClubIconAndJoinTypeUpdateRequestParams(
    [property: JsonPropertyName("icon")] string Icon,
    [property: JsonPropertyName("join_type")] string JoinType
);

sealed record ClubSetRoleRequestParams(
    [property: JsonPropertyName("user_id")] int UserId,
    [property: JsonPropertyName("role")] string Role
);

sealed record ClubApproveJoinRequestParams([property: JsonPropertyName("user_id")] int UserId);

/// <summary>
/// Takes a list, so one request can turn down several players, whereas an approval names a single
/// player.
/// </summary>
sealed record ClubRejectJoinRequestParams([property: JsonPropertyName("user_ids")] List<int> UserIds);

sealed record ClubInviteInfoRequestParams([property: JsonPropertyName("facebook_ids")] List<string> FacebookIds);

sealed record ClubInviteRequestParams([property: JsonPropertyName("facebook_ids")] List<string> FacebookIds);

sealed record ClubLoadBonusGameRequestParams(
    [property: JsonPropertyName("club_bonus_game_progress_id")] int BonusGameProgressId
);

sealed record ClubBonusGameActionRequestParams(
    [property: JsonPropertyName("club_bonus_game_progress_id")] int BonusGameProgressId,
    [property: JsonPropertyName("position")] int Position,
    [property: JsonPropertyName("correct")] bool Correct
);

sealed record ClubRequestItemRequestParams(
    [property: JsonPropertyName("club_item_reference")] string ClubItemReference
);

sealed record ClubPurchaseItemRequestParams(
    [property: JsonPropertyName("club_item_reference")] string ClubItemReference
);

/// <summary>
/// Carries both sides of the exchange. ClubShopStore.BankDonate derives the second from the first:
/// at a ratio of 0.5, 101 coins go out with 50 club cash.
/// </summary>
sealed record ClubBankDonateRequestParams(
    [property: JsonPropertyName("soft_currency_deduction_amount")] int SoftCurrencyDeductionAmount,
    [property: JsonPropertyName("club_cash_donation_amount")] int ClubCashDonationAmount
);
