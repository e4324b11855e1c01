/*
 * Lists titles as buttons below the player's avatar card. A dictionary keeps one button per title
 * reference between visits. PreFocusIn brings it up to date through InstantiateAllTitlesAndRows,
 * and Show then picks the visible buttons and their order; changing the filter only repeats that
 * last step. Initialize has to run before the first visit, since new buttons take over its
 * callback. Events subscribed in Created keep the card and the marks current until Destroyed.
 */
using static Brindlex.Data.TitleHelper;

namespace Brindlex.Social;

/// <summary>The lobby's tab of titles: those that are owned, and those that can still be earned.</summary>
public sealed partial class RewardsPanel : Panel
{
    const int ACHIEVEMENTS_PER_ROW = 2;

    readonly AvatarWithScoreboard avatarWithScoreboard;
    readonly ZButton filterButton;
    readonly ScrollArea titlesArea;
    readonly Node titleContainer;
    readonly Dictionary<string, AchievementTitleButton> instantiatedTitlesDictionary = [];
    Action<RewardInfoModalData> showRewardInfoModal = null!;
    Action<string> showDecorationReceivedModal = null!;
    TitleFilterMode titleFilterMode;
    /// <summary>
    /// The cheat lists all titles and bypasses the filter. The second flag holds what Update last
    /// drew on the navigation cell, so that it acts on changes only.
    /// </summary>
    bool showAllTitlesCheatActive,
        showsUnseenMark;

    // The grid waits for the first visit, so that it costs the lobby's start nothing.
    public void Initialize(Action<RewardInfoModalData> showRewardInfoModal, Action<string> showDecorationReceivedModal)
    {
        this.showRewardInfoModal = showRewardInfoModal;
        this.showDecorationReceivedModal = showDecorationReceivedModal;
        filterButton.SetAction(CycleToNextTitleFilterMode);
        UpdateFilterButtonText();
    }

    /// <summary>
    /// The argument is not read. It lets the method serve as a handler for events that pass a
    /// string, and its default allows direct calls.
    /// </summary>
    public void UpdateDecorations(string reference = "") =>
        avatarWithScoreboard.Initialize(AvatarWithScoreboardData.GetForLocalUser(Vesker.User));

    public void InstantiateAllTitlesAndRows()
    {
        // Fetched without the filter, so that hidden titles get buttons too and a later change of
        // filter has nothing to build.
        var titles = Titles(TitleFilterMode.ShowAll);
        // ToList completes the comparison before the loop removes entries from the dictionary that
        // it reads.
        foreach (
            var expired in instantiatedTitlesDictionary
                .Keys.Except(titles.Select(title => title.TitleReference))
                .ToList()
        )
        {
            instantiatedTitlesDictionary[expired].Destroy();
            instantiatedTitlesDictionary.Remove(expired);
        }
        foreach (var title in titles)
        {
            if (!instantiatedTitlesDictionary.TryGetValue(title.TitleReference, out var button))
            {
                button = instantiatedTitlesDictionary[title.TitleReference] = titleContainer.Add(
                    new AchievementTitleButton()
                );
                button.Initialize(RefreshAll, showRewardInfoModal);
            }
            // Kept buttons are filled again as well, because ownership may have changed since the
            // last visit.
            button.PopulateContent(title, GetOwnedStatusOfTitle(title.TitleReference));
        }
        Show(showAllTitlesCheatActive ? titles : FilterTitles(titles, titleFilterMode));
    }

    public void ShowOnlyRelevantTitles() => Show(Titles(titleFilterMode));

    public void CycleToNextTitleFilterMode()
    {
        var visible = GetVisibleTitles(TitleFilterMode.ShowAll);
        // With no titles, every mode's result would be empty and the loop below would not end.
        if (visible.Count == 0)
            return;
        // Moves on at least once, then skips modes that would show an empty grid.
        do titleFilterMode = Tollver.NextElementInEnum(titleFilterMode);
        while (FilterTitles(visible, titleFilterMode).Count == 0);
        UpdateFilterButtonText();
        ShowOnlyRelevantTitles();
        // Back to the top, as the new list may be shorter than the old scroll position.
        titlesArea.Scrolled = 0;
    }

