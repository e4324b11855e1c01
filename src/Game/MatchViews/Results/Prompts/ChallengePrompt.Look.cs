namespace Brindlex.MatchViews;

public sealed partial class ChallengePrompt
{
    public ChallengePrompt()
    {
        Place = Centre(600, 96);
        Children =
        [
            largeBackground = new Box { Skin = Kit.Panel },
            smallBackground = new Box { Skin = Kit.Panel, Place = Fill(top: 10, bottom: 10) },
            crown = new Picture("crown") { Place = LeftMiddle(20, 52, 52) },
            text = new ZText("", 20) { Align = TextAlign.Left },
            sendChallengeButton = new ZButton(Kit.Accent, TranslationStore.GetTranslation("results.challenge"))
            {
                Place = RightMiddle(20, 200, 64),
                UIEventName = "send_challenge",
            },
            rematchButton = new ZButton(Kit.Accent, TranslationStore.GetTranslation("results.rematch"), "glove")
            {
                Place = Centre(320, 80),
                UIEventName = "rematch",
            },
            socialCollectionIncentives = new Box
            {
                Skin = Kit.Token,
                Place = RightMiddle(52, 72, 72),
                Children = [socialCollectionIcon = new Picture { Place = Inset(10) }],
            },
            shareButtonContainer = new Node { Place = RightMiddle(32, 92, 68) },
        ];
    }
}
