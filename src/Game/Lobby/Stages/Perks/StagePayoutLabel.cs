/*
 * Lays a heading and three perks in a row: currency, collectibles and event points. Initialize
 * fills the perks and then sizes the row by whether all are active; ChangeBet passes on the bet
 * and leaves the sizes alone.
 */
namespace Brindlex.Lobby;

/// <summary>"Win up to", and the most that a match on a stage pays at a bet.</summary>
public sealed class StagePayoutLabel : Row
{
    const float SpacingForFullPerks = 11,
        SpacingForLessPerks = 24;

    readonly StagePerk[] perks =
    [
        new StageCurrencyPerk(),
        new StageCollectiblePerk(),
        new StageEventPointsPerk(rewardGenerator: false),
    ];

    readonly float fullHeight;

    /// <param name="roomy">There is room for three large amounts.</param>
    public StagePayoutLabel(bool roomy = false)
    {
        fullHeight = roomy ? 38 : 30;
        Gravity = Gravity.Middle;
        Children =
        [
            new ZText(TranslationStore.GetTranslation("stage_card.win_up_to"), 18, Kit.Lilac)
            {
                Place = Centre(90, 40),
            },
            .. perks,
        ];
    }

    public void Initialize(StagePerkLogicFactory logicFactory, IBetTier currentBet, GameplaySettings gameplaySettings)
    {
        foreach (var perk in perks)
            perk.Initialize(logicFactory, gameplaySettings, currentBet);
        // Must follow the loop above, where a perk decides whether it is active. With all three
        // shown the spacing is 11 and the height 30, or 38 when roomy; otherwise they are 24 and
        // 42.
        var full = perks.All(perk => perk.IsActive);
        Spacing = full ? SpacingForFullPerks : SpacingForLessPerks;
        foreach (var perk in perks)
            perk.Height = full ? fullHeight : 42;
    }

    public void ChangeBet(IBetTier currentBet)
    {
        foreach (var perk in perks)
            perk.ChangeBet(currentBet);
    }
}
