/*
 * Presents an invitation to a VIP tier and grants that tier's rewards. Initialize reads the tier
 * and its rewards and prepares what closing does; OnOpen then grants them, shows the card and
 * dresses the avatar in the new items. Both steps share userVipTier and tierRewards, so Initialize
 * must come first.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>Welcomes the player to a tier that points cannot reach, and hands over its rewards as it opens.</summary>
public sealed class VipInviteModal : Modal
{
    readonly NoticeBox box;
    readonly VipTierCardHolder card;
    readonly AvatarWithBoardAndStamp avatar;
    readonly ZButton closeButton = NoticeBox.MainButton("vip_invite_modal.button");
    Action close = null!;
    List<Reward> tierRewards = [];
    int userVipTier;

    public VipInviteModal() =>
        Content.Children = [
            new Rays(Rays.Amber),
            box = new NoticeBox(HostMood.Happy, "vip_invite_modal.title")
            {
                Pictures =
                [
                    card = new VipTierCardHolder { Place = LeftMiddle(16, 130, 91), Rotation = 4 },
                    avatar = new AvatarWithBoardAndStamp
                    {
                        Place = RightMiddle(8, 294, 108),
                        Scale = .9f,
                        Score = { Alpha = 0 },
                    },
                ],
                Children = [closeButton],
            },
        ];

    public void Initialize(
        Action<string, Action?> showDecorationReceivedModal,
        IModalCloseAction modalCloseAction,
        Action? closeAction
    )
    {
        userVipTier = LevelFactory.GetVipTier().GetLevel();
        // A tier that is not in the store gives an empty list: nothing is granted, but the modal
        // still opens and the tier is still recorded.
        tierRewards = VipTierBonusStore.GetTier(userVipTier)?.Rewards ?? [];
        // The avatar starts out with the player's present look, so that OnOpen has something to
        // change from.
        avatar.Initialize(AvatarWithBoardAndStampData.GetForLocalUser(Vesker.User));
        close = () =>
        {
            modalCloseAction.Invoke();
            // With a title among the rewards, closeAction is handed to the next modal instead of
            // being run here, so what follows can wait for that one.
            if (FindItemReference(ItemType.Title) is { } title)
                showDecorationReceivedModal(title, closeAction);
            else
                closeAction?.Invoke();
        };
    }

    public override void OnOpen()
    {
        // Granting happens on opening and not on the button, so the rewards do not depend on how
        // the modal is closed.
        GrantRewards();
        card.Initialize(LevelFactory.GetVipTier(), showBonusLevel: false);
        avatar.AnimateChange(GetAvatarData());
        box.Text = GetTranslation("vip_invite_modal.invite_description", userVipTier);
        Bind(closeButton, close);
    }

    void GrantRewards()
    {
        // The commit comes after the recorded tier and all grants; an exception on the way skips
        // it.
        using var transaction = new Transaction();
        VipTierBonusStore.HighestUserInviteVipTier.Set(userVipTier);
        foreach (var reward in tierRewards)
        {
            PlayerItemStore.Grant(reward.RewardReference, reward.Quantity);
            BrindlexLogger.VipLevelUpRewardReceive(
                userVipTier,
                reward.RewardReference,
                ItemStore.Get(reward.RewardReference)?.LoggingType,
                reward.Quantity,
                "vip_invite"
            );
        }
        transaction.Commit();
    }

    /// <summary>
    /// Takes the first reward of the type, or null when there is none. GetAvatarData passes such
    /// nulls on for the slots without a reward.
    /// </summary>
    string? FindItemReference(string itemType) =>
        tierRewards.Find(reward => ItemStore.Get(reward.RewardReference)?.Type == itemType)?.RewardReference;

    AvatarWithBoardAndStampData GetAvatarData() =>
        AvatarWithBoardAndStampData.GetForCustomItems(
            Vesker.User,
            FindItemReference(ItemType.Board),
            FindItemReference(ItemType.Title),
            FindItemReference(ItemType.Stamp),
            FindItemReference(ItemType.Frame)
        );
}
