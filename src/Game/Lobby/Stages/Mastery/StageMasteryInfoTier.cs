namespace Brindlex.Lobby;

/// <summary>One row of a stage's mastery table: its stars and the right answers they take. The tier reached has an amber ring.</summary>
public sealed class StageMasteryInfoTier : Box
{
    static readonly Skin plain = Kit.Well with { Radius = 24 },
        alternate = plain with { Fill = Kit.Night.Fade(.32f) };
    static readonly Skin ring = new() { Radius = 24, Stroke = new(4, Kit.Amber) };

    public StageMasteryInfoTier(int tier, int requiredAmount, bool isCurrent)
    {
        Skin = tier % 2 == 0 ? alternate : plain;
        Place = Across(0, 72);
        Children =
        [
            new Box { Skin = ring, Active = isCurrent },
            new StarRow(tier, tier) { Place = LeftMiddle(20, 52 * tier, 48) },
            new ZText($"{requiredAmount}", 35, Kit.Amber, Face.Display)
            {
                Place = RightMiddle(164, 110, 48),
                Align = TextAlign.Right,
            },
            new ZText(TranslationStore.GetTranslation("stage_mastery.correct_answers"), 18, Kit.Lilac)
            {
                Place = RightMiddle(12, 140, 48),
                Align = TextAlign.Left,
            },
        ];
    }
}
