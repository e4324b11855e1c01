namespace Brindlex.MatchViews;

/// <summary>Pops the pieces of the board in, in no order, and turns its columns over.</summary>
public sealed class CategoriesAnimator(BoardGrid grid) : Component
{
    const float CategoryShowTime = .03f,
        CategoryPopinTime = .16f,
        HalfFlipSeconds = .16f,
        SecondsBetweenFlips = .04f;

    List<Node> Pieces => field ??= [.. Array.ConvertAll(grid.Cells, column => column.Head), .. grid.Questions];

    public void SetAllActive(bool active)
    {
        foreach (var piece in Pieces)
            piece.Active = active;
    }

    /// <returns>The seconds until the last piece begins its pop.</returns>
    public float Play()
    {
        Audio.Play("clueBoardIntro");
        Pieces.ShuffleInPlace();
        for (var i = 0; i < Pieces.Count; i++)
        {
            var piece = Pieces[i];
            Schedule(
                CategoryShowTime * i,
                () =>
                {
                    piece.Active = true;
                    piece.Scale = .4f;
                    TweenHelper.PopIn(piece, 1.1f, CategoryPopinTime);
                }
            );
        }
        return CategoryShowTime * (Pieces.Count - 1);
    }

    /// <summary>Turns the columns edge on, or from there to face the room again, from left to right.</summary>
    public Tween Flip(bool away)
    {
        Tween last = null!;
        for (var i = 0; i < grid.Cells.Length; i++)
            last = grid.Cells[i]
                .TurnTo((0, away ? 90 : 0), HalfFlipSeconds, away ? Ease.InQuad : Ease.OutQuad)
                .After(i * SecondsBetweenFlips);
        return last;
    }
}