    /// <summary>
    /// Covers hidden buttons too, so that the title just taken off loses its mark even if the
    /// filter hides it.
    /// </summary>
    public void RefreshAll()
    {
        foreach (var button in instantiatedTitlesDictionary.Values)
            button.Refresh();
        avatarWithScoreboard.Find<TitleHolder>()!.Pulse();
    }

    public void ToggleShowAllTitlesCheat()
    {
        showAllTitlesCheatActive = !showAllTitlesCheatActive;
        InstantiateAllTitlesAndRows();
    }

    public override void PreFocusIn()
    {
        UnseenTitles = false;
        UpdateDecorations();
        InstantiateAllTitlesAndRows();
    }

    public override void FocusIn()
    {
        NavigationBarAnimator?.SlideUp();
        if (PlayerItemStore.LastGrantedDecoration is { Length: > 0 } decoration)
            showDecorationReceivedModal(decoration);
    }

    protected override void Created()
    {
        AuthenticationStore.OnUserNameUpdate += UpdateDecorations;
        PlayerDecorationHelper.OnBoardChange += UpdateDecorations;
        PlayerDecorationHelper.OnFrameChange += UpdateDecorations;
        OnChange += OnTitleChange;
    }

    protected override void Update()
    {
        // Without a navigation cell the flag stays as it is, so the mark is still drawn once a
        // cell exists.
        if (NavCell == null || UnseenTitles == showsUnseenMark)
            return;
        showsUnseenMark = UnseenTitles;
        if (showsUnseenMark)
            SetNotificationPrompt();
        else
            NavCell.HideNotificationBubble();
    }

    /// <summary>
    /// Mirrors Created. A handler left behind would keep the destroyed panel reachable and still be
    /// called.
    /// </summary>
    protected override void Destroyed()
    {
        AuthenticationStore.OnUserNameUpdate -= UpdateDecorations;
        PlayerDecorationHelper.OnBoardChange -= UpdateDecorations;
        PlayerDecorationHelper.OnFrameChange -= UpdateDecorations;
        OnChange -= OnTitleChange;
    }

    // A title is also put on from the box that announces it, which may lie over this panel.
    void OnTitleChange(string reference)
    {
        UpdateDecorations();
        // A panel out of focus can skip this, since PreFocusIn refills its buttons.
        if (IsFocused)
            RefreshAll();
    }

    List<TitleData> Titles(TitleFilterMode mode) =>
        showAllTitlesCheatActive ? GetAllTitlesViewData() : GetVisibleTitles(mode);

    /// <summary>A title that has come into reach since the grid was built is left for the next visit.</summary>
    void Show(List<TitleData> titles)
    {
        // Titles without a button yield null here, and OfType drops them.
        var shown = titles
            .Select(title => instantiatedTitlesDictionary.GetValueOrDefault(title.TitleReference))
            .OfType<AchievementTitleButton>()
            .Distinct()
            .ToList();
        foreach (var button in instantiatedTitlesDictionary.Values)
            button.Active = shown.Contains(button);
        // Positions count shown buttons only. If a filter leaves B and C of A, B and C, then B has
        // index 0 and stands left, and C has index 1 and stands right.
        foreach (var (index, button) in shown.Index())
        {
            button.SetTitlePosition(
                index % ACHIEVEMENTS_PER_ROW == 0 ? TitlePosition.LeftHandSide : TitlePosition.RightHandSide
            );
            button.SiblingIndex = index;
        }
    }

    /// <summary>
    /// The translation key ends in the mode's underscored name, so a new or renamed mode needs a
    /// matching text.
    /// </summary>
    void UpdateFilterButtonText() =>
        filterButton.Text = TranslationStore.GetTranslation(
            "rewards_panel.filter_button." + titleFilterMode.ToString().Underscore()
        );
}
