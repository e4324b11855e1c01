/*
 * Carries an opponent's id and decorations, with the challenged ids, from a clicked row to the
 * history modal.
 */
namespace Brindlex.Social;

public readonly record struct ChallengeHistoryModalData(
    string OpponentFbId,
    PlayerDecoration OpponentEquippedDecorations,
    List<string> ChallengedFacebookFriends
);
