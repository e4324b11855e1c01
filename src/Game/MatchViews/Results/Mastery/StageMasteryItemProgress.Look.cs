namespace Brindlex.MatchViews;

public sealed partial class StageMasteryItemProgress
{
    public StageMasteryItemProgress()
    {
        Active = false;
        Children =
        [
            new Box { Skin = Kit.Dim with { Fill = Kit.Night.Fade(.94f) }, Bleed = true },
            itemPanel = new MasteryItemPanel { Place = Centre(520, 440, y: 100) },
            nextItemPanel = new MasteryItemPanel { Place = Centre(520, 440, y: 100), Active = false },
            rewardPanel = new MasteryRewardPanel { Place = Centre(520, 150, y: -215) },
            newStarOverlay = new Node
            {
                Active = false,
                Children =
                [
                    new Box { Skin = Kit.Dim, Bleed = true },
                    new Rays(Rays.Amber),
                    congratulationsText = ZText.Title("", 46, Centre(560, 130, y: 200), Kit.Gold),
                    bank = new Picture("pot") { Place = Centre(180, 180, x: -120), SilhouetteColor = Kit.White },
                    bankBonus = new Chip(Ui.Tag.Boost, 48, "") { Place = Centre(48, 48, -120, -120), Active = false },
                    tierReward = new MasteryItemTierReward { Place = Centre(180, 180, x: 120), Active = false },
                    starToTween = new Picture("kit/star-on") { Place = Centre(88, 88, y: 320), Active = false },
                ],
            },
        ];
    }
}
