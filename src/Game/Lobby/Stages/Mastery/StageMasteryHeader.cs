namespace Brindlex.Lobby;

/// <summary>The player, a stage, and how many clues they have answered correctly on it. About 480 x 110, on a dark ground.</summary>
public sealed class StageMasteryHeader : Node
{
    readonly GenericAvatar avatar = new() { Place = LeftMiddle(8, 96, 96) };
    readonly ZText stageText = ZText.Title("", 35, new((0, .5f), 1, (138, 0), (0, -4)), Kit.Gold);
    readonly Amount correctAnswersText = new(null, "") { Place = Centre(0, 48), Color = Kit.Amber };

    public StageMasteryHeader()
    {
        stageText.Align = TextAlign.Left;
        var caption = new ZText(TranslationStore.GetTranslation("stage_mastery.correct_answers"), 20, Kit.Lilac)
        {
            Place = Centre(200, 40),
            Align = TextAlign.Left,
        };
        Children =
        [
            avatar,
            stageText,
            new Row(10) { Place = new(0, (1, .5f), (138, 4), 0), Children = [correctAnswersText, caption] },
        ];
    }

    /// <summary>Gives the count as it is shown.</summary>
    public string Initialize(Stage stage)
    {
        var user = Vesker.User;
        correctAnswersText.Text = $"{stage.Stats.CorrectlyAnsweredClues}";
        stageText.Text = stage.Name;
        avatar.Initialize(
            user,
            user.PlayerIdentifier,
            null,
            PlayerDecorationHelper.GetActiveFrame(),
            PlayerDecorationHelper.GetActiveLeagueBadge()
        );
        return correctAnswersText.Text;
    }
}
