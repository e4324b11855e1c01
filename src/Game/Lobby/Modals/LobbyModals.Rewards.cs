/*
 * Opens the modals around rewards: the bank, a completed collectible tier, the win streak and the
 * advert offer. Each method shows a modal and initialises it with its data and callbacks. All but
 * the bank are kept in lazily built properties and initialised anew at each showing.
 */
namespace Brindlex.Lobby;

public sealed partial class LobbyModals
{
    CollectibleTierUnlockedModal TierUnlocked => field ??= new();
    WinStreakModal WinStreak => field ??= new();
    RewardedAdPromptModal RewardedAdPrompt => field ??= new();

    /// <summary>
    /// Shown by type, with no instance kept here. It receives this object too, so the bank can open
    /// further modals.
    /// </summary>
    public void ShowZDBankModal(Node? transformToMinimizeTo, Action showTierUnlockedModal, Action? onClose = null) =>
        Show<ZDBankModal>(
            (bank, close) =>
                bank.Initialize(
                    transformToMinimizeTo,
                    showTierUnlockedModal,
                    PurchaseFlow.ShowVipTierModal,
                    this,
                    onClose,
                    close()
                )
        );

    /// <summary>
    /// The soft currency bar is passed along to stay visible beside the modal, but it does not
    /// react to presses.
    /// </summary>
    public void ShowCollectibleTierUnlockedModal(
        CollectibleTier collectibleTier,
        Action submitAction,
        Action onDismiss
    ) =>
        Show(
            TierUnlocked,
            close => TierUnlocked.Initialize(collectibleTier, submitAction, onDismiss, close()),
            [new ShowableObject(TopBarPro.SoftCurrencyBar, Interactable: false)]
        );

    /// <summary>After <see cref="ShowCollectibleTierUnlockedModal"/>, which would undo it.</summary>
    public void SetUpCollectibleTierUnlockedModalForFTUE() => TierUnlocked.SetupForCollectibleFirstCompleteSetFTUE();

    public void ShowWinStreakModal(WinStreakModalData data, Node transformToMinimizeTo) =>
        Show(WinStreak, close => WinStreak.Initialize(data, close(), transformToMinimizeTo));

    public void ShowRewardedAdPromptModal() =>
        Show(RewardedAdPrompt, close => RewardedAdPrompt.Initialize(this, close()));
}
