/*
 * Lays out the settings page: panels for sound, help and account, a host figure below, and the two
 * buttons for a reset. The constructor builds the tree through Section, Switch and Button, and
 * stores the controls in fields as it goes, so that the rest of the class can reach them.
 * FitAccountToButtons then sizes the account panel to the sign-in and opt-out buttons that are
 * active.
 */
namespace Brindlex.Lobby;

public sealed partial class SettingsView
{
    /// <summary>
    /// The panels stack with gaps of 16: sound ends at 268 and help starts at 284, help ends at 456
    /// and account starts at 472. A change of one height has to be carried into the offsets below
    /// it.
    /// </summary>
    public SettingsView(LobbyModals modals)
    {
        this.modals = modals;
        Children =
        [
            new HostFigure(HostMood.Happy) { Place = BottomCentre(-34, 260, 282) },
            Section(
                "settings.sound",
                Across(0, 268),
                Switch(0, "saxophone", "settings.music", musicSwitch = new ZSwitch { Name = "music" }),
                Switch(1, "microphone", "settings.sounds", sfxSwitch = new ZSwitch { Name = "sounds" })
            ),
            Section(
                "settings.help",
                Across(284, 172),
                helpFaqsButton = Button("settings.faqs", "magnifier", At(20, 68, 274, 80)),
                helpContactUsButton = Button("settings.contact_us", "wrench", At(306, 68, 274, 80))
            ),
            account = Section(
                "settings.account",
                Across(472, 136),
                accountText = new ZText("", 20, Kit.Lilac) { Place = Across(62, 60, 28) },
                accountButtons = new Grid(274, 80, 12)
                {
                    Place = Fill(20, 132, 20, 20),
                    Children =
                    [
                        gamePlatformAuthButton = Button("settings_auth.sign_in", "gamepad"),
                        facebookSignInButton = Button("settings_auth.sign_in", "handshake"),
                        signInWithAppleAuthButton = Button("settings_auth.sign_in", "globe"),
                        optOutOfPiiButton = Button("settings.opt_out", "shield"),
                    ],
                }
            ),
            revealResetUserButton = new Pressable { Name = "revealReset", Place = FromBottom(0, 0, 130, 80) },
            resetUserButton = new ZButton(Kit.Wrong, TranslationStore.GetTranslation("settings.reset"))
            {
                Place = FromBottom(0, 90, 200, 64),
                TextSize = 20,
            },
        ];
    }

    /// <summary>
    /// Counts the active buttons at the moment of the call, so it has to run again after one of
    /// them is shown or hidden. Its 472 and 136 repeat the account panel's place in the constructor
    /// and must change with it.
    /// </summary>
    void FitAccountToButtons()
    {
        // Two buttons share a row and an odd one gets its own: 3 active buttons give (3 + 1) / 2 =
        // 2 rows and a height of 136 + 192 = 328, while none give 0 rows and the bare 136.
        var rows = (accountButtons.Children.Count(button => button.Active) + 1) / 2;
        account.Place = Across(472, 136 + rows * 96);
    }

    static Box Section(string titleKey, Place place, params Node[] content) =>
        new()
        {
            Skin = Kit.Panel,
            Place = place,
            Children =
            [
                ZText.Title(TranslationStore.GetTranslation(titleKey), 30, Across(14, 42, 24), Kit.Gold),
                .. content,
            ],
        };

    /// <summary>
    /// Sets the control's Place itself, so a place given by the caller is lost. Row 1 starts at 68
    /// + 96 = 164 and ends at 248, within the sound panel's 268.
    /// </summary>
    static Box Switch(int row, string picture, string nameKey, ZSwitch control)
    {
        control.Place = RightMiddle(20, 96, 52);
        return new Box
        {
            Skin = Kit.Well,
            Place = Across(68 + row * 96, 84, 20),
            Children =
            [
                new Picture(picture) { Place = LeftMiddle(16, 56, 56) },
                new ZText(TranslationStore.GetTranslation(nameKey), 26)
                {
                    Place = Fill(88, 0, 130, 0),
                    Align = TextAlign.Left,
                },
                control,
            ],
        };
    }

    /// <summary>
    /// Without a place the button gets 274 by 80, the same size as the cells of the account grid;
    /// the help buttons pass their own.
    /// </summary>
    static ZButton Button(string textKey, string picture, Place? place = null) =>
        new(Kit.Secondary, TranslationStore.GetTranslation(textKey), picture)
        {
            Place = place ?? Centre(274, 80),
            TextSize = 23,
        };
}
