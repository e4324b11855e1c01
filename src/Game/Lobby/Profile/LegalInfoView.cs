/*
 * Builds the legal page: three buttons that open documents, and a switch for news by e-mail. The
 * tree is made once in the constructor, while Refresh ties the switch to a user and has to be
 * called before flipping it can reach that user's MarketingEmailChecked.
 */
namespace Brindlex.Lobby;

/// <summary>The small print, and the consent to news by e-mail.</summary>
public sealed class LegalInfoView : Node
{
    readonly ZSwitch marketingEmail;

    /// <summary>
    /// Each panel's offset follows from the one above: the first is 360 high, and 16 of gap puts
    /// the second at 376.
    /// </summary>
    public LegalInfoView() =>
        Children = [
            new Box
            {
                Skin = Kit.Panel,
                Place = Across(0, 360),
                Children =
                [
                    ZText.Title(TranslationStore.GetTranslation("legal.title"), 30, Across(14, 42, 24), Kit.Gold),
                    Link(0, "legal.privacy_policy", MasterController.OpenPrivacyPolicy),
                    Link(1, "legal.terms_of_service", MasterController.OpenTermsOfService),
                    Link(2, "legal.ad_partners", MasterController.OpenAdPartners),
                ],
            },
            new Box
            {
                Skin = Kit.Panel,
                Place = Across(376, 124),
                Children =
                [
                    new Picture("mailbox") { Place = LeftMiddle(28, 64, 64) },
                    new ZText(TranslationStore.GetTranslation("legal.marketing_email"))
                    {
                        Place = Fill(108, 12, 140, 12),
                        Align = TextAlign.Left,
                    },
                    marketingEmail = new ZSwitch { Name = "marketingEmail", Place = RightMiddle(32, 96, 52) },
                ],
            },
            new HostFigure(HostMood.Thinking) { Place = FromBottom(0, -34, 280, 303) },
            new SpeechBubble(TranslationStore.GetTranslation("legal.host_line"), BubbleTail.Left)
            {
                Place = FromBottomRight(0, 90, 310, 150),
            },
        ];

    public void Refresh(User user)
    {
        // Shows the stored choice without notifying, so that filling the page does not count as
        // the player's own change. From the next line on, a flip is written straight to this user.
        marketingEmail.SetIsOn(user.MarketingEmailChecked, notify: false);
        marketingEmail.Initialize(on => user.MarketingEmailChecked = on);
    }

    static ZButton Link(int row, string textKey, Action open)
    {
        // Rows are 92 apart and 80 high, which leaves gaps of 12: rows 0, 1 and 2 start at 68, 160
        // and 252, and the last ends at 332 inside the panel of 360.
        var button = new ZButton(Kit.Secondary, TranslationStore.GetTranslation(textKey))
        {
            Place = Across(68 + row * 92, 80, 20),
            TextSize = 26,
        };
        button.SetAction(open);
        return button;
    }
}
