/*
 * Shows one tier at a time, as tiles for its pieces or as a padlocked note, through two entry
 * points. InitializeForModal fills the stars and wires arrows and star buttons to SelectTier,
 * which clamps the tier, picks the content and reports the choice. InitializeForResults goes round
 * SelectTier, shows a fixed tier and turns browsing off; AnimateItemProgress then works on the
 * tiles it made. Tiers count from 0 inside and from 1 in the callback.
 */
using RewardedItems = System.Collections.Generic.Dictionary<
    Brindlex.RefData.MasteryItem,
    Brindlex.Data.StageMasteryHelper.RewardedMasteryItemInfo
>;

namespace Brindlex.Lobby;

/// <summary>One tier of a stage's mastery by pieces, 520 x 440: browsed in the lobby, or showing what a match gave.</summary>
public sealed partial class MasteryItemPanel : Box
{
    const int LastTier = 2;

    readonly BrindlexSet brindlexSet;
    readonly AnimatableStars stars;
    readonly ZButton[] starButtons;
    readonly ZButton leftButton,
        rightButton;
    readonly Layout items;
    readonly Node lockedTier;
    readonly ZText lockedTierText,
        currencyPotBonusText;
    Action<int>? onTierChanged;
    RewardedItems? rewardedItems;
    bool clampItemCountByTierRequirement = true;
    int selectedTier;

    /// <summary>The star of the tier being worked on; none when all are earned.</summary>
    public AnimatableStar? StarToAnimate { get; private set; }

    /// <param name="onTierChanged">Gets the tier from 1.</param>
    public void InitializeForModal(Stage stage, Action<int>? onTierChanged)
    {
        // Stored before SelectTier, which reports the first choice at once. The stars too must
        // exist by then, as SelectStar indexes them.
        this.onTierChanged = onTierChanged;
        brindlexSet.LoadAssetsForStage(stage);
        stars.Initialize(stage.MasteryTier, sparkle: true);
        SelectTier(stage, stage.MasteryTier);
        InitializeBankBonusInfo();
        leftButton.SetAction(() => SelectTier(stage, selectedTier - 1));
        rightButton.SetAction(() => SelectTier(stage, selectedTier + 1));
        // The index is handed over as an argument. A lambda that captured i would read its final
        // value, 3, whichever button was pressed.
        for (var i = 0; i < starButtons.Length; i++)
            starButtons[i].SetAction(tier => SelectTier(stage, tier), i);
    }

    public void InitializeForResults(
        Stage stage,
        int tier,
        RewardedItems? rewardedItems,
        bool clampItemCountByTierRequirement
    )
    {
        // Has to precede PopulateItems, which subtracts these rewards from what is held.
        this.rewardedItems = rewardedItems;
        this.clampItemCountByTierRequirement = clampItemCountByTierRequirement;
        brindlexSet.LoadAssetsForStage(stage);
        StarToAnimate = stars.Initialize(tier, sparkle: true);
        PopulateItems(stage, Math.Min(tier, LastTier));
        InitializeBankBonusInfo();
        leftButton.Active = rightButton.Active = false;
        foreach (var button in starButtons)
            button.Usable = false;
    }

    public void AnimateItemProgress()
    {
        foreach (var tile in items.FindAll<MasteryItemView>())
            if (Rewarded(tile.Model) is { TotalRewarded: >= 1 } info)
                tile.AnimateProgress(info);
    }

    public void ShowStarsAboveOverlay() => stars.Lift(SortingLayer.Default, 1, touchable: false);

    public void SelectTier(Stage stage, int tier)
    {
        selectedTier = Math.Clamp(tier, 0, LastTier);
        stars.SelectStar(selectedTier);
        // With one star earned, index 1 is open and index 2 locked. With all three earned,
        // MasteryTier 3 has been clamped to index 2.
        if (stage.MasteryTier < selectedTier)
            InitializeLockedTier(selectedTier);
        else
            PopulateItems(stage, selectedTier);
        leftButton.Usable = selectedTier > 0;
        rightButton.Usable = selectedTier < LastTier;
        onTierChanged?.Invoke(selectedTier + 1);
    }

    StageMasteryHelper.RewardedMasteryItemInfo Rewarded(MasteryItem item) =>
        rewardedItems?.GetValueOrDefault(item) ?? default;

    void PopulateItems(Stage stage, int tier)
    {
        // Clears the tiles and hides the note; InitializeLockedTier does the reverse with the
        // note, so the two do not overlap.
        items.DestroyChildren();
        lockedTier.Active = false;
        foreach (var item in MasteryItemStore.GetMasteryItems(stage.Reference))
        {
            // Holding 5 after a grant of 2, with 4 required, the tile starts at 3 of 4.
            var required = item.Requirements[tier];
            // A tile starts from what was held before the match.
            var owned = item.AmountForTier(tier) - Rewarded(item).Granted;
            // A piece that the tier does not ask for gets no tile. When clamped, 7 held of 5 reads
            // 5 of 5.
            if (required >= 1)
                items.Add(
                    new MasteryItemView(
                        item,
                        clampItemCountByTierRequirement ? Math.Min(owned, required) : owned,
                        required
                    )
                );
        }
    }

    void InitializeLockedTier(int tier)
    {
        items.DestroyChildren();
        lockedTier.Active = true;
        // The index equals the stars needed first: index 1 asks for 1, index 2 for 2, which takes
        // the plural ending.
        lockedTierText.Text = TranslationStore.GetTranslation(
            "mastery_item_panel.unlock_info",
            $"{tier}",
            tier > 1 ? "s" : ""
        );
    }

    void InitializeBankBonusInfo()
    {
        currencyPotBonusText.Active = StageMasteryHelper.BankBonusIsEnabled();
        if (!currencyPotBonusText.Active)
            return;
        currencyPotBonusText.Text = TranslationStore.GetTranslation(
            "mastery_item_panel.currency_pot_bonus",
            StageMasteryHelper.GetMasteryCurrencyPotBonusDescription()
        );
    }
}
