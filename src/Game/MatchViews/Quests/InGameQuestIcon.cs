namespace Brindlex.MatchViews;

/// <summary>The picture of a mini challenge. Never a tick, which would say that it is done.</summary>
public sealed class InGameQuestIcon : Picture
{
    public void Initialize(InGameQuest quest) =>
        Path = quest.GetQuestIconSpriteKey() switch
        {
            Item.SOFT_CURRENCY => "coin",
            "collectible" => "puzzle",
            _ => "target",
        };
}
