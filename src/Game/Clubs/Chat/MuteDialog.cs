/*
 * Offers muting, unmuting and the profile of a message's author. Initialize wires the buttons
 * once, and DisplayDialog then sets the author for each opening; the buttons read the user id when
 * pressed, so they act on the author shown last. The block list comes separately through
 * UpdateBlockList and decides between the mute and unmute buttons.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>Opens over a chat line: its author, whom the player may mute or look up.</summary>
public sealed class MuteDialog : SpeechBubble
{
    /// <summary>
    /// ChatView uses this size to place the dialog above a line.
    /// </summary>
    public static readonly Vec2 Extent = (460, 208);

    readonly Portrait avatar;
    readonly ZText playerName;
    readonly ZButton muteButton,
        unmuteButton,
        profileButton;
    List<string>? ignoredUserIds;
    /// <summary>
    /// The author shown, or 0 if the message's id is not a number.
    /// </summary>
    int userId;

    public MuteDialog()
        : base(side: BubbleTail.Down, at: .3f)
    {
        Touchable = true;
        Children =
        [
            avatar = new Portrait { Place = At(28, 22, 84, 84) },
            playerName = ClubLook.ClubName(40, At(130, 22, 300, 84), Kit.Ink, TextAlign.Left),
            muteButton = new ZButton(Kit.Secondary, GetTranslation("clubs.chat.mute"), "muted")
            {
                Place = At(28, 122, 194, 64),
            },
            unmuteButton = new ZButton(Kit.Secondary, GetTranslation("clubs.chat.unmute"))
            {
                Place = At(28, 122, 194, 64),
            },
            profileButton = new ZButton(Kit.Primary, GetTranslation("clubs.chat.profile"))
            {
                Place = At(238, 122, 194, 64),
                ButtonSound = "buttonClick",
                Components = [new Shortcut(Key.Enter)],
            },
        ];
    }

    public void Initialize(
        Action<int> blockUser,
        Action<int> unblockUser,
        Action closeDialog,
        Action<PlayerIdentifier> showProfileModal
    )
    {
        // The two actions are joined into one and run in order: first the block, then the closing.
        muteButton.SetAction((() => blockUser(userId)) + closeDialog);
        unmuteButton.SetAction((() => unblockUser(userId)) + closeDialog);
        profileButton.SetAction((() => showProfileModal(new(userId, null))) + closeDialog);
    }

    public void DisplayDialog(ChatMsg chatMsg)
    {
        // This has to come first, since IsInBlockList reads the id it writes.
        var isKnown = int.TryParse(chatMsg.UserId, out userId);
        playerName.Text = chatMsg.UserName;
        // Both buttons have the same place, so exactly one of them is active.
        muteButton.Active = !IsInBlockList();
        unmuteButton.Active = IsInBlockList();
        // Players cannot mute themselves, nor an author whose id could not be read. The profile
        // asks just for a readable id, so one's own can be opened.
        muteButton.Usable = isKnown && !chatMsg.FromLocalPlayer;
        profileButton.Usable = isKnown;
        avatar.SetPicture(chatMsg.FromLocalPlayer ? Vesker.User.Avatar : null);
        if (chatMsg.FacebookId != null)
            avatar.Show(chatMsg.FacebookId);
    }

    /// <summary>Keeps the list itself, so that it follows later changes.</summary>
    public void UpdateBlockList(List<string> ignoreUserIds) => ignoredUserIds = ignoreUserIds;

    /// <summary>
    /// The list holds ids as text, so the number is written out for the comparison. Before any list
    /// has arrived, nobody counts as blocked.
    /// </summary>
    bool IsInBlockList() => ignoredUserIds?.Contains($"{userId}") == true;
}
