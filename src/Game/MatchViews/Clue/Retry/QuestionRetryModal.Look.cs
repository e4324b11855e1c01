/*
 * Lays out the retry offer and fits its lower row to whether an ad can be watched. The constructor
 * leaves the "no" button without a place, so OfferAd must run before the modal is shown;
 * Initialize calls it each time.
 */
namespace Brindlex.MatchViews;

public sealed partial class QuestionRetryModal
{
    // Enter never spends gems here: a player in a hurry presses it to get on.
    readonly Shortcut freeRetryKey = new(Key.Enter);

    public QuestionRetryModal() =>
        Content.Children = [
            new HostBox(424, HostMood.Sorry, TranslationStore.GetTranslation("question_retry.title"))
            {
                Children =
                [
                    new ZText(TranslationStore.GetTranslation("question_retry.message"), 23, Kit.SoftInk)
                    {
                        Place = At(44, 112, 472, 70),
                    },
                    yesButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("question_retry.yes"))
                    {
                        Place = At(40, 206, 480, 88),
                        UIEventName = "question_retry_yes",
                        Components = [freeRetryKey],
                        Children =
                        [
                            freeIndicator = new Badge(TranslationStore.GetTranslation("free"), Badge.Mint)
                            {
                                Place = FromRight(8, -16, 70, 34),
                            },
                        ],
                    },
                    noButton = new ZButton(Kit.Accent, TranslationStore.GetTranslation("question_retry.no"))
                    {
                        UIEventName = "question_retry_no",
                        Components = [new Shortcut(Key.Enter) { Fallback = true, AfterPause = true }],
                    },
                    adButton = new RewardedAdButton(TranslationStore.GetTranslation("question_retry.watch"))
                    {
                        Place = At(268, 314, 252, 72),
                    },
                ],
            },
        ];

    void OfferAd(bool offered)
    {
        adButton.Active = offered;
        // Beside the ad the button ends at 40 + 212 = 252, which leaves 16 before the ad's left
        // edge at 268. Alone it is 480 wide and lines up with the "yes" button above.
        noButton.Place = At(40, 314, offered ? 212 : 480, 72);
    }
}
