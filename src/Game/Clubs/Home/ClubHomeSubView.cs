/*
 * Gives the rooms of the clubhouse their shared opening, closing and explanation. Initialize must
 * run before Show, since it supplies the modals that the explanation needs. The room's name in
 * lower case picks both its texts and its achievement.
 */
namespace Brindlex.Clubs;

/// <summary>
/// The names are part of translation keys and achievements, so renaming one changes what is looked
/// up.
/// </summary>
public enum ClubSubPanelName
{
    Shop,
    Goals,
    Games,
    Members,
    Leaderboards,
    Chat,
}

/// <summary>A room of the player's own club. One that has an achievement to record it by explains itself when first entered.</summary>
public abstract class ClubHomeSubView(ClubSubPanelName subPanelName, string infoPanelIcon) : ClubRoom
{
    Action? onClose;

    protected IconButton InfoButton { get; } = IconButton.Info(FromRight(14, 18, 48, 48));
    protected ClubModals Modals { get; private set; } = null!;
    protected ICommonModalOwner ModalOwner => Modals.Owner;

    string PanelName => subPanelName.ToString().ToLowerInvariant();

    /// <summary>
    /// The subject goes into both keys: "goals" gives "club.goals.info.title" and
    /// "club.goals.info.description".
    /// </summary>
    public static void ShowInfo(ICommonModalOwner modals, string? subject, string picture) =>
        modals.ShowInformationModal(
            new ModalData
            {
                Title = new($"club.{subject}.info.title"),
                Description = new($"club.{subject}.info.description"),
                Image = picture,
            }
        );

    public virtual void Initialize(ClubModals modals, Action onClose)
    {
        Modals = modals;
        this.onClose = onClose;
        CloseButton.SetAction(Hide);
        InfoButton.SetAction(ShowInfoPanel);
    }

    public void Show()
    {
        Active = true;
        TriggerFtueIfApplicable();
    }

    public void Hide()
    {
        // The owner's callback runs while the room is still active.
        onClose?.Invoke();
        Active = false;
    }

    void TriggerFtueIfApplicable()
    {
        if (!AchievementHelper.EligibleForClubSubPanelInfoFtue(PanelName))
            return;
        // Progress is added before the panel opens, so it counts however the panel is closed.
        AchievementHelper.AddProgress(AchievementType.ClubSubPanelFtueSeen(PanelName), 1);
        ShowInfoPanel();
    }

    void ShowInfoPanel() => ShowInfo(ModalOwner, PanelName, infoPanelIcon);
}
