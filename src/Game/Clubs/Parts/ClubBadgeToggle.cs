/*
 * A toggle showing a club badge, with a lit slot and a mark while it is selected. Initialize
 * supplies the badge, the group and the callback, and ApplyLook derives the look from IsToggled.
 */
namespace Brindlex.Clubs;

/// <summary>One badge to choose from.</summary>
public sealed class ClubBadgeToggle : ZToggle
{
    readonly ClubBadge badgeImage;
    readonly Mark selectedDecorator;

    public ClubBadgeToggle(float width, float height)
    {
        Place = Centre(width, height);
        Children =
        [
            badgeImage = new ClubBadge { Place = Centre(width * .76f, width * .836f) },
            selectedDecorator = new Mark { Place = FromRight(-10, -12, 36, 36) },
        ];
        // Has to follow Children, since ApplyLook writes to selectedDecorator.
        ApplyLook();
    }

    public void Initialize(Action selectAction, string badgeReference, ToggleGroup toggleGroup)
    {
        Name = badgeReference;
        Group = toggleGroup;
        badgeImage.Show(badgeReference);
        // Adds a handler at each call, so Initialize is meant to run once per toggle.
        Clicked += () => Audio.Play("toggle");
        SetAction(isSelected =>
        {
            // Being switched off also arrives here, and must not count as a choice.
            if (isSelected)
                selectAction();
        });
    }

    protected override void ApplyLook()
    {
        Skin = IsToggled ? Kit.LitSlot : Kit.Well;
        selectedDecorator.Active = IsToggled;
    }
}
