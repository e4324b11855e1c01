/*
 * Stacks the subscription terms above a button that opens the terms of service, and looks up the
 * address only when it is clicked; the text leaves 60 free at the bottom for the button's 52.
 */
namespace Brindlex.Shop;

/// <summary>The small print of a membership.</summary>
public sealed class SubscriptionModalTermsSection : Node
{
    public SubscriptionModalTermsSection(Color? textColor = null)
    {
        Add(
            new ZText(PlayerSubscriptionHelper.GetSubscriptionTermsText(), 18, textColor ?? Kit.SoftInk)
            {
                Place = Fill(bottom: 60),
            }
        );
        Add(
                new ZButton(Kit.Secondary, TranslationStore.GetTranslation("legal_modal.terms_of_service"))
                {
                    Place = BottomCentre(0, 220, 52),
                }
            )
            .SetAction(() => World.OpenLink(LegalLinksHelper.GetTermsOfServiceUrl()));
    }
}
