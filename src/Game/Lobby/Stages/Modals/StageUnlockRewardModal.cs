/*
 * Works out the reward in Initialize and keeps it in rewardAmount, so the sum shown, flown to the
 * bar, granted and logged is the same. A tap on the button runs GrantClaimAndClose, which sends
 * the coins up; when they arrive, GrantAndCloseModal grants them in a transaction and closes. The
 * granted flag and the button's usability guard that path, and Initialize resets both for the next
 * use.
 */
namespace Brindlex.Lobby;

/// <summary>
/// Introduces a stage that has just opened: its scenery, one fact about it, and coins for the first matches there. It stays
/// until they are claimed, and pays once however often it is tapped.
/// </summary>
public sealed class StageUnlockRewardModal : Modal
{
    readonly HostBox box;
    readonly BrindlexSet brindlexSet;
    readonly Amount rewardText;
    readonly ZText bodyText;
    readonly ShareButtonInstantiator share;
    readonly ZButton submitButton;
    Stage stage = null!;
    Action? completeAchievementAction;
    IModalCloseAction closeAction = null!;
    int rewardAmount;
    bool granted;

    public StageUnlockRewardModal() =>
        Content.Children = [
            box = new HostBox(716, HostMood.Happy)
            {
                Children =
                [
                    new Box
                    {
                        Skin = Kit.Treat,
                        Place = At(40, 118, 480, 356),
                        Children =
                        [
                            brindlexSet = new BrindlexSet { Place = TopCentre(16, 360, 240) },
                            rewardText = new Amount("coin", "") { Place = BottomCentre(14, 0, 72), Color = Kit.Amber },
                        ],
                    },
                    bodyText = new ZText("", 23, Kit.SoftInk) { Place = Across(484, 112, 40) },
                    share = new ShareButtonInstantiator { Place = At(36, 604, 96, 84) },
                    submitButton = NoticeBox.MainButton("money_pot.claim", At(148, 604, 376, 84)),
                ],
            },
        ];

    public override ModalDismissability Dismissability =>
        granted ? ModalDismissability.Dismissable : ModalDismissability.NotDismissable;

    /// <param name="stages">All that have opened since the last reward. The last one is shown.</param>
    public void Initialize(List<Stage> stages, Action? completeAchievementAction, IModalCloseAction closeAction)
    {
        // Needs at least one stage: an empty list throws here.
        stage = stages[^1];
        this.completeAchievementAction = completeAchievementAction;
        this.closeAction = closeAction;
        granted = false;
        submitButton.Usable = true;
        // Adds up every stage in the list although one is pictured: rewards of 100 and 250 show as
        // 350.
        rewardAmount = stages.Sum(opened => opened.GetUnlockRewardAmount(Vesker.User.Level));
        rewardText.Text = TextFormatter.Cash(rewardAmount);
        box.Title.Text = TranslationStore.GetTranslation("stage_unlock_reward.title", stage.Name);
        bodyText.Text = TranslationStore.GetTranslation("stage_unlock_reward_body", stage.Name, stage.Fact);
        brindlexSet.LoadAssetsForStage(stage);
    }

    public override void OnOpen()
    {
        Bind(submitButton, GrantClaimAndClose);
        share.Initialize(ShareableMoment.CheckNewStageUnlocked(stage), ShareableMoment.Location.StageFactModal);
    }

    void GrantClaimAndClose()
    {
        // Switched off before the coins fly, so a second tap during the flight cannot start
        // another grant.
        submitButton.Usable = false;
        share.Hide();
        // Nothing is granted yet; that waits for OnComplete.
        TopBarPro.SendUpAndAddToSoftCurrencyBar(
            rewardAmount,
            rewardText,
            new() { RevertTopBarStateAfter = true, OnComplete = GrantAndCloseModal }
        );
    }

    void GrantAndCloseModal()
    {
        try
        {
            using var transaction = new Transaction();
            Vesker.User.GrantSoftCurrency(rewardAmount);
            BrindlexLogger.Transaction(
                "unlock_stage_reward_claim",
                Item.SOFT_CURRENCY,
                rewardAmount,
                stage.Reference,
                isCredit: true
            );
            // Runs inside the transaction, so if it throws, Commit is not reached for the coins
            // either.
            completeAchievementAction?.Invoke();
            transaction.Commit();
        }
        catch
        {
            // The bar has already counted coins that the player did not get.
            TopBarPro.UpdateContents();
            // Lets the player try again, with granted still false and the modal still not
            // dismissable. The rethrow skips the closing below.
            submitButton.Usable = true;
            throw;
        }
        // Reached only after the commit, and set before closing because Dismissability reads it.
        granted = true;
        closeAction.Invoke();
    }
}
