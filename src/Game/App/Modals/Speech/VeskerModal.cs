/*
 * Shows one hint and decides what closes it: a tap anywhere, or else certain buttons of the screen
 * behind it. Initialize stores the hint and the close action, and OnOpen applies them: texts
 * first, then the layout that measures them, then the buttons, then the entrance. While the hint
 * is open it borrows the close buttons by setting their Interceptor and adding an Enter shortcut;
 * RemoveCloseActions undoes both, and runs at closing as well as before the next opening.
 */
namespace Brindlex.App;

/// <summary>The host's speech bubble over a dimmed screen: tutorials and hints.</summary>
public sealed partial class VeskerModal : Node, IModal
{
    public const string PositionDefault = "Default";
    public const string PositionFTUEFirstClueChosen = "FTUEFirstClueChosen";
    public const string PositionFTUEFirstPowerUp = "FTUEFirstPowerUp";
    public const string PositionFTUEFirstTutorialCompleted = "FTUEFirstTutorialCompleted";
    public const string PositionFTUEFirstTutorialCompletedNewLobby = "FTUEFirstTutorialCompletedNewLobby";
    public const string PositionFTUEHelpPlayerWinFirstGame = "FTUEHelpPlayerWinFirstGame";
    public const string PositionFTUEMiniChallengeClueboard = "FTUEMiniChallengeClueboard";
    public const string PositionFTUEMiniChallengeMatchmaking = "FTUEMiniChallengeMatchmaking";
    public const string PositionFTUEMoneyPot = "FTUEMoneyPot";
    public const string PositionFTUEPreGamePowerUpsBottom = "FTUEPreGamePowerUpsBottom";
    public const string PositionFTUEPreGamePowerUpsTop = "FTUEPreGamePowerUpsTop";

    readonly ZButton mainButton;
    readonly ZText messageText,
        tapAnywhereText,
        tapAnIconTextLeft,
        tapAnIconTextRight;
    readonly Picture tapAnIconImage;
    readonly Node tapAnIconTextContainer;
    readonly FTUEArrow arrow;
    /// <summary>
    /// A copy of the buttons taken at opening. Initialize may replace the data before they are
    /// given back, and release must reach the ones that were taken.
    /// </summary>
    readonly List<ZButton> closeButtons = [];
    readonly List<Shortcut> closeKeys = [];
    VeskerModalData data = new();
    IModalCloseAction action = null!;

    public ModalDismissability Dismissability { get; private set; }
    public bool HideWhenOtherModalShowsOnTop => false;

    /// <summary>
    /// Must run before OnOpen: the action has no value until then, and nothing changes on screen
    /// until OnOpen reads the data.
    /// </summary>
    public void Initialize(VeskerModalData data, IModalCloseAction action)
    {
        this.data = data;
        this.action = action;
    }

    public void OnOpen()
    {
        RemoveCloseActions();
        closeButtons.AddRange(data.CloseButtons ?? []);
        // Close buttons outweigh IsDismissible: with one button in the list, the hint is not
        // dismissable even if the flag is true.
        Dismissability =
            closeButtons.Count == 0 && data.IsDismissible
                ? ModalDismissability.Dismissable
                : ModalDismissability.NotDismissable;
        // Without a target the arrow stays reset, so it does not keep pointing at what the last
        // hint showed.
        arrow.Reset();
        if (data.ArrowData.ThingToPointAt is { } target)
            arrow.PointAt(target, data.ArrowData.Rotation);
        messageText.Text = data.Message.Translate();
        SetTapMessage(data.TapMessage);
        SetMessagePosition(data.Position);

        foreach (var button in closeButtons)
        {
            button.Interceptor = CloseButtonPressed;
            closeKeys.Add(button.AddComponent(new Shortcut(Key.Enter) { Fallback = true, AfterPause = true }));
        }
        // The full-screen button works only when there are no close buttons; otherwise a tap
        // beside them would close the hint.
        mainButton.Usable = closeButtons.Count == 0;
        mainButton.SetAction(mainButton.Usable ? action.Invoke : null);
        Enter();
    }

    public void OnClose()
    {
        RemoveCloseActions();
        arrow.Reset();
        mainButton.RemoveActions();
    }

    public void OnDismiss() { }

    /// <summary>
    /// Shows either the single text or the row with the picture, and empties whatever is not given,
    /// because SetMessagePosition makes room for any text left over. After a call on an open hint,
    /// the position must be set again for the bubble to fit.
    /// </summary>
    public void SetTapMessage(VeskerModalData.TapMessageData tapMessage)
    {
        tapAnywhereText.Active = tapMessage.TapAnywhereText != null;
        tapAnIconTextContainer.Active = !tapAnywhereText.Active;
        tapAnywhereText.Text = tapMessage.TapAnywhereText?.Translate() ?? "";
        tapAnIconTextLeft.Text = tapMessage.TapAnIconTextLeft?.Translate() ?? "";
        tapAnIconTextRight.Text = tapMessage.TapAnIconTextRight?.Translate() ?? "";
        tapAnIconImage.Path = tapMessage.TapAnIconImage;
        tapAnIconTextLeft.FitWidth();
        tapAnIconTextRight.FitWidth();
    }

    /// <summary>Gives the screen its buttons back, with the actions that they have now.</summary>
    public void RemoveCloseActions()
    {
        foreach (var button in closeButtons)
            button.Interceptor = null;
        closeButtons.Clear();
        closeKeys.ForEach(key => key.Remove());
        closeKeys.Clear();
    }

    /// <summary>
    /// Runs in place of the button's click, which arrives as ownClick. The close action goes first,
    /// so the button's own work starts after it; if that work is not wanted, only the sound of
    /// mainButton is played.
    /// </summary>
    void CloseButtonPressed(Action ownClick)
    {
        // The follow-up may bring the next hint, and with it other data.
        var passesOn = data.CallCloseButtonOriginalActions;
        action.Invoke();
        if (passesOn)
            ownClick();
        else
            Audio.Play(mainButton.ButtonSound);
    }
}
