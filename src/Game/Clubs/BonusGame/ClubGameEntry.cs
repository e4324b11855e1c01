/*
 * Draws one bonus game as a card: a framed street scene above, and the title, reward and current
 * state below. The constructor builds the parts for all states at once, and Initialize then fills
 * them from a progress record and switches on those that fit. NameOf is static because the
 * leaderboard modal titles itself with the same translation.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>A bonus game in the games room: locked behind its bar, to be played, or cleared.</summary>
public sealed class ClubGameEntry : Box
{
    const string Board = "clubs/big-board";

    /// <summary>
    /// The two skies behind the street; Initialize picks night for one reference and evening for
    /// the others.
    /// </summary>
    static readonly Skin evening = new() { Fill = new(0x3A2C9C, 0xFF9A5C) },
        night = new() { Fill = new(0x12306E, 0x1FB8C8) };

    readonly Box background;
    readonly Node lockCover,
        unlockProgress,
        clearedMark;
    readonly ZText title,
        unlockCount;
    readonly Bar gameUnlockProgress;
    readonly ClubRewardInfo rewardInfo;
    readonly ZButton playButton,
        infoButton;

    public ClubGameEntry()
    {
        Place = Centre(600, 376);
        Children =
        [
            new Node
            {
                Place = At(8, 8, 584, 250),
                Clips = true,
                ClipRadius = 32,
                Children =
                [
                    background = new Box(),
                    new Rays(((Color)0xFFE9C0).Fade(.55f)) { Place = At(-128, -270, 840, 840) },
                    new Picture("clubs/house-street") { Place = At(-28, 204, 640, 420) },
                    new Picture(Board) { Place = At(72, 16, 440, 220) },
                    new Picture("sets/curtains") { Place = At(0, -70, 584, 389) },
                    lockCover = new Box(Kit.Night.Fade(.55f))
                    {
                        Children = [new Token(Glyph.Lock) { Place = Centre(100, 100) }],
                    },
                ],
            },
            infoButton = IconButton.Info(At(536, 20, 48, 48)),
            title = new ZText("", 36, font: Face.Display)
            {
                Place = At(26, 268, 300, 42),
                Align = TextAlign.Left,
                Shadow = Kit.TextDrop,
            },
            rewardInfo = new ClubRewardInfo(At(24, 312, 42, 42), At(76, 312, 42, 42), TextAlign.Left),
            playButton = new ZButton(Kit.Primary, GetTranslation("clubs.games.play"))
            {
                Place = At(376, 272, 200, 84),
                Components = [new Shortcut(Key.Enter)],
            },
            clearedMark = new Chip(
                Amount.Bare with
                {
                    Color = Kit.MintLight,
                },
                42,
                GetTranslation("clubs.games.cleared"),
                Glyph.Check
            )
            {
                // The check mark, the play button and the unlock bar take up the same lower right
                // corner, so Initialize has to decide which of them are active.
                Place = At(534, 292, 42, 42),
                Align = TextAlign.Right,
            },
            unlockProgress = new Node
            {
                Place = At(330, 276, 246, 68),
                Children =
                [
                    unlockCount = new ZText("", 18) { Place = Across(0, 28), Align = TextAlign.Right },
                    gameUnlockProgress = new Bar(Bar.Amber) { Place = AcrossBottom(0, 32) },
                ],
            },
        ];
    }

    public static string NameOf(string? gameReference) => GetTranslation("leaderboards.titles." + gameReference);

    /// <summary>
    /// Sets each part that depends on the progress, whichever way it falls, so nothing is left over
    /// from an earlier call. The caller supplies what the play button does; the info button is
    /// wired here and shows the same board picture as the card.
    /// </summary>
    public void Initialize(ClubBonusGameProgress progress, Action onPlayButton, ICommonModalOwner modalOwner)
    {
        var reference = progress.ClubBonusGameReference;
        Skin = progress.Unlocked ? Kit.Frame : Kit.GreyFrame;
        background.Skin = reference == "late_brindlex" ? night : evening;
        title.Text = NameOf(reference);
        infoButton.SetAction(() => ClubHomeSubView.ShowInfo(modalOwner, reference, Board));
        rewardInfo.Initialize(ClubRewardInfo.CashReward, progress.ClubCashReward, Kit.Amber);

        // A locked game shows the cover and the bar, an unlocked one the play button, and a
        // complete one the check mark in place of the button. Only the play button depends on both
        // flags.
        playButton.Active = progress.Unlocked && !progress.Complete;
        playButton.SetAction(onPlayButton);
        clearedMark.Active = progress.Complete;
        lockCover.Active = !progress.Unlocked;
        unlockProgress.Active = !progress.Unlocked;
        // The count goes into the translated text as done/needed, with separators from the
        // formatter; 1200 of 5000 is handed over as two formatted numbers around a slash.
        unlockCount.Text = GetTranslation(
            "clubs.games.to_unlock",
            $"{TextFormatter.Commas(progress.Progress)}/{TextFormatter.Commas(progress.ProgressRequirement)}"
        );
        // The cast comes before the division, as whole numbers would drop the fraction: 3 of 4
        // gives 0.75, not 0.
        gameUnlockProgress.Value = (float)progress.Progress / progress.ProgressRequirement;
    }
}
