/*
 * Presents a reached level with its winnings, any further coins, a message and a share button.
 * Initialize only stores the data and the close action, and must run before OnOpen, which fills
 * the nodes, binds the button and starts the animator with the amounts to pay.
 */
namespace Brindlex.Progression;

/// <summary>Announces a new level with its reward and what it opens. Only its button closes it.</summary>
public sealed partial class LevelUpModal : Modal
{
    readonly LevelBadge level;
    readonly Amount winnings,
        furtherCoins;
    readonly ZText nextLevelText;
    readonly ShareButtonInstantiator share;
    readonly ZButton actionButton;
    readonly LevelUpModalAnimator levelUpAnimator;
    LevelUpData data;
    IModalCloseAction action = null!;

    public override ModalDismissability Dismissability => ModalDismissability.NotDismissable;

    public void Initialize(LevelUpData data, IModalCloseAction submitAction)
    {
        this.data = data;
        action = submitAction;
    }

    public override void OnOpen()
    {
        level.Level = data.LevelData.Level;
        winnings.Icon = ItemIcons.For(data.ItemReference);
        winnings.Text = TextFormatter.Cash(data.Winnings);
        // Uses the same limit of 1 as the payments below, so an amount that is not paid is not
        // shown either.
        furtherCoins.Active = data.FurtherSoftCurrency >= 1;
        furtherCoins.Text = TextFormatter.Cash(data.FurtherSoftCurrency);
        nextLevelText.Text = data.Message;
        share.Initialize(ShareableMoment.LevelUp(data.LevelData.Level), ShareableMoment.Location.LevelUpModal);
        Bind(actionButton, action);
        List<LevelUpModalAnimator.Payment> payments =
        [
            new(data.ItemReference, data.Winnings, winnings),
            new(Item.SOFT_CURRENCY, data.FurtherSoftCurrency, furtherCoins),
        ];
        // Leaves out empty payments: winnings of 20 with 0 further coins pass only the first to
        // the animator.
        levelUpAnimator.Play([.. payments.Where(payment => payment.Amount >= 1)]);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // Ends the animator's work with the modal, so it does not run on after the close.
        levelUpAnimator.Stop();
    }
}
