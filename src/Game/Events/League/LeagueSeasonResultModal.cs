/*
 * Fills the modal from a season's results and carries out the claim. Initialize must come before
 * OnOpen, which binds the button, starts the badge's entrance and logs the showing. A press runs
 * AnimateRewardsClaim, which claims the rewards at once and then lets ShowClaim fly the prizes one
 * after the other and close the modal.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>Tells where the last season has led, and pays its prizes when the button is pressed.</summary>
public sealed partial class LeagueSeasonResultModal : Modal
{
    const string Texts = "league.season_result.";

    readonly ZText title;
    readonly ZText headerMessage;
    readonly ZText bodyMessage;
    readonly Chip leagueName;
    readonly Node move;
    readonly Node arrival;
    readonly Picture previousBadge;
    readonly Picture newBadge;
    readonly Glyph arrow;
    readonly Confetti confetti;
    readonly HostBox box;
    readonly Node rewardContainer;
    readonly SeasonPrize tierRewardItem;
    readonly SeasonPrize rankRewardItem;
    readonly ZButton button;
    LeagueSeasonResultsData results = null!;
    IModalCloseAction closeAction = null!;
    Action? onDismiss;
    ObjectShower? topBar;

    public void Initialize(LeagueSeasonResultsData resultsData, IModalCloseAction closeAction, Action? onDismiss)
    {
        results = resultsData;
        this.closeAction = closeAction;
        this.onDismiss = onDismiss;

        // A higher number is a higher league. Going from 2 to 3 gives "promote", and so the texts
        // promote_title, promote_message and promote_prize; equal tiers give "stay_at".
        var promoted = results.PreviousTier < results.NewTier;
        var demoted = results.NewTier < results.PreviousTier;
        var outcome =
            promoted ? "promote"
            : demoted ? "demote"
            : "stay_at";
        title.Text = Words(outcome + "_title");
        headerMessage.Text =
            Words(
                promoted ? "header_message_promotion" : "header_message_regular",
                LeagueHelper.GetTierName(results.PreviousTier)
            )
            + " "
            + TextFormatter.Colour(Words("header_message_coloured_text", results.FinalRank), Kit.MintLight);
        leagueName.Text = Words("league_name", LeagueHelper.GetTierName(results.NewTier));
        bodyMessage.Text = Words(outcome + "_message");
        previousBadge.Path = LeagueHelper.GetBadgeForTier(results.PreviousTier);
        newBadge.Path = LeagueHelper.GetBadgeForTier(results.NewTier);

        tierRewardItem.Initialize(Words(outcome + "_prize"), results.TierReward);
        rankRewardItem.Initialize(Words("rank_prize", results.FinalRank), results.RankReward);
        // Picks the button's word below, the box's height in ApplyLook and the fade of the title
        // in ShowClaim, so it must be set before ApplyLook is called.
        rewardContainer.Active = results.HasTierReward || results.HasRankReward;
        button.Text = rewardContainer.Active ? Words("collect") : TranslationStore.GetTranslation("continue");
        ApplyLook(promoted, demoted);
    }

    public override void OnOpen()
    {
        Bind(button, AnimateRewardsClaim);
        SpinBadgeIn();
        BrindlexLogger.LeagueSeasonResultModalShown(
            results.BucketId,
            results.FinalRank,
            results.FinalScore,
            results.PreviousTier,
            results.NewTier,
            results.Season
        );
    }

    public override void OnDismiss() => onDismiss?.Invoke();

    // When it is dismissed in the middle of the claim, the second prize never flies.
    public override void OnClose()
    {
        // There is a top bar to put back only if a claim with a reward has begun; the contents are
        // refreshed either way.
        topBar?.Reset();
        TopBarPro.UpdateContents();
    }

    static string Words(string name, params object[] values) => TranslationStore.GetTranslation(Texts + name, values);

    void AnimateRewardsClaim()
    {
        // A second press must not claim again while the prizes fly.
        button.RemoveActions();
        // The mailbox message may have been claimed on another device, and the data replaced, since the modal opened.
        if (!MailboxMessageStore.All.Contains(results.Message))
        {
            closeAction.Invoke();
            return;
        }
        // The claim is complete before anything moves, so closing the modal during the animation
        // costs the player no reward.
        results.Claim(Vesker.User);
        Run(ShowClaim());
    }

    IEnumerator ShowClaim()
    {
        // A season without prizes is claimed too, which marks its message as read; it then closes
        // without any animation.
        if (rewardContainer.Active)
        {
            title.FadeOut();
            topBar = new(this, TopBarPro.Instance);
            topBar.Show();
        }
        // Waits for one prize's callback before the next prize starts, and closes after the last.
        foreach (var prize in ((SeasonPrize[])[tierRewardItem, rankRewardItem]).Where(prize => prize.Active))
            yield return Wait.ForCallback(prize.Item.AnimateClaim);
        closeAction.Invoke();
    }
}
