namespace Brindlex.MatchViews;

/// <summary>
/// The host at the foot of the standings and the results, with what he says and the buttons that lead on. It fills the screen,
/// and shows nothing until its <see cref="Animator"/> brings a part in.
/// </summary>
public sealed partial class ResultsVeskerMessage : Node
{
    readonly SpeechBubble bubble;
    readonly ZText roundTitle,
        congratulationsText,
        consolationText;
    readonly Badge nextChallengesQueued;
    readonly Token socialCollectionIcon;
    string primaryMessageText = "",
        secondaryMessageText = "";

    public ResultsVeskerMessageAnimator Animator { get; }
    public ZButton NextRoundButton { get; }
    public ZButton ReturnToLobbyButton { get; }
    public ZButton ReplayButton { get; }
    public ZButton NextChallengeButton { get; }
    public ZButton CreateChallengeButton { get; }
    public ChallengePrompt ChallengePrompt { get; }

    /// <summary>It comes in with the other buttons.</summary>
    public ShareButtonInstantiator Share { get; }

    public void SetMessageText(string text)
    {
        primaryMessageText = text;
        RefreshText();
    }

    public void SetSecondaryMessageText(string text)
    {
        secondaryMessageText = text;
        RefreshText();
    }

    public void SetRoundBannerImage(Logic.RoundType roundType) =>
        roundTitle.Text = HangingBanner.RoundTitle(RoundHeader.NameOf(roundType));

    public void SetCongratulationsText(string text) => congratulationsText.Text = text;

    public void SetSocialCollectionBlurb(string? sprite)
    {
        socialCollectionIcon.Path = sprite;
        socialCollectionIcon.Active = sprite != null;
    }

    public void SetNextChallengesQueued(int count) => nextChallengesQueued.Text = $"{count}";

    /// <summary>When there is only one way on, its button is the main one and has the bar to itself.</summary>
    public void WidenLoneButton()
    {
        ZButton[] buttons = [ReturnToLobbyButton, ReplayButton, NextChallengeButton, CreateChallengeButton];
        if (Array.FindAll(buttons, button => button.Active) is not [var lone])
            return;
        lone.Place = Across(52, 108, 24);
        lone.Style = Kit.Primary;
        if (lone == ReturnToLobbyButton)
            lone.AddComponent(new Shortcut(Key.Enter));
    }

    void RefreshText()
    {
        consolationText.Text = primaryMessageText;
        bubble.Text =
            secondaryMessageText == ""
                ? primaryMessageText
                : $"{primaryMessageText}\n\n{TextFormatter.Colour(secondaryMessageText, Kit.SoftInk)}";
    }
}
