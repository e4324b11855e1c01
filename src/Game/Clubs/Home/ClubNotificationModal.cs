/*
 * Shows one announcement over a nearly opaque backdrop: a title, a picture and a box with the text
 * and a single button. The constructor lays out the nodes, Initialize fills them from a
 * ClubNotificationData, and OnOpen binds the button and plays the entrance. Initialize must run
 * before OnOpen, which uses the close action and the state of the rays set there.
 */
namespace Brindlex.Clubs;

/// <summary>A promotion, a removal or the like, under the picture of the role or the club.</summary>
public sealed class ClubNotificationModal : Modal
{
    /// <summary>
    /// Leader, Coleader and Member must be spelled as in ClubMemberRole, because values are
    /// converted between the two enums by name and a name without a match throws.
    /// </summary>
    public enum IconType
    {
        Leader,
        Coleader,
        Member,
        ClubIcon,
    }

    readonly Node rayContainer;
    readonly Picture icon;
    readonly ZText title,
        description;
    readonly HostBox box;
    readonly ZButton button;
    IModalCloseAction closeAction = null!;

    public ClubNotificationModal()
    {
        Overlay.Skin = new() { Fill = ((Color)0x14061F).Fade(.985f) };
        Content.Children =
        [
            rayContainer = new Node { Children = [new Rays { Place = Centre(1280, 1280, y: 238) }, new Confetti()] },
            new Box
            {
                Skin = ClubLook.Spotlight,
                Place = Centre(680, 680, y: 238),
                Alpha = .6f,
            },
            title = ZText.Title("", 76, ClubLook.Centred(54, 600, 90), Kit.Gold),
            icon = new Picture { Place = ClubLook.Centred(160, 340, 340) },
            box = new HostBox(300)
            {
                Place = ClubLook.Centred(746, 560, 300),
                Children =
                [
                    description = new ZText("", 30, Kit.Ink) { Place = At(40, 48, 480, 116), Tags = false },
                    button = NoticeBox.MainButton("ok", At(40, 180, 480, 92)),
                ],
            },
        ];
        // What follows the announcement hangs on its button.
        button.AddComponent(new Shortcut(Key.Escape));
    }

    public void Initialize(ClubNotificationData data, IModalCloseAction closeAction)
    {
        this.closeAction = closeAction;
        rayContainer.Active = data.EnableSpecialEffects;
        // ClubIcon is dealt with first, so only role names reach the parse: IconType.Leader
        // becomes "Leader" and then ClubMemberRole.Leader.
        icon.Path =
            data.Icon == IconType.ClubIcon
                ? ClubBadge.PictureOf(ClubManager.ActiveClubDetails?.Icon)
                : ClubLook.RolePicture(Enum.Parse<ClubMemberRole>(data.Icon.ToString()));
        icon.Grey = data.DesaturateIcon ? 1 : 0;
        title.Text = data.Title;
        description.Text = data.Description;
        // Effects decide first. A promotion is Happy, a plain notice with the club's badge
        // Neutral, and a role picture without effects, such as a demotion to member, Sorry.
        box.Mood =
            data.EnableSpecialEffects ? HostMood.Happy
            : data.Icon == IconType.ClubIcon ? HostMood.Neutral
            : HostMood.Sorry;
        button.Style = data.EnableSpecialEffects ? Kit.Premium : Kit.Primary;
    }

    public override void OnOpen()
    {
        Bind(button, closeAction);
        icon.SlideFrom((0, 300), .5f, Ease.OutBack);
        // The rays are active only when Initialize was given special effects, so the fanfare goes
        // with them.
        if (rayContainer.Active)
            Audio.Play("resultsWin");
    }
}
