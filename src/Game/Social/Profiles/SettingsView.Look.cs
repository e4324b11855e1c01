/*
 * Builds the node tree of the settings view and fits its height to the account lines. The
 * constructor fills the readonly fields while nesting the nodes, and the class's other methods
 * give those nodes their actions, texts and visibility. The sound section has a fixed place, but
 * the account section gets one from FitAccountToLines, which has to run after a change in which
 * account lines are shown. Positions are plain numbers that depend on one another, so moving one
 * node often means moving its neighbours.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Social;

public sealed partial class SettingsView
{
    /// <summary>
    /// The sound section starts at 176 and is 288 high, so it ends at 464; 502 leaves a gap of 38
    /// under it.
    /// </summary>
    const float AccountTop = 502;

    public SettingsView(LobbyModals modals)
    {
        this.modals = modals;
        // This height covers the part above the accounts; FitAccountToLines later sets the full
        // one.
        Place = Centre(600, AccountTop);
        Children =
        [
            new Node
            {
                // The frame ends at 176, where the sound section starts, and clips the host there.
                // The Pressable that counts taps spans 414 to 544, inside the frame's 384 to 574,
                // so the two have to move together.
                Place = At(384, 0, 190, 176),
                Clips = true,
                Children = [new HostFigure { Place = HostFigure.Standing(0, 0, 190) }],
            },
            new SpeechBubble(GetTranslation("settings.host_line"), BubbleTail.Right, textSize: 23)
            {
                Place = At(8, 32, 352, 96),
            },
            revealResetUserButton = new Pressable
            {
                Name = "revealReset",
                IsKeyStop = false,
                Place = At(414, 0, 130, 170),
            },
            new ProfileSection("settings.sound_and_help")
            {
                Place = Across(176, 288),
                Children =
                [
                    ProfileSection.Line(
                        "saxophone",
                        "settings.music",
                        musicSwitch = new ZSwitch { Name = "music", Place = RightMiddle(14, 96, 52) },
                        Across(36, 76, 16)
                    ),
                    ProfileSection.Line(
                        "microphone",
                        "settings.sounds",
                        sfxSwitch = new ZSwitch { Name = "sounds", Place = RightMiddle(14, 96, 52) },
                        Across(120, 76, 16)
                    ),
                    musicOnText = new ZText(GetTranslation("settings.on"), 18, Kit.Lilac)
                    {
                        Place = FromRight(136, 36, 64, 76),
                        Align = TextAlign.Right,
                    },
                    helpFaqsButton = new ZButton(Kit.Secondary, GetTranslation("settings.faqs"), "magnifier")
                    {
                        Place = At(16, 208, 278, 64),
                    },
                    helpContactUsButton = new ZButton(Kit.Secondary, GetTranslation("settings.contact_us"), "wrench")
                    {
                        Place = At(306, 208, 278, 64),
                    },
                ],
            },
            account = new ProfileSection("settings.account")
            {
                Children =
                [
                    accountLines = new Column(spacing: 8)
                    {
                        Place = Across(32, 0, 16),
                        FitContent = true,
                        Children =
                        [
                            accountText = new ZText("", 18, Kit.Lilac) { Place = Across(0, 32) },
                            ProfileSection.Line(
                                GreenRoomLook.Mark,
                                "green_room.title",
                                new Node
                                {
                                    Place = LineButton,
                                    Children = [facebookSignInButton = new FacebookSignInButton()],
                                }
                            ),
                            gamePlatformLine = ProfileSection.Line(
                                "gamepad",
                                "google_play",
                                gamePlatformAuthButton = new ZButton(Kit.Secondary)
                                {
                                    Name = "gamePlatform",
                                    Place = LineButton,
                                }
                            ),
                            appleLine = ProfileSection.Line(
                                "globe",
                                "sign_in_with_apple",
                                signInWithAppleAuthButton = new ZButton(
                                    Kit.Secondary,
                                    GetTranslation("settings_auth.sign_in")
                                )
                                {
                                    Name = "apple",
                                    Place = LineButton,
                                }
                            ),
                            showPassButton = new ZButton(
                                Kit.Secondary,
                                GetTranslation("green_room.show_pass"),
                                "tickets"
                            )
                            {
                                Place = Across(0, 52),
                            },
                            optOutOfPiiButton = new ZButton(Kit.Secondary, GetTranslation("settings.opt_out"))
                            {
                                Place = Across(0, 52),
                            },
                            resetUserButton = new ZButton(Kit.Wrong, GetTranslation("settings.reset"))
                            {
                                Place = Across(0, 52),
                            },
                        ],
                    },
                ],
            },
        ];
        // The mark shares the button's wrapper node, and SetUpAuthButtons shows it when the button
        // is hidden. This has to wait until the tree is built, since the button has no parent
        // before it is placed in its wrapper.
        signedInMark = facebookSignInButton.Parent!.Add(new Mark { Place = RightMiddle(4, 44, 44) });
    }

    /// <summary>
    /// At 146 wide and 14 from the right edge, the button takes 160 of the 170 that
    /// ProfileSection.Line keeps clear beside the name.
    /// </summary>
    static Place LineButton => RightMiddle(14, 146, 52);

    void FitAccountToLines()
    {
        accountLines.LayOutNow();
        account.Place = Across(AccountTop, accountLines.Height + 52);
        Size = (600, AccountTop + account.Height + 38);
    }
}
