/*
 * Turns a reward into a picture and an amount, and later plays its claim. Initialize clears the
 * view, picks picture and text by the kind of reward, and stores the reward only once a kind has
 * matched. AnimateClaim reads that stored reward to choose between a flight to the top bar and a
 * plain sound; both end in the checkmark, and then in the caller's callback.
 */
namespace Brindlex.Ui;

/// <summary>One reward of any kind: its picture and amount, whether it is claimed or locked, and its flight to the top bar.</summary>
public sealed partial class GenericRewardItemPro : Node
{
    const float CHECKMARK_FADE_TIME = .2f;
    const string AnyCollectible = "puzzle",
        AnyDecoration = "gift";

    readonly Picture eventIcon;
    readonly DecorationIcon decoration;
    readonly Node lockIcon,
        checkmark;

    public Picture Image { get; }
    public ZText Amount { get; }
    /// <summary>
    /// Read while Initialize runs. It goes before collectibles, currencies, experience and spinner
    /// tokens; the other kinds show their amount without it.
    /// </summary>
    public string AmountPrefix { get; init; } = "";
    public Reward? Reward { get; private set; }

    /// <summary>Lifts the top bar above this one's modal, for a reward that flies there. None for the others.</summary>
    public ObjectShower? ObjectShower =>
        Reward is { IsCurrency: true } or { IsSpinnerToken: true } or { IsXp: true } && TopBarPro.IsPresent
            ? field ??= new(this, TopBarPro.Instance)
            : null;

    /// <param name="isGeneric">Hides which collectible or decoration it is.</param>
    public void Initialize(string? eventReference, Reward reward, bool isGeneric = false)
    {
        // Some kinds set no decoration or event icon, so those of an earlier reward must be
        // cleared first. The lock is left as it was.
        ResetAll();
        var timed = string.IsNullOrEmpty(eventReference) ? null : EventStore.Get(eventReference);
        var cash = TextFormatter.Cash(reward.Quantity);
        var count = TextFormatter.Count(reward.Quantity);
        // Null for what cannot be counted, so just the countable kinds below use it. They are
        // tried in order: a reward that answers to two kinds takes the first.
        var counted = ItemIcons.For(reward.RewardReference);
        (string? Picture, string Amount)? shown = reward switch
        {
            { IsDecoration: true } => (isGeneric ? AnyDecoration : null, ""),
            { IsCollectible: true } => (
                (isGeneric ? null : CollectibleStore.Get(reward.RewardReference)?.Icon()) ?? AnyCollectible,
                AmountPrefix + cash
            ),
            { IsCurrency: true } or { IsXp: true } => (counted, AmountPrefix + cash),
            { IsSocialChallengeEnergy: true } => (counted, count),
            { IsSpinnerToken: true } => (counted, AmountPrefix + count),
            { IsSponsoredMessage: true } => (timed.SponsorshipMailIcon() ?? "letter", cash),
            { IsSweepstakesEntry: true } => ("ticket", cash),
            { IsThemedCategory: true } => ("books", cash),
            _ => null,
        };
        // An unknown kind leaves the view blank and Reward null, so a later AnimateClaim completes
        // at once.
        if (shown == null)
        {
            Log.Exception(
                "GenericRewardItemPro: Missing support",
                "There is no reward view available to support this type of reward"
            );
            return;
        }
        Reward = reward;
        (Image.Path, Amount.Text) = shown.Value;
        // A known decoration is drawn by its own node and Image stays without a path; a generic
        // one is the gift in Image instead.
        if (reward.IsDecoration && !isGeneric)
            decoration.Item = ItemStore.Get(reward.RewardReference);
        if (reward.IsThemedCategory)
            eventIcon.Path = timed.Icon();
    }

    public void ResetAll()
    {
        Reward = null;
        Image.Path = null;
        eventIcon.Path = null;
        decoration.Item = null;
        Amount.Text = "";
        SetClaimed(false);
    }

    public void SetClaimed(bool claimed) => checkmark.Alpha = claimed ? 1 : 0;

    public void SetLocked(bool locked) => lockIcon.Alpha = locked ? 1 : 0;

    /// <summary>What the top bar counts flies there first. Without a reward it completes at once.</summary>
    public void AnimateClaim(Action? onComplete = null)
    {
        if (Reward is not { } reward)
            onComplete?.Invoke();
        else if (reward.IsXp)
            ClaimExperience(reward.Quantity, Check);
        else if (reward.IsCurrency || reward.IsSocialChallengeEnergy || reward.IsSpinnerToken)
            TopBarPro.SendUpAndAdd(
                reward.RewardReference,
                reward.Quantity,
                Image,
                new() { RevertTopBarStateAfter = true, OnComplete = Check },
                new() { RevertTopBarStateAfter = true, OnComplete = Check }
            );
        else
        {
            Audio.Play("collectibleToPanel");
            Check();
        }

        // The view may be destroyed by the time a flight ends. The fade is then skipped, but
        // onComplete still runs, so that what waits for the claim can go on.
        void Check()
        {
            if (this.Exists())
                checkmark.FadeTo(1, CHECKMARK_FADE_TIME).Then(onComplete);
            else
                onComplete?.Invoke();
        }
    }

    void ClaimExperience(int quantity, Action onComplete)
    {
        // Needs the top bar to be present, as ObjectShower is null without it.
        var shower = ObjectShower!;
        shower.Show();
        // The purchase buttons stay hidden until the bar has gone. Joined delegates run in order:
        // the buttons are released, the shower is reset, then the checkmark fades in.
        var unlock = TopBarPro.HoldPurchaseButtonsHidden();
        TopBarPro.SendUpAndAddToLevelBar(
            quantity,
            Image,
            new()
            {
                RevertTopBarStateAfter = true,
                OnComplete = () => TopBarPro.HideBar(new() { OnComplete = unlock + shower.Reset + onComplete }),
            }
        );
    }
}
