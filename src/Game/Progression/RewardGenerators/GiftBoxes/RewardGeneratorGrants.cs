/*
 * Opens the modal that presents newly gained generators. After a match, `done` becomes the modal's
 * close callback if the match brought rewards, and is called at once if it brought none, so the
 * caller can continue either way.
 */
namespace Brindlex.Progression;

/// <summary>Shows new generators, in the lobby or after a match.</summary>
public static class RewardGeneratorGrants
{
    public static void ShowRewardGeneratorGrantModal(
        this ModalHost modals,
        RewardGeneratorEventRewards rewards,
        Action? onClose = null
    ) =>
        modals.ShowNew(
            new RewardGeneratorGrantModal(),
            (modal, close) => modal.Initialize(rewards, close(onClose, force: true))
        );

    public static void ShowAfterMatch(AfterMatch match, Action done)
    {
        if (match.Data.RewardGeneratorEventRewards is { } rewards)
            match.Modals.ShowRewardGeneratorGrantModal(rewards, done);
        else
            done();
    }
}
