/*
 * Draws the lobby's entry to the theatre in one of two states, locked or open. The constructor
 * builds both icons and the caption, and Initialize picks between them from the user's level at
 * that moment, so it has to run again once the level or the requirement changes.
 */
namespace Brindlex.Progression;

/// <summary>The way into the theatre, beside the money pot. While it is locked it names the level.</summary>
public sealed class AdTheatreButton : ZButton
{
    readonly Picture regularIcon;
    readonly Glyph lockOverlay;
    readonly ZText caption;

    public AdTheatreButton()
        : base(Kit.Secondary) =>
        Content = [
            regularIcon = new Picture("popcorn") { Place = TopCentre(4, 64, 64) },
            lockOverlay = new Glyph(Glyph.Lock) { Place = TopCentre(20, 36, 36) },
            caption = new ZText("", 18) { Place = Across(68, 26, 6), Wrap = false },
        ];

    public void Initialize(Action onClick, Action<int> showLockedFeatureModal)
    {
        // The requirement itself is enough: with a requirement of 5, level 4 is locked and level 5
        // is open.
        var locked = !AdTheatreHelper.IsAdTheatreUnlocked(Vesker.User.Level);
        var level = AdTheatreHelper.LevelRequirement;
        Style = locked ? Kit.Disabled : Kit.Secondary;
        ButtonSound = locked ? "buttonDisabled" : "buttonClick";
        lockOverlay.Active = locked;
        regularIcon.Active = !locked;
        caption.Color = Style.Text;
        caption.Text = locked
            ? TranslationStore.GetTranslation("level_interpolate", level)
            : TranslationStore.GetTranslation("ads_theatre.title");
        // A locked button still answers a click: it passes the required level to the
        // locked-feature modal instead of opening the theatre.
        SetAction(locked ? () => showLockedFeatureModal(level) : onClick);
    }
}
