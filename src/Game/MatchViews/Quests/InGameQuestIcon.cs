namespace Brindlex.MatchViews;

/// <summary>The picture of a mini challenge.</summary>
public sealed class InGameQuestIcon : Picture
{
    readonly Mark correctClueIcon = new() { Place = new(.08f, .92f, 0, 0), Active = false };

    public InGameQuestIcon() => Add(correctClueIcon);

    public void Initialize(InGameQuest quest)
    {
        correctClueIcon.Active = quest.QuestType is InGameQuest.InGameQuestType.CorrectClues or InGameQuest.InGameQuestType.CorrectClueStreak;
        Path = correctClueIcon.Active ? null : quest.GetQuestIconSpriteKey() switch
        {
            Item.SOFT_CURRENCY => "coin",
            "collectible" => "puzzle",
            _ => "target",
        };
    }
}
