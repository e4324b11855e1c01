/*
 * Lays out three links to legal pages above a switch for marketing e-mail. Refresh must be called
 * with a user to show the stored choice and to write changes back to that user.
 */
namespace Brindlex.Social;

/// <summary>The small print, and the consent to news by e-mail.</summary>
public sealed class LegalInfoView : ProfileSection
{
    readonly ZSwitch marketingEmail = new() { Name = "marketingEmail", Place = RightMiddle(14, 96, 52) };

    public LegalInfoView()
        : base("legal.title")
    {
        Place = Centre(600, 212);
        Children =
        [
            Link(0, "legal.privacy_policy", MasterController.OpenPrivacyPolicy),
            Link(1, "legal.terms_of_service", MasterController.OpenTermsOfService),
            Link(2, "legal.ad_partners", MasterController.OpenAdPartners),
            Line("mailbox", "legal.marketing_email", marketingEmail, Across(120, 76, 16)),
        ];
    }

    public void Refresh(User user)
    {
        // Set without notifying, so that showing the stored choice does not count as the player
        // changing it.
        marketingEmail.SetIsOn(user.MarketingEmailChecked, notify: false);
        marketingEmail.Initialize(on => user.MarketingEmailChecked = on);
    }

    static ZButton Link(int column, string textKey, Action open)
    {
        // Columns start at 16, 209 and 402; the last ends at 584, leaving the same 16 at the right
        // of the 600 width.
        var button = new ZButton(Kit.Secondary, TranslationStore.GetTranslation(textKey))
        {
            Place = At(16 + column * 193, 40, 182, 64),
        };
        button.SetAction(open);
        return button;
    }
}
