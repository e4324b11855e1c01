/*
 * Lays out one finished challenge as a row with the player on the left, the opponent on the right
 * and a box with stage and date between them. The constructor builds the nodes with empty texts,
 * and Initialize fills them from a ChallengeResult. Initialize first settles who won, then hands
 * each Side its own avatar, score and outcome. Side holds the drawing that both halves share, so
 * the halves differ in nothing but the data they get.
 */
namespace Brindlex.Social;

/// <summary>One challenge that was played out: where, when, and both scores.</summary>
public sealed class ChallengeHistoryModalCell : DuelRow
{
    readonly Side player,
        opponent;
    readonly ZText location,
        date;

    public ChallengeHistoryModalCell()
    {
        // The two sides take 312 of the 574 width, which leaves the 200 wide box a gap of 31 on
        // either side.
        Place = Centre(574, 146);
        Children =
        [
            player = new Side { Place = At(0, 0, 156, 146) },
            opponent = new Side { Place = FromRight(0, 0, 156, 146) },
            new Box
            {
                Skin = new() { Fill = Kit.Aubergine, Radius = 18 },
                Place = TopCentre(80, 200, 56),
                Children =
                [
                    location = new ZText("", 22, font: Face.Display) { Place = Across(4, 28, 8), Wrap = false },
                    date = new ZText("", 15, Kit.Lilac) { Place = Across(30, 22) },
                ],
            },
        ];
    }

    public Portrait OpponentAvatar => opponent.Avatar;

    /// <summary>The player is shown as dressed today, the opponent as the result has it.</summary>
    public void Initialize(ChallengeResult result, string opponentFbId)
    {
        // A winner other than opponentFbId counts as the player, so the id must belong to the
        // opponent of this very result. If the winner is "B" and the opponent is "B", playerWon is
        // false, and the opponent gets the winner's decorations and score.
        var playerWon = result.WinnerFbId != opponentFbId;
        var worn = playerWon ? result.LoserEquippedDecorations : result.WinnerEquippedDecorations;
        location.Text = ShowStage(result.StageReference).Name;
        date.Text = TextFormatter.DateAndTime(result.CreatedAt.ToLocalTime());
        player.Show(
            ChallengeHistoryModal.PlayerAvatar(),
            playerWon ? result.WinnerScore : result.LoserScore,
            playerWon
        );
        opponent.Show(
            ChallengeHistoryModal.OpponentAvatar(worn),
            playerWon ? result.LoserScore : result.WinnerScore,
            !playerWon
        );
    }

    sealed class Side : Node
    {
        readonly ZText points;
        readonly Node crown;

        public Side() =>
            Children = [
                Avatar = new AvatarView(showTitle: true)
                {
                    Place = TopCentre(17, 64, 64),
                    Title = { Place = TopCentre(55, 136, 30) },
                },
                points = new ZText("", 32, font: Face.Display) { Place = Across(104, 38, 8), Wrap = false },
                crown = Crown(At(10, -4, 48, 48)),
            ];

        public AvatarView Avatar { get; }

        public void Show(AvatarData avatar, int score, bool won)
        {
            // A score at or below the constant marks a forfeit, not points, so the translated word
            // takes the number's place, in a smaller size.
            var forfeited = score <= AcceptChallengeForfeitConsequences.IMPOSSIBLY_NEGATIVE_SCORE;
            Avatar.Initialize(avatar);
            points.Text = forfeited
                ? TranslationStore.GetTranslation("challenge_mode.forfeit")
                : TextFormatter.PointsFormattedLikeCash(score);
            points.TextSize = forfeited ? 26 : 32;
            // Size, colour and crown are set on both outcomes, so nothing from an earlier Show
            // stays behind.
            points.Color = won ? Kit.Amber : Kit.Lilac;
            crown.Active = won;
        }
    }
}
