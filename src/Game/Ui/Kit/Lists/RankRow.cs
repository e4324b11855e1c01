namespace Brindlex.Ui;

/// <summary>A player's line on a leaderboard, 600 x 68 every 72. What it is not given takes no room. For a tap: <c>OnTap</c>.</summary>
public partial class RankRow : Box
{
    const int LongestClubName = 20;

    readonly Picture medal;
    readonly ZText number;
    readonly Picture league;
    readonly Row firstLine;
    readonly ZText playerName;
    readonly Chip change;
    readonly Chip level;
    readonly Chip club;
    readonly Chip score;
    readonly Box prizeWell;
    readonly Chip prize;

    public AvatarDisc Avatar { get; }

    /// <summary>For a row that shows more after the name, or after the level.</summary>
    protected Row FirstLine => firstLine;
    protected Row SecondLine { get; }

    /// <summary>The first three get a medal; below 1 it is no rank.</summary>
    public int Rank
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its place in the list, for the light and dark rows, where that is not its rank.</summary>
    public int? Stripe
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>On a board that is over.</summary>
    public bool Past
    {
        get;
        set => Change(ref field, value);
    }

    public bool You
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>For the copy that <see cref="ScrollList.Stick"/> lays over other rows.</summary>
    public bool Stuck
    {
        get;
        set => Change(ref field, value);
    }

    public string PlayerName
    {
        get;
        set => Change(ref field, value);
    } = "";

    /// <summary>The tier whose badge it wears, from 0.</summary>
    public int? League
    {
        get;
        set => Change(ref field, value);
    }

    public int? Level
    {
        get;
        set => Change(ref field, value);
    }

    public (string? Picture, string Name)? Club
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Places gained, or lost if it is below 0.</summary>
    public int Moved
    {
        get;
        set => Change(ref field, value);
    }

    public (string? Picture, string Text) Score
    {
        get;
        set => Change(ref field, value);
    } = (null, "");

    /// <summary>In a well of its own; <c>(null, "-")</c> for a rank that wins nothing on a board with prizes.</summary>
    public (string? Picture, string Text)? Prize
    {
        get;
        set => Change(ref field, value);
    }

    public static Skin Plate(int index) => plates[(index + 1) & 1];

    // From the name's left edge to the score.
    float RoomForWords => Width - NameLeft - score.Width - (Prize == null ? 26 : 132);

    protected virtual string? TrophyFor(int rank) => Tollver.LeaderboardRankIcon(rank, null);

    protected override void Activated() => ApplyLook();

    void Change<T>(ref T stored, T value)
    {
        if (Set(ref stored, value) && ActiveInScene)
            ApplyLook();
    }

    void ApplyLook()
    {
        Skin =
            You ? (Stuck ? stuck : yours)
            : Past ? past
            : Plate(Stripe ?? Rank - 1);
        Avatar.Ring =
            You ? AvatarRing.You
            : Rank == 1 ? AvatarRing.Leader
            : AvatarRing.Other;
        medal.Path = TrophyFor(Rank);
        medal.Active = medal.Path != null;
        number.Active = !medal.Active;
        number.Text = TextFormatter.Rank(Rank);
        number.TextSize = Rank is >= 1 and < 100 ? 28 : 23;
        league.Path = League is { } tier ? LeagueHelper.GetBadgeForTier(tier) : null;
        ShowScore();
        ShowName();
        ShowSecondLine();
    }

    void ShowScore()
    {
        prizeWell.Active = Prize != null;
        prize.Icon = Prize?.Picture;
        prize.Text = Prize?.Text ?? "";
        score.Color = You ? Kit.Gold : Kit.Amber;
        score.Place = RightMiddle(Prize == null ? 18 : 124, 32, 32);
        score.Icon = Score.Picture;
        score.Text = Score.Text;
    }

    /// <summary>Fits the name between the avatar and the score, with whatever else is on its line.</summary>
    protected void ShowName()
    {
        change.Active = Moved != 0;
        change.Style = Moved > 0 ? rose : fell;
        change.Icon = Moved > 0 ? Glyph.Up : Glyph.Down;
        change.Text = Moved > 0 ? $"+{Moved}" : $"−{-Moved}";
        var besideIt = firstLine.Children.Where(part => part.Active && part != playerName).Sum(part => part.Width + 8);
        var room = RoomForWords - besideIt;
        playerName.Text = PlayerName;
        playerName.Width = Math.Clamp(room, 1, playerName.Measure().X + 1);
        firstLine.Place = At(NameLeft, Level == null && Club == null ? 20 : 8, 300, 28);
    }

    void ShowSecondLine()
    {
        level.Active = Level != null;
        level.Text = Level == null ? "" : TranslationStore.GetTranslation("level_interpolate", Level);
        club.Active = Club != null;
        club.Icon = Club?.Picture;
        var room = RoomForWords - (level.Active ? level.Width + 12 : 0);
        var letters = LongestClubName;
        do club.Text = TextFormatter.Truncate(Club?.Name, letters);
        while (club.Width > room && --letters > 3);
        level.Color = club.Color = You ? Kit.Cream : Kit.Lilac;
    }
}
