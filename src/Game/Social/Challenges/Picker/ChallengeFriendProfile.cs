/*
 * Draws a selectable cell of the friend picker, either for a friend with picture and name or for a
 * random opponent with dice. After construction one of the two initializers fills it and installs
 * the click handler. A click flips the selection and then reports the new state to the picker's
 * callback. The state itself lives in the marker's Active flag, which IsSelected reads.
 */
namespace Brindlex.Social;

/// <summary>One cell of the friend picker: a friend, or anybody at all.</summary>
public sealed class ChallengeFriendProfile : ZButton
{
    const float GreyOutAlpha = .4f;

    readonly Box background;
    readonly Portrait picture;
    readonly ZText nameLabel;
    readonly Node dice,
        crown,
        selectedMarker;

    public ChallengeFriendProfile(float pictureSize)
    {
        // Picture and dice share this place, so the stranger's initializer has to hide one and
        // show the other.
        var place = TopCentre(10, pictureSize, pictureSize);
        Children =
        [
            background = new Box { Skin = Kit.Slot },
            picture = new Portrait { Place = place },
            dice = new Token("dice") { Place = place, Active = false },
            nameLabel = ZText.Typed("", 18, AcrossBottom(6, 28, 4), TextAlign.Centre),
            crown = new Picture("crown")
            {
                Place = TopCentre(-6, 48, 48),
                Offset = (4 - pictureSize / 2, 0),
                Rotation = 24,
                Active = false,
            },
            selectedMarker = new Mark { Place = FromRight(-10, -12, 44, 44), Active = false },
        ];
    }

    /// <summary>None for the stranger.</summary>
    public string? FacebookID { get; private set; }
    public bool IsSelected => selectedMarker.Active;

    /// <summary>
    /// The name comes through a callback, so the label can stay empty for a while after this
    /// returns.
    /// </summary>
    public void Initialize(string fbId, Action<bool> onSelectCallback, bool selectable, bool rematchable)
    {
        FacebookID = fbId;
        AuthenticatedUserSocialDataManager.FetchFbShortName(this, fbId, name => nameLabel.Text = name);
        picture.Show(fbId);
        crown.Active = rematchable;
        ToggleSelectability(selectable);
        ReportTo(onSelectCallback);
    }

    public void InitializeForStranger(Action<bool> onSelectCallback)
    {
        picture.Active = false;
        dice.Active = true;
        nameLabel.Text = TranslationStore.GetTranslation("friend_picker_modal.random_opponent");
        ReportTo(onSelectCallback);
    }

    /// <summary>
    /// Changes usability and looks but not the marker, so a selected cell still counts as selected
    /// afterwards.
    /// </summary>
    public void ToggleSelectability(bool selectable)
    {
        Usable = selectable;
        background.Skin = selectable ? Kit.Slot : Kit.EmptySlot;
        picture.Alpha = selectable ? 1 : GreyOutAlpha;
        nameLabel.Color = selectable ? Kit.Cream : Kit.Lilac;
    }

    /// <summary>
    /// Sets the selection without calling the callback, so code that changes it from outside has to
    /// keep its own records up to date.
    /// </summary>
    public void ToggleSelection(bool selected)
    {
        // Asking for the present state does nothing, which keeps the sound and the marker's
        // entrance from repeating.
        if (selected == IsSelected)
            return;
        selectedMarker.Active = selected;
        background.Skin = selected ? Kit.ChosenSlot : Kit.Slot;
        if (!selected)
            return;
        selectedMarker.Appear();
        Audio.Play("selectFriend");
    }

    void ReportTo(Action<bool> onSelectCallback) =>
        SetAction(() =>
        {
            // Toggled first, so the callback receives the state after the click: true when the
            // cell has just been chosen.
            ToggleSelection(!IsSelected);
            onSelectCallback(IsSelected);
        });
}
