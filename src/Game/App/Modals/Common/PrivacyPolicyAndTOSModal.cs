/*
 * Offers the privacy policy and the terms of service, each through a callback, and a corner button
 * to close. Initialize stores the three actions and OnOpen binds them, so it must run first.
 */
namespace Brindlex.App;

/// <summary>Leads to the two legal pages, and stays open meanwhile.</summary>
public sealed class PrivacyPolicyAndTOSModal : Modal
{
    readonly ZButton privacyPolicyButton,
        termsOfServiceButton,
        closeButton;
    IModalCloseAction closeAction = null!;
    Action openPrivacyPolicy = null!,
        openTermsOfService = null!;

    public PrivacyPolicyAndTOSModal() =>
        Content.Children = [
            new NoticeBox(HostMood.Neutral, "legal_modal.title", "legal_modal.body")
            {
                // The two buttons share the row evenly: one runs from 40 to 272, the other from
                // 288 to 520, with a gap of 16 between them.
                Children =
                [
                    privacyPolicyButton = NoticeBox.SideButton(
                        "legal_modal.privacy_policy",
                        FromBottom(40, 34, 232, 64)
                    ),
                    termsOfServiceButton = NoticeBox.SideButton(
                        "legal_modal.terms_of_service",
                        FromBottom(288, 34, 232, 64)
                    ),
                    closeButton = IconButton.Close(),
                ],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(IModalCloseAction closeAction, Action openPrivacyPolicy, Action openTermsOfService)
    {
        this.closeAction = closeAction;
        this.openPrivacyPolicy = openPrivacyPolicy;
        this.openTermsOfService = openTermsOfService;
    }

    public override void OnOpen()
    {
        // Only this button gets a close action. The other two get plain callbacks, so nothing here
        // closes the modal when a page is opened.
        Bind(closeButton, closeAction);
        Bind(privacyPolicyButton, openPrivacyPolicy);
        Bind(termsOfServiceButton, openTermsOfService);
    }
}
