namespace Brindlex.Ui;

/// <summary>Lies over the level and tells how far it is to the next.</summary>
public sealed class LevelInfoButton : InfoBubbleButton
{
    protected override void FillBubble()
    {
        var user = Vesker.User;
        InfoBubbleHeader = TranslationStore.GetTranslation("level_up_info.level", user.Level);
        (InfoBubbleBody, InfoBubbleFooter) = user.IsMaxLevel
            ? (
                TranslationStore.GetTranslation("level_up_info.at_max_level_body_text"),
                TranslationStore.GetTranslation("level_up_info.max_level_footer_text")
            )
            : (
                TranslationStore.GetTranslation("level_up_info.body_text"),
                TranslationStore.GetTranslation(
                    "level_up_info.next_level_in",
                    user.CumulativeXp - user.XpForCurrentLevel,
                    user.XpForNextLevel - user.XpForCurrentLevel
                )
            );
    }
}
