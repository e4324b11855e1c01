namespace Brindlex.Ui;

/// <summary>A player's card in the decorations they wear.</summary>
public class AvatarWithScoreboard : PlayerCard
{
    // Where the picture on a board begins.
    const float PictureLeft = 238;

    readonly AvatarWithTitle avatar;
    string boardReference = "";

    public AvatarWithScoreboard(bool clickable = false)
        : base(new AvatarWithTitle(clickable))
    {
        avatar = (AvatarWithTitle)Avatar;
        avatar.Title.Place = At(116, 91, 164, 26);
        Score = Add(
            new GameWagerView
            {
                Place = Points.Place,
                Align = TextAlign.Left,
                Pivot = (0, .5f),
            }
        );
        Score.SiblingIndex = Points.SiblingIndex;
        Points.Active = false;
    }

    public GameWagerView Score { get; }
    public Node ScoreRectTransform => Score;
    public bool HasPictureBoard => DecorationLook.Of(boardReference)?.Art != null;

    /// <summary>For a card that is on show by itself. In a match there is no room for it there.</summary>
    public bool TitleUnderPortrait
    {
        init => avatar.Title.Place = value ? At(-19, 86, 138, 32) : avatar.Title.Place;
    }

    public void Initialize(AvatarWithScoreboardData data)
    {
        SetBoard(data);
        avatar.Initialize(data.AvatarInfo);
        MakeRoom(data, avatar.HasWideFrame);
    }

    public void SetBoard(AvatarWithScoreboardData data)
    {
        boardReference = data.BoardData.BoardReference ?? "";
        var look = DecorationLook.Of(boardReference);
        Color? textColor = look == null ? null : PlayerDecorationHelper.GetBoardTextColor(boardReference);
        Plate.Skin = look?.Board ?? (data.BoardData.IsLocalUser ? Kit.YourPlate : Kit.Plate);
        PlayerName.Text = NameOf(data);
        PlayerName.Color = textColor ?? Kit.Cream;
        Score.SetColor(textColor ?? Kit.Amber);
        SetScore(data.Score);
    }

    // A guest's numbered name is not shown to themselves: it could not be told from opponents who are guests too.
    static string NameOf(AvatarWithScoreboardData data) =>
        data.BoardData.IsLocalUser && data.PlayerName == AuthenticatedUserSocialDataManager.GuestName
            ? TranslationStore.GetTranslation("matchmaking_you")
            : data.PlayerName ?? "";

    public void SetScore(GameWager score) => Score.Initialize(score);

    public Tween AnimateScoreChange(GameWager oldScore, GameWager newScore, float animationTime) =>
        Score.TweenCount(oldScore, newScore, animationTime);

    public void ToggleFrameLocked(bool locked) => avatar.ToggleFrameLocked(locked);

    public void ToggleTitleLocked(bool locked) => avatar.ToggleTitleLocked(locked);

    public void ToggleBoardLocked(bool locked) => Plate.Alpha = AvatarAnimationHelper.GetAlphaForLockedState(locked);

    public void AnimateChange(AvatarWithScoreboardData data)
    {
        if (boardReference != (data.BoardData.BoardReference ?? ""))
            AvatarAnimationHelper.AnimateChangeWithAlpha(Plate, () => SetBoard(data), fadeOutFirst: true);
        avatar.AnimateChange(data.AvatarInfo);
        MakeRoom(data, avatar.HasWideFrame || DecorationLook.Of(data.AvatarInfo.FrameData.FrameReference)?.Art != null);
    }

    // A wide frame needs room on the left; a board's border and the title on it need some below, its picture on the right.
    void MakeRoom(AvatarWithScoreboardData data, bool wideFrame)
    {
        var decorated =
            !string.IsNullOrEmpty(data.BoardData.BoardReference)
            || !string.IsNullOrEmpty(data.AvatarInfo.TitleReference);
        PlayerName.Offset = (wideFrame ? 17 : 0, 0);
        Score.Offset = (PlayerName.Offset.X, decorated ? 5 : 0);
        Score.Width = (HasPictureBoard ? PictureLeft - 8 : 280) - 110 - Score.Offset.X;
        ClubPicture.Offset = (0, HasPictureBoard ? 22 : 0);
    }
}
