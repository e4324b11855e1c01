/*
 * Connects the decoration panels with the preview in the mirror. Initialize creates the panels,
 * fills them and notes what is worn, and OnOpen then draws the preview and selects the first tab.
 * When an item changes, its panel calls UpdateDecorations and PopPreview.
 */
namespace Brindlex.Social;

/// <summary>The dressing room: a tab for each type of decoration, and the player in the mirror.</summary>
public sealed partial class PlayerDecorationModal : Modal
{
    readonly ZButton closeButton;
    readonly ZText panelInfoText;
    readonly AvatarWithBoardAndStamp avatarWithBoardAndStamp;
    readonly NavigationPanelController<PlayerDecorationPanel> navigation;
    IModalCloseAction closeAction = null!;
    List<string> originalDecorations = [];

    public void Initialize(IModalCloseAction closeAction)
    {
        this.closeAction = closeAction;
        // The panels must exist before the loop can fill their rows.
        navigation.CreatePanels();
        foreach (var panel in navigation.Panels)
            panel.InstantiateRows();
        originalDecorations = GetEquippedDecorations();
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        UpdateDecorations();
        navigation.SelectPanel(navigation.InitialPanelIndex);
        BrindlexLogger.CustomizeMenuAppear();
    }

    public override void OnClose()
    {
        foreach (var panel in navigation.Panels)
            panel.DestroyObjects();
        // Counts what is worn now but was not at the start. Going from A, B, C, D to A, X, C, D
        // gives 1, and a change that was undone gives 0.
        BrindlexLogger.CustomizeMenuDismiss(
            GetEquippedDecorations().Count(worn => !originalDecorations.Contains(worn))
        );
        PlayerDecorationHelper.MarkAllDecorationsAsSeen();
    }

    public void UpdateDecorations()
    {
        avatarWithBoardAndStamp.Initialize(AvatarWithBoardAndStampData.GetForLocalUser(Vesker.User));
        navigation.UpdateNotifications();
    }

    public void PopPreview() => avatarWithBoardAndStamp.Avatar.Pulse(1.08f, .25f);

    public void UpdatePanelInfoText(string typeName) =>
        panelInfoText.Text = TranslationStore.GetTranslation("aesthetic_rewards.modal.info", typeName);

    static List<string> GetEquippedDecorations() =>
        [.. ItemType.AllDecorations().Select(PlayerDecorationHelper.GetActiveDecoration)];
}
