/*
 * Offers a coin reward for an advertisement and connects the button to the code that runs it. The
 * owner calls Initialize first, since OnOpen uses both the modal owner and the close action. Each
 * opening builds the placement logic, the hooks, the animator and the controller afresh, and
 * closing clears the button for the next one.
 */
namespace Brindlex.Progression;

/// <summary>Offers coins for watching an advertisement, and goes when that starts.</summary>
public sealed class RewardedAdPromptModal : Modal
{
    readonly Amount reward;
    readonly RewardedAdButton adButton;
    readonly ZButton[] closeButtons;
    ICommonModalOwner modalOwner = null!;
    IModalCloseAction closeAction = null!;

    /// <summary>
    /// The fields are assigned inside the tree, so the node on screen and the one that OnOpen works
    /// with are the same.
    /// </summary>
    public RewardedAdPromptModal() =>
        Content.Children = [
            new NoticeBox(HostMood.Neutral, "rewarded_ad_prompt.title", "rewarded_ad_prompt.description")
            {
                Pictures = [reward = new Amount("coin", "") { Place = Centre(84, 84) }],
                Children =
                [
                    adButton = new RewardedAdButton(
                        TranslationStore.GetTranslation("rewarded_ad_prompt.watch"),
                        Kit.Primary
                    )
                    {
                        Place = NoticeBox.ButtonAt(256, 264),
                    },
                    .. closeButtons = [
                        NoticeBox.SideButton("rewarded_ad_prompt.decline", NoticeBox.ButtonAt(40, 200)),
                        IconButton.Close(),
                    ],
                ],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(ICommonModalOwner modalOwner, IModalCloseAction closeAction)
    {
        this.modalOwner = modalOwner;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        var logic = new FreeCashRewardedAdPlacementLogic();
        // Read once, so that the amount on the notice and the amount given to the hooks agree.
        var quantity = logic.RewardToGrant.Quantity;
        reward.Text = TextFormatter.Cash(quantity);
        var hooks = new CurrencyAdExplosionAnimationHooks(Item.SOFT_CURRENCY, quantity);
        // The animator gets the close action as a plain delegate, which lets it close this prompt
        // without knowing the modal.
        var animator = new RewardedAdModalAnimator(modalOwner, hooks, closeAction.Invoke);
        RewardedAdControllerFactory
            .GetCurrencyPotPlacement(Vesker.User, modalOwner, logic, new SimpleRewardedAdButtonView(adButton), animator)
            .Initialize();
        foreach (var button in closeButtons)
            Bind(button, closeAction);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // The button outlives an opening while its controller does not; actions left on it would
        // run beside those of the next controller.
        adButton.Button.RemoveActions();
    }
}
