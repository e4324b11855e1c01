/*
 * Draws one reward marker and keeps its claimed state in the check mark. Initialize must come
 * first: it stores the model and scroll position, fills the caption and picture, and derives the
 * claimed state. During a claim, AnimateClaim plays the motion and reports back, after which
 * SetClaimed fixes the final look. IsNext rings the marker independently of that.
 */
namespace Brindlex.MatchViews;

/// <summary>One marker of a reward track, 104 x 110: the prize, its mark on the bar, and the points that it takes.</summary>
public sealed class EventRewardView : Node
{
    static readonly Skin plain = Kit.Well with { Radius = 16 };
    static readonly Skin ringed = plain with
    {
        Fill = Kit.Plum8,
        Stroke = Kit.Ring(Kit.Amber, 3),
        Glow = new(0, 0, 10, Kit.Amber.Fade(.6f)),
    };
    static readonly Skin dot = new() { Fill = Kit.White, Radius = Corners.Oval };
    static readonly ChipStyle caption = Amount.Bare with { Font = Face.Body, Text = .75f };

    readonly Box well;
    readonly GenericRewardItemPro rewardItem;
    readonly Box tick;
    readonly Mark checkmark;
    readonly Chip pointThreshold;

    public EventRewardView() =>
        Children = [
            well = new Box
            {
                Skin = plain,
                Place = Across(0, 54),
                Children = [rewardItem = new GenericRewardItemPro(23)],
            },
            tick = new Box { Skin = dot, Place = TopCentre(64, 16, 16) },
            checkmark = new Mark { Place = TopCentre(59, 26, 26) },
            pointThreshold = new Chip(caption, 20, "") { Place = TopCentre(88, 20, 20) },
        ];

    public EventReward RewardModel { get; private set; } = null!;

    /// <summary>Where the strip must be scrolled to for this marker.</summary>
    public float NormalizedScrollPosition { get; private set; }

    public bool Claimed => checkmark.Active;

    public bool IsNext
    {
        set
        {
            well.Skin = value ? ringed : plain;
            tick.Tint = value ? Kit.Cream : Kit.Plum4;
            pointThreshold.Color = value ? Kit.Gold : Kit.Lilac;
        }
    }

    public void Initialize(
        EventReward rewardModel,
        float normalizedScrollPosition,
        string? eventIcon,
        int lastTierClaimed
    )
    {
        RewardModel = rewardModel;
        NormalizedScrollPosition = normalizedScrollPosition;
        pointThreshold.Icon = eventIcon;
        pointThreshold.Text = TextFormatter.Commas(rewardModel.PointThreshold);
        if (rewardModel.GetReward() is { } reward)
            rewardItem.Initialize(rewardModel.EventReference, reward, isGeneric: true);
        PutAmountBesidePicture();
        // Compares points, not tier indexes: with 500 as lastTierClaimed, thresholds 100 and 500
        // are claimed and 1000 isn't.
        SetClaimed(lastTierClaimed >= rewardModel.PointThreshold);
    }

    /// <summary>
    /// The callback goes to rewardItem alone; the pulse runs beside it and delays nothing.
    /// </summary>
    public void AnimateClaim(Action onComplete)
    {
        well.Pulse(1.2f, .4f);
        rewardItem.AnimateClaim(onComplete);
    }

    public void SetClaimed(bool claimed)
    {
        checkmark.Active = claimed;
        rewardItem.Alpha = claimed ? .5f : 1;
        // The item's own claimed state stays off in both cases, since the check mark and the half
        // alpha show it here.
        rewardItem.SetClaimed(false);
    }

    void PutAmountBesidePicture()
    {
        const float PictureSize = 38;
        var amount = rewardItem.Amount;
        // Empty text takes no room. A text 30.2 wide gives 31 + 4 = 35, which moves the picture
        // 17.5 to the left; the cap of 58 keeps picture, gap and amount within 98 of the marker's
        // 104.
        var width = amount.Text == "" ? 0 : Math.Min(58, MathF.Ceiling(amount.Measure().X) + 4);
        rewardItem.Place = Centre(PictureSize, PictureSize, x: -width / 2);
        amount.Place = LeftMiddle(PictureSize + 2, width, PictureSize);
    }
}
