/*
 * Shows the messages it is given, hands typed ones to a callback and opens the mute dialog over a
 * pressed line. Initialize wires the fixed controls, and InitializeChat supplies the callbacks.
 * LoadChatLog and AddNewMessage both go through AddChatCell, which drops repeats, remembers the
 * message and fills a cell. The remembered messages outnumber the cells, so a line no longer shown
 * is still recognised.
 */
namespace Brindlex.Clubs;

/// <summary>The club's chat room. It sends and receives nothing itself: the clubs panel connects it.</summary>
public sealed partial class ChatView : ClubHomeSubView
{
    const int MAX_CELL_POOL_SIZE = 25;

    /// <summary>Enough to recognise every message of a history that is delivered again.</summary>
    const int MostMessagesRemembered = 4 * ChatManager.MAX_MESSAGES;

    readonly ZText bannerHeader;
    readonly ClubBadge clubIcon;
    readonly TextField inputField;
    readonly ZButton submitButton,
        topArrow,
        bottomArrow;
    readonly Node lockedInputField,
        quiet;
    readonly ScrollArea scrollRect;
    readonly Column cells;
    readonly Pressable muteOverlay;
    readonly MuteDialog muteDialogue;
    readonly List<ChatMsg> chatMessages = [];
    Action<ChatMsg>? sendChatMessage;

    public override void Initialize(ClubModals modals, Action onClose)
    {
        base.Initialize(modals, onClose);
        muteOverlay.SetAction(CloseMuteDialog);
        inputField.Limit = SettingStore.GetInt("chat.max_character_limit");
        // Submitting the field clicks the button, so both ways of sending share one action and
        // AllowChat can switch them off together.
        inputField.Submitted += _ => submitButton.Click();
        topArrow.SetAction(() => scrollRect.ScrollTo(0, .3f));
        bottomArrow.SetAction(() => scrollRect.ScrollTo(scrollRect.Range, .3f));
    }

    /// <summary>
    /// Scroll changes are subscribed to here, so each further call would add the handler once more.
    /// </summary>
    public void InitializeChat(
        Action<ChatMsg> sendMessage,
        Action<int> blockUser,
        Action<int> unblockUser,
        Action<PlayerIdentifier> showProfileModal
    )
    {
        AllowChat(true);
        sendChatMessage = sendMessage;
        muteDialogue.Initialize(blockUser, unblockUser, CloseMuteDialog, showProfileModal);
        scrollRect.Changed += OnScrollValueChanged;
    }

    public void InitClubInfo(ClubDetails club)
    {
        bannerHeader.Text = club.Name ?? "";
        clubIcon.Show(club.Icon);
    }

    public void AllowChat(bool enable)
    {
        lockedInputField.Active = !enable;
        inputField.Usable = enable;
        submitButton.Usable = enable;
        submitButton.SetAction(enable ? SubmitChatCell : null);
    }

    /// <summary>
    /// Remembered messages are cleared along with the cells; otherwise the reloaded ones would be
    /// taken for duplicates and not shown.
    /// </summary>
    public void LoadChatLog(List<ChatMsg> messages)
    {
        cells.DestroyChildren();
        chatMessages.Clear();
        quiet.Active = true;
        foreach (var message in messages)
            AddChatCell(message);
    }

    /// <summary>
    /// Scrolling waits for the end of the frame, so several messages arriving together are in place
    /// by then. A repeat does not move the list.
    /// </summary>
    public void AddNewMessage(ChatMsg message)
    {
        if (AddChatCell(message) && ActiveInScene)
            this.OnFrameEnd(SnapToBottom);
    }

    /// <summary>What could not be sent stands in the field again, unless the player has gone on writing.</summary>
    public void GiveBack(ChatMsg message)
    {
        if (inputField.Text == "")
            inputField.Text = message.Message;
    }

