/*
 * Builds the chat room's node tree and assigns the fields that the rest of ChatView works with.
 * The constructor gives places, looks and texts but hardly any behaviour: button actions, the
 * character limit and the scroll handler come later, from Initialize and InitializeChat. Parts
 * that depend on state, such as the arrows and the mute overlay, start inactive.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ChatView
{
    /// <summary>
    /// The overlay is the last child, so it covers the chat when active. Its dialog sits inside it
    /// and is shown and hidden with it.
    /// </summary>
    public ChatView()
        : base(ClubSubPanelName.Chat, "speech") =>
        Children = [
            quiet = new ZText(GetTranslation("clubs.home.quiet_chat"), 20, Kit.Lilac) { Place = Centre(560, 60) },
            scrollRect = new ScrollArea(
                cells = new Column(spacing: 20) { FitContent = true, Padding = new(0, 20, 0, 16) }
            )
            {
                // The list ends where the input bar begins, so this 108 and the bar's height have
                // to change together; likewise 140 is the height handed to the wall.
                Place = Fill(top: 140, bottom: 108),
                Thumb = Kit.ScrollThumb,
            },
            new ClubWall(ClubLook.Chat, 140, (508, 110, 130)),
            new PeekingHost(446, 124, 124),
            CloseButton,
            InfoButton,
            clubIcon = new ClubBadge { Place = At(88, 14, 88, 97) },
            bannerHeader = ClubLook.ClubName(40, At(188, 22, 260, 46), Kit.Gold, TextAlign.Left),
            ClubLook.Left(GetTranslation("clubs.chat.subtitle"), 20, At(190, 66, 200, 28)),
            topArrow = new IconButton(Glyph.Up, Kit.Quiet) { Place = FromRight(28, 158, 44, 44), Active = false },
            bottomArrow = new IconButton(Glyph.Down, Kit.Quiet)
            {
                Place = FromBottomRight(28, 124, 44, 44),
                Active = false,
            },
            new Box
            {
                Skin = Kit.TabBar,
                Place = AcrossBottom(0, 108),
                Children =
                [
                    inputField = new TextField(GetTranslation("clubs.chat.hint")) { Place = At(20, 22, 476, 68) },
                    lockedInputField = new Glyph(Glyph.Lock, Kit.Lilac) { Place = At(448, 40, 32, 32) },
                    submitButton = new ZButton(Kit.Primary, GetTranslation("clubs.chat.send"))
                    {
                        Place = At(512, 22, 108, 68),
                        ButtonSound = "buttonClick",
                    },
                ],
            },
            muteOverlay = new Pressable
            {
                Name = "close mute dialog",
                IsKeyStop = false,
                Active = false,
                Children = [new Box { Skin = Kit.Dim, Bleed = true }, muteDialogue = new MuteDialog()],
            },
        ];
}
