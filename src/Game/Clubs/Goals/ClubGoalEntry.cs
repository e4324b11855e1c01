/*
 * Draws one club goal as a row that can be reused for another goal. Initialize rewrites the texts,
 * picture, reward, skin and bar from the progress it is given, and keeps the filled share. FillBar
 * later replays the bar from zero up to that share, so it belongs after Initialize. The info
 * button appears only when the caller passes an action for it.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>One of the club's goals, 600 by 198: how far the club is, and what it pays.</summary>
public sealed class ClubGoalEntry : Box, IReusable
{
    /// <summary>
    /// Must stay above the complete skin, which copies it: static fields are set in the order in
    /// which they are written.
    /// </summary>
    static readonly Skin running = Kit.Plate with { Radius = 32 };
    static readonly Skin complete = running with
    {
        Stroke = Kit.Ring(Kit.Mint, 3),
        Glow = new(0, 0, 18, Kit.Mint.Fade(.5f)),
    };

    readonly Token goalIcon;
    readonly Mark completeMark;
    readonly ZText goalDesc,
        progressCountText;
    readonly Bar rewardProgress;
    readonly ClubRewardInfo rewardInfo;
    readonly ZButton moreInfoButton;
    float share;

    public ClubGoalEntry()
    {
        Place = Centre(600, 198);
        Children =
        [
            goalIcon = new Token { Place = At(18, 18, 104, 104) },
            completeMark = new Mark { Place = At(86, 84, 42, 42) },
            goalDesc = new ZText("", 26) { Place = Fill(140, 18, 164, 104), Align = TextAlign.Left },
            progressCountText = new ZText("", 30, Kit.MintLight, Face.Display)
            {
                Place = Fill(140, 96, 156, 64),
                Align = TextAlign.Left,
                Wrap = false,
            },
            rewardProgress = new Bar(Bar.Mint),
            moreInfoButton = new IconButton(Glyph.Info)
            {
                Name = "everyone's share",
                Place = FromRight(162, 134, 54, 52),
            },
            new Box
            {
                Skin = Kit.Well,
                Place = FromRight(18, 18, 130, 162),
                Children = [rewardInfo = new ClubRewardInfo(TopCentre(12, 96, 96), BottomCentre(13, 36, 36))],
            },
        ];
    }

    /// <summary>
    /// A type other than the three named here falls back to the picture of activity points.
    /// </summary>
    public static string PictureOf(string? goalReference) =>
        ClubProgressTypeExtensions.FromReference(goalReference) switch
        {
            ClubProgressType.GamesWon => "trophy",
            ClubProgressType.AnsweredClues => "light-bulb",
            ClubProgressType.SoftCurrencyWon => "coin",
            _ => ClubLook.ActivityPoints,
        };

    public void Initialize(ClubGoalProgress progress, Action<ClubGoalProgress>? showGoalInfoModal = null)
    {
        var requirement = TextFormatter.Commas(progress.ProgressRequirement);
        Skin = progress.Complete ? complete : running;
        goalIcon.Path = PictureOf(progress.ClubGoalReference);
        goalDesc.Text = GetTranslation($"clubs.{progress.ClubGoalReference}_desc", requirement);
        rewardInfo.Initialize(ClubRewardInfo.XPReward, progress.ClubXpReward, Kit.Cream);
        completeMark.Active = progress.Complete;
        progressCountText.Text = progress.Complete
            ? GetTranslation("clubs.goals.complete")
            : $"{TextFormatter.Commas(progress.Progress)} <size=23>{TextFormatter.Colour("/ " + requirement, Kit.Lilac)}</size>";
        // The cast keeps the fraction: 50 of 200 gives 0.25, where whole numbers would give 0. A
        // complete goal is simply 1, whatever its count says.
        share = progress.Complete ? 1 : (float)progress.Progress / progress.ProgressRequirement;
        rewardProgress.Value = share;
        moreInfoButton.Active = showGoalInfoModal != null;
        // The bar ends 164 from the right edge, beside the reward, or 228 when the info button
        // stands between them. In a row 600 wide that leaves it 418 or 354.
        rewardProgress.Place = Fill(18, 146, moreInfoButton.Active ? 228 : 164, 22);
        // The action holds the goal of this call, so it has to be set again whenever the row is
        // reused.
        moreInfoButton.SetAction(() => showGoalInfoModal?.Invoke(progress));
    }

    // It keeps nothing that the next goal does not replace.
    public void Reset() { }

    public void FillBar()
    {
        // Without this the bar would start from the share that Initialize has already set, and
        // there would be no movement to see.
        rewardProgress.Value = 0;
        rewardProgress.MoveValueTo(share);
    }
}