    public void SnapToBottom()
    {
        // Even a few messages stand at the bottom of the list.
        cells.LayOutNow();
        // The top padding is taken off, so that padding set by an earlier call does not add up
        // with the new one.
        var linesHeight = cells.Height - cells.Padding.Top;
        // Fills the space above a short list: in an area 600 high, lines of 150 get a padding of
        // 450. Lines that overflow the area get the plain spacing.
        cells.Padding = cells.Padding with { Top = Math.Max(cells.Spacing, scrollRect.Height - linesHeight) };
        // The second layout takes in the new padding before Range is read.
        cells.LayOutNow();
        scrollRect.Scrolled = scrollRect.Range;
        OnScrollValueChanged();
    }

    public void UpdateMuteDialogBlockList(List<string> blockedUserIds) => muteDialogue.UpdateBlockList(blockedUserIds);

    /// <summary>
    /// Going back closes an open dialog first and leaves the view on the next press.
    /// </summary>
    public override void GoBack()
    {
        if (muteOverlay.Active)
            CloseMuteDialog();
        else
            base.GoBack();
    }

    protected override void Activated()
    {
        BrindlexLogger.ChatEnter();
        CloseMuteDialog();
        inputField.Focused = true;
    }

    protected override void Resized()
    {
        if (ActiveInScene)
            SnapToBottom();
    }

    /// <summary>
    /// Returns false for a repeat, which changes nothing.
    /// </summary>
    bool AddChatCell(ChatMsg message)
    {
        if (chatMessages.Exists(message.IsDuplicateOf))
            return false;
        chatMessages.Add(message);
        if (chatMessages.Count > MostMessagesRemembered)
            chatMessages.RemoveAt(0);
        quiet.Active = false;

        // Up to 25 cells are created; from then on the first child, which holds the oldest line,
        // is refilled. ToFront moves it to the end of the children, which keeps them in order of
        // arrival.
        var cell =
            cells.Children.Count < MAX_CELL_POOL_SIZE
                ? cells.Add(new ChatScrollCellView())
                : (ChatScrollCellView)cells.Children[0];
        cell.ToFront();
        cell.Initialize(message, OpenMuteDialog);
        return true;
    }

    /// <summary>
    /// The field is emptied as soon as the message is handed over; GiveBack can restore the text if
    /// sending fails.
    /// </summary>
    void SubmitChatCell()
    {
        inputField.Focused = true;
        if (inputField.Text == "")
            return;
        sendChatMessage?.Invoke(new ChatMsg(Vesker.User, ChatMessageType.User, inputField.Text));
        inputField.Text = "";
        BrindlexLogger.ChatSendMessage();
    }

    void OpenMuteDialog(ChatScrollCellView cell)
    {
        muteOverlay.Active = true;
        // Turns the cell's centre, measured upwards from the middle of the view, into the distance
        // of its top edge from the view's top. In a view 900 high, a centre at 100 and a cell
        // height of 80 give 450 - 100 - 40 = 310. The dialog then stands at 310 - 208 - 30 = 72,
        // and never above 20.
        var cellTop = Height / 2 - FromCanvas(cell.CanvasCentre).Y - cell.Height / 2;
        muteDialogue.Place = At(
            70,
            Math.Max(20, cellTop - MuteDialog.Extent.Y - 30),
            MuteDialog.Extent.X,
            MuteDialog.Extent.Y
        );
        muteDialogue.DisplayDialog(cell.ChatMessage!);
        muteDialogue.Open();
    }

    void CloseMuteDialog() => muteOverlay.Active = false;

    /// <summary>
    /// An arrow shows once the list is more than one spacing away from that end, so tiny offsets do
    /// not bring it up.
    /// </summary>
    void OnScrollValueChanged()
    {
        topArrow.Active = scrollRect.Scrolled > cells.Spacing;
        bottomArrow.Active = scrollRect.Scrolled < scrollRect.Range - cells.Spacing;
    }
}
