namespace Brindlex.Social;

/// <summary>A way to the challenges, with the number of those that wait on its corner.</summary>
public sealed class SocialChallengeButton : ZButton
{
    readonly NotificationBubble bubble = new() { Place = FromRight(-8, -12, 36, 36), Align = TextAlign.Right };

    public SocialChallengeButton()
        : base(Kit.Accent, TranslationStore.GetTranslation("results.challenge"), "glove") => Add(bubble);

    public void SetNotification(NotificationStatus status) => bubble.SetNotification(status);
}
