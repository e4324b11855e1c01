namespace Brindlex.MatchViews;

/// <summary>The line under the host's last words that offers, or reports, a challenge to a friend.</summary>
public sealed partial class ChallengePrompt : Node
{
    readonly ZText text;
    readonly ZButton sendChallengeButton,
        rematchButton;
    readonly Picture crown,
        socialCollectionIcon;
    readonly Node largeBackground,
        smallBackground,
        socialCollectionIncentives,
        shareButtonContainer;

    public void Initialize(
        FinalResultsChallengePromptType type,
        Action? sendChallengeAction,
        Action? sendRematchAction,
        string? icon
    )
    {
        var send = type == FinalResultsChallengePromptType.SendChallenge;
        var rematch = type == FinalResultsChallengePromptType.Rematch;
        socialCollectionIcon.Path = icon;
        socialCollectionIncentives.Active = rematch && icon != null;
        sendChallengeButton.SetAction(sendChallengeAction);
        rematchButton.SetAction(sendRematchAction);
        sendChallengeButton.Active = send;
        largeBackground.Active = send;
        rematchButton.Active = rematch;
        smallBackground.Active = !send && !rematch;
        crown.Active = !rematch;
        crown.Alpha = type == FinalResultsChallengePromptType.ScoreTooLow ? .5f : 1;
        text.Active = !rematch && type != FinalResultsChallengePromptType.ChallengeSent;
        text.Place = Fill(84, 12, send ? 236 : 24, 12);
        text.Text = type switch
        {
            FinalResultsChallengePromptType.ScoreTooLow => TranslationStore.GetTranslation(
                "challenge_mode.challenge_button.too_low_score"
            ),
            FinalResultsChallengePromptType.SendChallenge => TranslationStore.GetTranslation(
                "challenge_mode.challenge_button.description"
            ),
            FinalResultsChallengePromptType.ChallengeSent => TranslationStore.GetTranslation(
                "challenge_mode.challenge_button.challenge_sent"
            ),
            _ => "",
        };
    }

    public void ShowText() => text.Active = true;

    public void ChangeShareButtonContainer(Node shareButton)
    {
        if (socialCollectionIncentives.Active)
            return;
        shareButton.SetParent(shareButtonContainer);
        shareButton.Place = Fill();
    }
}
