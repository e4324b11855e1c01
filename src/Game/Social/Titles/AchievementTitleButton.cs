/*
 * Shows one title as a button whose look follows ownership and the active title. Initialize sets
 * the callbacks and the press handler, PopulateContent supplies the data and can be repeated, and
 * Refresh redraws the marks from TitleHelper. A press on an owned title toggles it, then tells the
 * owner so that other buttons can follow. A press on any other opens the info modal.
 */
namespace Brindlex.Social;

/// <summary>A title in the rewards panel, 288 x 92. One that is owned is put on and taken off; any other tells how it is earned.</summary>
public sealed class AchievementTitleButton : ZButton
{
    readonly Box slot;
    readonly TitleHolder plaque;
    readonly SimpleClock clock;
    readonly Node selectedCheckMark,
        padlock;
    Action onAchievementSelect = null!;
    Action<RewardInfoModalData> showRewardInfoModal = null!;
    TitleData? titleData;
    TitlePosition positionInRow;
    /// <summary>
    /// The state at the last Refresh. Press reads it to choose between putting on and taking off,
    /// and Refresh compares it with the new state.
    /// </summary>
    bool isSelected;

    public AchievementTitleButton() =>
        Children = [
            slot = new Box(),
            plaque = new TitleHolder(),
            clock = new SimpleClock { Place = BottomCentre(-6, 120, 30), Active = false },
            selectedCheckMark = new Mark { Place = FromRight(-10, -12, 44, 44) },
            padlock = new Box
            {
                Skin = Kit.LockDisc,
                Place = FromRight(-4, -8, 36, 36),
                Children = [new Glyph(Glyph.Lock) { Place = Centre(22, 22) }],
            },
        ];

    public bool IsSelectable { get; private set; }

    public void Initialize(Action onAchievementSelect, Action<RewardInfoModalData> showRewardInfoModal)
    {
        this.onAchievementSelect = onAchievementSelect;
        this.showRewardInfoModal = showRewardInfoModal;
        SetAction(Press);
    }

    public void PopulateContent(TitleData data, bool selectable)
    {
        titleData = data;
        IsSelectable = selectable;
        Name = data.TitleReference;
        clock.Active = data.Source == TitleData.TitleSource.LimitedTime;
        plaque.Place = TopCentre(clock.Active ? 6 : 12, 264, 64);
        plaque.Initialize(data, disabled: !selectable);
        if (clock.Active)
        {
            // Passed as functions, so that the time left is worked out at each call. At the exact
            // moment of expiry it is zero and the second function already returns true.
            clock.Initialize(
                () => data.ExpiryTimeToDisplay - SystemTime.Now,
                () => data.ExpiryTimeToDisplay <= SystemTime.Now
            );
            clock.StartTicking();
        }
        // Has to follow the assignments above, since it reads titleData and IsSelectable.
        Refresh();
    }

    public void Refresh()
    {
        if (titleData == null)
            return;
        var wasSelected = isSelected;
        isSelected = titleData.TitleReference == TitleHelper.GetActive();
        // Logged here and not in Press, so that a title displaced by another is recorded too. If B
        // is pressed while A is on, A's own Refresh sees true turn to false and logs it once.
        if (wasSelected && !isSelected)
            BrindlexLogger.RewardUnequip(titleData.TitleReference);
        selectedCheckMark.Active = IsSelectable && isSelected;
        padlock.Active = !IsSelectable;
        slot.Skin =
            !IsSelectable ? Kit.EmptySlot
            : isSelected ? Kit.ChosenSlot
            : Kit.Slot;
    }

    public void SetTitlePosition(TitlePosition position) => positionInRow = position;

    public void ShowRewardInfoModal()
    {
        if (titleData == null)
            return;
        // The plaque is shown undimmed while the modal highlights it, and Dim reverses this on
        // closing. The button may have been destroyed by then, hence the check in Dim.
        plaque.SetDisabled(false);
        showRewardInfoModal(
            new(titleData, plaque, clock.Active ? [plaque, clock] : [plaque], positionInRow, OnClose: Dim)
        );

        void Dim()
        {
            if (this.Exists())
                plaque.SetDisabled(true);
        }
    }

    /// <summary>
    /// Needs Initialize and PopulateContent to have run, because it uses the title and the
    /// callbacks without a null check.
    /// </summary>
    void Press()
    {
        var reference = titleData!.TitleReference;
        if (!IsSelectable)
        {
            BrindlexLogger.UnreceivedRewardClick(reference);
            ShowRewardInfoModal();
            return;
        }
        if (isSelected)
        {
            TitleHelper.ClearActiveTitle();
        }
        else
        {
            BrindlexLogger.RewardEquip(reference);
            TitleHelper.SetActive(reference);
        }
        Refresh();
        onAchievementSelect();
    }
}
