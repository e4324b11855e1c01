/*
 * Lets the player step through the join types with two arrows. The state is typeIndex, an index
 * into joinOptions; Initialize sets it, the arrows move it, and RefreshView redraws the text and
 * padlock from it. Callers read SelectedJoinType, usually from the callback.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>Open or invite-only, between two arrows.</summary>
public sealed class ClubJoinTypeControls : Node
{
    const string JOIN_TYPE_TRANSLATION_KEY = "clubs.join_type.";

    static readonly ClubJoinType[] joinOptions = Enum.GetValues<ClubJoinType>();

    readonly Chip joinTypeText;
    readonly ZButton leftArrow,
        rightArrow;
    Action? onSelect;
    int typeIndex;

    public ClubJoinTypeControls()
    {
        Children =
        [
            new Box
            {
                Skin = Kit.Well,
                Place = Fill(left: 76, right: 76),
                Children = [joinTypeText = new Chip(ClubLook.Note with { Text = .62f }, 42, "")],
            },
            leftArrow = new IconButton(Glyph.Back)
            {
                Name = "previous join type",
                LeadsOut = false,
                Place = LeftMiddle(0, 64, 64),
                ButtonSound = "toggle",
            },
            rightArrow = new IconButton(Glyph.Next)
            {
                Name = "next join type",
                Place = RightMiddle(0, 64, 64),
                ButtonSound = "toggle",
            },
        ];
        leftArrow.SetAction(() => ChangeJoinOption(-1));
        rightArrow.SetAction(() => ChangeJoinOption(1));
    }

    public ClubJoinType SelectedJoinType => joinOptions[typeIndex];

    /// <summary>
    /// The translation key is built from the enum's name, so renaming a join type also changes the
    /// key it needs.
    /// </summary>
    public static string NameOf(ClubJoinType joinType) =>
        GetTranslation(JOIN_TYPE_TRANSLATION_KEY + joinType.ToString().Underscore());

    public void Initialize(Action? onSelect, ClubJoinType joinType)
    {
        this.onSelect = onSelect;
        // The cast works as an index because the enum's values run from 0 without gaps. Setting
        // the start value does not invoke the callback.
        typeIndex = (int)joinType;
        RefreshView();
    }

    void ChangeJoinOption(int direction)
    {
        // With two options both arrows wrap: left from 0 gives |-1| % 2 = 1, and right from 1
        // gives 2 % 2 = 0.
        typeIndex = Math.Abs(typeIndex + direction) % joinOptions.Length;
        RefreshView();
        // Comes after the index has moved, so the callback reads the new choice.
        onSelect?.Invoke();
    }

    void RefreshView()
    {
        joinTypeText.Text = NameOf(SelectedJoinType);
        joinTypeText.Icon = SelectedJoinType == ClubJoinType.Open ? "padlock-open" : "padlock";
    }
}
