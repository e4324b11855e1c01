namespace Brindlex.Lobby;

/// <summary>The coins for opening a stage. It stays until they are claimed, and pays once however often it is tapped.</summary>
public sealed class StageUnlockRewardModal : Modal
{
    readonly BrindlexSet brindlexSet;
    readonly Amount rewardText;
    readonly ZText bodyText;
    readonly ZButton submitButton;
    Stage stage = null!;
    Action? completeAchievementAction;
    IModalCloseAction closeAction = null!;
    int rewardAmount;
    bool granted;

    public StageUnlockRewardModal() =>
        Content.Children = [
            new HostBox(690, HostMood.Happy, TranslationStore.GetTranslation("stage_unlock_reward.title"))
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
                    bodyText = new ZText("", 23, Kit.SoftInk) { Place = Across(486, 84, 44) },
                    submitButton = NoticeBox.MainButton("money_pot.claim"),
                ],
            },
        ];

    public override ModalDismissability Dismissability =>
        granted ? ModalDismissability.Dismissable : ModalDismissability.NotDismissable;

    /// <param name="stages">All that have opened since the last reward. The last one is shown.</param>
    public void Initialize(List<Stage> stages, Action? completeAchievementAction, IModalCloseAction closeAction)
    {
        stage = stages[^1];
        this.completeAchievementAction = completeAchievementAction;
        this.closeAction = closeAction;
        granted = false;
        submitButton.Usable = true;
        rewardAmount = stages.Sum(opened => opened.GetUnlockRewardAmount(Vesker.User.Level));
        rewardText.Text = TextFormatter.Cash(rewardAmount);
        bodyText.Text = TranslationStore.GetTranslation("stage_unlock_reward_body", stage.Name);
        brindlexSet.LoadAssetsForStage(stage);
    }

    public override void OnOpen() => Bind(submitButton, GrantClaimAndClose);

    void GrantClaimAndClose()
    {
        submitButton.Usable = false;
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
            completeAchievementAction?.Invoke();
            transaction.Commit();
        }
        catch
        {
            // The bar has already counted coins that the player did not get.
            TopBarPro.UpdateContents();
            submitButton.Usable = true;
            throw;
        }
        granted = true;
        closeAction.Invoke();
    }
}
