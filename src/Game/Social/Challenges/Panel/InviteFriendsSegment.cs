/*
 * Shows how far the player is towards the next invite reward, beside a button that invites
 * friends. The constructor places two displays over the same spot: a bar with a count, and a label
 * for when no reward is left. Initialize wires the button, looks up the rewards around the given
 * friend count and switches between the two displays. It can be called again whenever the count
 * changes.
 */
namespace Brindlex.Social;

/// <summary>The way to the next reward for friends who joined, and the button that invites one. 88 high, from 560 wide.</summary>
public sealed class InviteFriendsSegment : Box
{
    readonly Bar friendCountSlider;
    readonly ZText friendCountProgress,
        allRewardsGrantedLabel;
    readonly Amount rewardAmount;
    readonly ZButton inviteButton;

    public InviteFriendsSegment()
    {
        Skin = GreenRoomLook.Strip;
        Children =
        [
            new Picture(GreenRoomLook.Mark) { Place = LeftMiddle(14, 68, 68) },
            new ZText(TranslationStore.GetTranslation("invite_friends.joined"), 18)
            {
                Place = At(92, 12, 220, 26),
                Align = TextAlign.Left,
            },
            friendCountSlider = new Bar(Bar.Amber) { Place = Fill(92, 46, 350, 18) },
            allRewardsGrantedLabel = new ZText(
                TranslationStore.GetTranslation("invite_friends.all_rewards"),
                18,
                Kit.Gold
            )
            {
                Place = At(92, 44, 260, 28),
                Align = TextAlign.Left,
            },
            friendCountProgress = new ZText("", 18)
            {
                Place = FromRight(280, 44, 62, 28),
                Align = TextAlign.Left,
                Wrap = false,
            },
            rewardAmount = new Amount("gem", "") { Place = RightMiddle(166, 110, 44), Align = TextAlign.Right },
            inviteButton = new ZButton(Kit.Answer, TranslationStore.GetTranslation("invite_friends.invite"))
            {
                Place = RightMiddle(14, 138, 56),
            },
        ];
    }

    /// <summary>
    /// Wires the button before looking at the rewards, so inviting still works when there is no
    /// further reward to show.
    /// </summary>
    public void Initialize(
        int currentFriendCount,
        string inviteButtonUiEventName,
        FacebookHelper.InviteLocation location
    )
    {
        inviteButton.UIEventName = inviteButtonUiEventName;
        FacebookHelper.SetUpInviteFriendsButton(inviteButton, location, Vesker.User.Name);

        var next = InviteRewardStore.GetNext(currentFriendCount);
        // Progress is measured from the reward already reached, or from 0 when there is none yet.
        var previousCount = InviteRewardStore.GetPrevious(currentFriendCount)?.Friends ?? 0;
        allRewardsGrantedLabel.Active = next == null;
        // The label and the bar overlap, so exactly one of the two groups may be active.
        friendCountSlider.Active = friendCountProgress.Active = rewardAmount.Active = next != null;
        // The lines below read next, which is null once GetNext finds no further reward.
        if (next == null)
            return;

        // The count falls when a person leaves the network.
        var joinedSince = Math.Max(0, currentFriendCount - previousCount);
        friendCountProgress.Text = TextFormatter.Fraction(joinedSince, next.Friends);
        // The bar covers the stretch between two rewards. With rewards at 5 and 10 friends and a
        // count of 7, joinedSince is 2 and the bar stands at 2 / 5 = .4. The cast keeps this from
        // being an integer division, which would give 0.
        friendCountSlider.Value = joinedSince / (float)(next.Friends - previousCount);
        // A reward without a Reward entry is shown as an amount of 0.
        rewardAmount.Text = TextFormatter.Cash(next.Reward?.Quantity ?? 0);
    }

    public void SetFontColor(Color color) => rewardAmount.Color = color;
}
