/*
 * Shows the club's description and, for those allowed, swaps it for a text field in the same
 * place. ToggleEditComponents is the one switch between the two states, and the overlay's Active
 * flag is the record of which applies. LaunchEditView starts editing, TryUpdateDescription sends
 * the text, and the answer comes back through two ClubManager events. DecorateForView ends editing
 * and reads the description afresh. Initialize must run once before use, as it connects the
 * buttons and the field.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The club's description on the clubhouse, which leaders and co-leaders rewrite in place.</summary>
public sealed class ClubsDescriptionEditView : Node
{
    static readonly Skin plaque = Kit.Well with { Fill = ((Color)0x081A2C).Fade(.62f), Radius = 22 };

    readonly Pressable overlay;
    readonly ZText placeholderText;
    readonly TextField descriptionText;
    readonly ZButton editButton,
        confirmButton;
    readonly Tag charactersRemainingText;
    ICommonModalOwner modalOwner = null!;
    /// <summary>
    /// Kept from the last Refresh, so the edit button can be shown or hidden correctly whenever
    /// editing ends.
    /// </summary>
    bool canEdit;

    public ClubsDescriptionEditView(Place place) =>
        Children = [
            overlay = new Pressable
            {
                Name = "stop editing",
                Skin = Kit.Dim,
                Bleed = true,
                Components = [new Shortcut(Key.Escape)],
            },
            new Box
            {
                Skin = plaque,
                Place = place,
                Children =
                [
                    placeholderText = new ZText("", 20)
                    {
                        Place = Fill(22, 6, 72, 6),
                        Align = TextAlign.Left,
                        Tags = false,
                        Ellipsis = true,
                        LeastSize = 15,
                    },
                    descriptionText = new TextField { Place = Fill(right: 72) },
                    editButton = new IconButton(Glyph.Edit) { Place = RightMiddle(10, 52, 52) },
                    confirmButton = new IconButton(Glyph.Check, Kit.Primary)
                    {
                        Place = RightMiddle(10, 52, 52),
                        ButtonSound = "buttonClick",
                    },
                    charactersRemainingText = new Tag("") { Place = FromRight(0, 86, 38, 38), Align = TextAlign.Right },
                ],
            },
        ];

    /// <summary>Also while the server's answer is awaited, and after a refusal: what was typed stays.</summary>
    public bool CurrentlyEditing => overlay.Active;

    public void Initialize(ICommonModalOwner modalOwner)
    {
        this.modalOwner = modalOwner;
        editButton.SetAction(LaunchEditView);
        confirmButton.SetAction(TryUpdateDescription);
        // Pressing outside the plaque, or Escape, gives up the edit and drops what was typed.
        overlay.SetAction(DecorateForView);
        descriptionText.Limit = SettingStore.GetInt("clubs.description_character_limit");
        descriptionText.Changed += OnDescriptionFieldType;
        descriptionText.Submitted += _ => TryUpdateDescription();
        // Until the first Refresh canEdit is false, so the view starts without an edit button.
        DecorateForView();
    }

    public void Refresh(bool canEdit)
    {
        this.canEdit = canEdit;
        // A refresh may come from a club event in the middle of typing. Redrawing then would empty
        // the field, so only the permission is stored.
        if (!CurrentlyEditing)
            DecorateForView();
    }

    /// <summary>
    /// Leaving the page ends the edit and stops waiting for an answer. The text itself is redrawn
    /// by the next Refresh, which finds editing off.
    /// </summary>
    protected override void Deactivated()
    {
        UnRegisterListeners();
        ToggleEditComponents(false);
    }

    void DecorateForView()
    {
        ToggleEditComponents(false);
        var description = ClubManager.ActiveClubDetails?.Description;
        // A club without a description shows a hint instead, worded differently for those who can
        // write one.
        placeholderText.Text = string.IsNullOrEmpty(description)
            ? GetTranslation(canEdit ? "clubs.description_leaders_default" : "clubs.description_members_default")
            : description;
        // Editing therefore starts from an empty field, not from the present description.
        descriptionText.Text = "";
    }

    void ToggleEditComponents(bool editing)
    {
        foreach (var part in (Node[])[overlay, descriptionText, confirmButton, charactersRemainingText])
            part.Active = editing;
        placeholderText.Active = !editing;
        // The edit and confirm buttons share one spot, so the edit button has to go while editing.
        editButton.Active = !editing && canEdit;
    }

    void LaunchEditView()
    {
        ToggleEditComponents(true);
        descriptionText.Focused = true;
        // Sets the counter by hand, since nothing has been typed yet to raise Changed.
        OnDescriptionFieldType(descriptionText.Text);
    }

    /// <summary>
    /// Despite the key's name, the translation receives the characters used and the limit, not the
    /// difference: 12 typed out of 100 passes 12 and 100.
    /// </summary>
    void OnDescriptionFieldType(string text) =>
        charactersRemainingText.Text = GetTranslation(
            "clubs.description_characters_remaining",
            text.Length,
            descriptionText.Limit
        );

    /// <summary>
    /// Reached from both the confirm button and the field's own submit.
    /// </summary>
    void TryUpdateDescription()
    {
        descriptionText.Focused = false;
        var result = ClubManager.UpdateDescription(descriptionText.Text);
        // A refusal at once is shown without waiting for any event; the handlers are added only
        // for a request that was accepted.
        if (result.Result != ClubDescriptionUpdateResult.NoError)
        {
            ShowErrorModal(result);
            return;
        }
        modalOwner.ShowProcessingModal("clubs.description_update_processing.title");
        ClubManager.ClubDescriptionUpdateFailureEvent += ShowErrorModal;
        ClubManager.ClubDescriptionUpdateSuccessEvent += ShowSuccessModal;
    }

    void ShowErrorModal(ClubDescriptionUpdateResultData result)
    {
        // The message is chosen by the result's enum name, turned from PascalCase to snake_case,
        // so renaming a value changes the text looked up.
        modalOwner.ShowClubFailure(result.Result.ToString().Underscore(), result.Context);
        UnRegisterListeners();
    }

    void ShowSuccessModal()
    {
        modalOwner.ShowClubSuccess("clubs.description_update_success");
        // Only success leaves edit mode; the failure path doesn't call this, so the player can
        // correct the text and send it again.
        DecorateForView();
        UnRegisterListeners();
    }

    /// <summary>
    /// Called after either answer, so a later attempt doesn't add the handlers a second time and
    /// show its result twice.
    /// </summary>
    void UnRegisterListeners()
    {
        ClubManager.ClubDescriptionUpdateFailureEvent -= ShowErrorModal;
        ClubManager.ClubDescriptionUpdateSuccessEvent -= ShowSuccessModal;
    }
}
