/*
 * Builds the whole node tree of the title screen once and fills the view's read-only fields along
 * the way. Four panels share the space on the desk's front: sign-in, information, welcome and
 * progress. All start inactive, and the view's Show methods later turn on one at a time. The help
 * button belongs to no panel, so switching panels leaves it alone.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.App;

public sealed partial class SplashView
{
    /// <summary>
    /// Places are left, bottom, width and height. The lowest row shares the 520 units from 60 to
    /// 580 with gaps of 12: privacy ends at 60 + 186 = 246, terms run from 258 to 440, and help
    /// from 452 to 580. Widening one of them means moving its neighbours, though help is declared
    /// apart from the other two. The guest button, the highest piece, ends at 254 + 92 = 346,
    /// inside the 370 that TitleStage keeps free. Guest and play both answer to Enter, which works
    /// because their panels take turns.
    /// </summary>
    public SplashView()
    {
        Children =
        [
            new TitleStage(HostMood.Happy),
            connectButtons = new Node
            {
                Active = false,
                Children =
                [
                    GuestButton = new ZButton(Kit.Primary, GetTranslation("splash.guest"))
                    {
                        Place = FromBottom(60, 254, 520, 92),
                        Components = [new Shortcut(Key.Enter)],
                    },
                    new Row(spacing: 12)
                    {
                        Place = FromBottom(60, 162, 520, 72),
                        Children =
                        [
                            FacebookButton = Provider(
                                GreenRoomLook.Button,
                                "green_room.title",
                                SocialPlatform.Facebook
                            ),
                            GooglePlayButton = Provider(Kit.Secondary, "google_play", SocialPlatform.GooglePlay),
                            GameCenterButton = Provider(Kit.Secondary, "game_center", SocialPlatform.GameCenter),
                            SignInWithAppleButton = Provider(
                                Kit.Secondary,
                                "sign_in_with_apple",
                                SocialPlatform.SignInWithApple
                            ),
                        ],
                    },
                    secureGameBlurb = new ZText(GetTranslation("splash.secure_game"), 18, Kit.Lilac)
                    {
                        Place = FromBottom(60, 108, 520, 40),
                        Children = [platformLogo = new Picture { Place = LeftMiddle(40, 36, 36) }],
                    },
                    privacyPolicyButton = new ZButton(Kit.Secondary, GetTranslation("legal_modal.privacy_policy"))
                    {
                        Place = FromBottom(60, 22, 186, 52),
                    },
                    termsOfServiceButton = new ZButton(Kit.Secondary, GetTranslation("legal_modal.terms_of_service"))
                    {
                        Place = FromBottom(258, 22, 182, 52),
                    },
                ],
            },
            infoTextContainer = new Node
            {
                Active = false,
                Children =
                [
                    new WaitRing { Place = BottomCentre(236, 64, 64) },
                    infoText = new ZText { Place = FromBottom(60, 176, 520, 40) },
                ],
            },
            welcomeBlurb = new Node
            {
                Active = false,
                Children =
                [
                    welcome = new SpeechBubble("", BubbleTail.Up, textSize: 23)
                    {
                        Place = FromBottom(60, 244, 520, 92),
                    },
                    PlayButton = new ZButton(Kit.Primary)
                    {
                        Place = FromBottom(60, 114, 520, 108),
                        TextSize = 38,
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            },
            progressHolder = new Node
            {
                Active = false,
                Children =
                [
                    progressText = new ZText(GetTranslation("splash.loading"))
                    {
                        Place = FromBottom(60, 268, 520, 66),
                        Vertical = TextVertical.Bottom,
                    },
                    progressSlider = new Bar(Bar.Amber) { Place = FromBottom(60, 218, 520, 34) },
                    skipButton = new ZButton(Kit.Secondary, GetTranslation("splash.skip"))
                    {
                        Place = FromBottom(230, 122, 180, 64),
                        Active = false,
                    },
                ],
            },
            troubleshootingButton = new ZButton(Kit.Secondary, GetTranslation("splash.help"), "wrench")
            {
                Place = FromBottom(452, 22, 128, 52),
                Active = false,
            },
        ];
        // Runs last because it needs the fields assigned above. It switches off the single buttons
        // as well as their panel, so that sign-in shows only what is offered later, not every
        // provider.
        HideConnectButtons();
    }

    /// <summary>
    /// Each provider has the same base size and the same Flex, so no button claims more of the row
    /// than another. The name is translated here, once, when the button is built.
    /// </summary>
    static ZButton Provider(ButtonStyle style, string nameKey, SocialPlatform platform) =>
        new(style, GetTranslation(nameKey), platform.Icon()) { Place = Centre(120, 72), Flex = 1 };
}
