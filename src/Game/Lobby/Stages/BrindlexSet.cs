namespace Brindlex.Lobby;

/// <summary>A stage's scenery with the studio on it, best at 3 to 2. The studio's pieces can pop up from the floor.</summary>
public sealed partial class BrindlexSet : Node
{
    const float PopSeconds = .32f,
        PopsApart = .06f;

    readonly StageArt scenery;
    readonly Piece[] pieces;
    readonly TweenCollection popping = new();

    /// <summary>Nothing shows until a stage is loaded.</summary>
    public void Initialize()
    {
        scenery.Active = false;
        SetImagesEnabled(false);
    }

    public void LoadAssetsForStage(Stage stage)
    {
        LoadScenery(stage);
        SetImagesEnabled(true);
    }

    /// <summary>The studio stays as it is, hidden or shown, but takes the pieces that the stage brings.</summary>
    public void LoadScenery(Stage stage)
    {
        scenery.Scenery = stage.Scenery();
        scenery.Active = true;
        foreach (var piece in pieces)
            piece.OwnPicture = stage.SetIcon(piece.Kind);
        Resized();
    }

    public void PrepareScenery(Painter painter)
    {
        scenery.Prepare(painter);
        foreach (var piece in pieces)
            if (piece.OwnPicture != null)
                painter.Prepare(piece.Skin!, piece.Width, piece.Height);
    }

    public void SetImagesEnabled(bool enabled)
    {
        popping.Cancel();
        foreach (var piece in pieces)
        {
            piece.Active = enabled;
            piece.Scale = 1;
        }
    }

    /// <summary>Shows the studio piece by piece; gives the seconds that this takes.</summary>
    public float PopUp()
    {
        SetImagesEnabled(true);
        for (var i = 0; i < pieces.Length; i++)
        {
            pieces[i].Scale = (1, 0);
            popping.Add(pieces[i].ScaleTo(1, PopSeconds, Ease.OutBack).After(i * PopsApart));
        }
        return popping[^1].Duration;
    }
}
