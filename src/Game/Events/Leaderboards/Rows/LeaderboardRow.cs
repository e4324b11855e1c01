namespace Brindlex.Events;

/// <summary>What the rows of players and of clubs share.</summary>
public abstract class LeaderboardRow(AvatarDisc? avatar = null) : RankRow(avatar), IReusable
{
    public const float RowHeight = 68;

    ExpandableText? fullScore;
    ScrollArea? parentScrollRect;

    /// <summary>Pictures under "rankIcon1" and so on. With these, only the ranks that they name have one.</summary>
    public Dictionary<string, string>? CustomRankIcons { get; init; }

    protected LeaderboardContext Context { get; private set; }

    // Whoever fills it in sets all the rest.
    public virtual void Reset() => fullScore?.SetText("", null);

    public void SetRankChangedBy(int places) => Moved = places;

    public void ShowIncreaseForRankChangeModal(int places) => Moved = places;

    public void SetScoreTextParentScrollRect(ScrollArea scrollRect)
    {
        parentScrollRect = scrollRect;
        fullScore?.SetParentScrollRect(scrollRect);
    }

    /// <param name="active">The rows of a board that is over are grey.</param>
    protected void Populate(LeaderboardContext context, int index, int rank, bool enable, bool active)
    {
        Context = context;
        Stripe = index;
        Rank = rank;
        Past = !active;
        Active = enable;
    }

    /// <summary>Early in a round most of a group has not played, which a column of zeros would not tell.</summary>
    protected void ShowScore(string? icon, long score, string text) =>
        Score =
            score == 0
                ? (
                    null,
                    $"<size=20>{TextFormatter.Colour(TranslationStore.GetTranslation("leaderboards.no_score"), Kit.Lilac)}</size>"
                )
                : (icon, text);

    /// <summary>A score that is shortened shows all its digits when tapped.</summary>
    protected void ShowCash(string? icon, long score)
    {
        ShowScore(icon, score, TextFormatter.Cash(score));
        var expanded = TextFormatter.WouldTruncateCash(score) ? TextFormatter.Commas(score) : null;
        if (expanded != null && fullScore == null)
        {
            fullScore = Add(new ExpandableText(new ZText()) { Place = RightMiddle(Prize == null ? 18 : 124, 130, 44) });
            if (parentScrollRect != null)
                fullScore.SetParentScrollRect(parentScrollRect);
        }
        fullScore?.SetText("", expanded);
    }

    protected override string? TrophyFor(int rank) =>
        CustomRankIcons != null
            ? CustomRankIcons.GetValueOrDefault($"rankIcon{rank}")
            : Tollver.LeaderboardRankIcon(rank, Context.LeaderboardType);
}
