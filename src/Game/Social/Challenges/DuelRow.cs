namespace Brindlex.Social;

/// <summary>A row for two players, with the stage that they play on fading into their colours.</summary>
public class DuelRow : Box
{
    static readonly Color yours = 0x6B2059,
        theirs = Kit.Plum6;
    static readonly Skin sides = new()
    {
        Fill = new(90, new(.25f, yours), new(.36f, yours.Fade(0)), new(.64f, theirs.Fade(0)), new(.75f, theirs)),
        Radius = Kit.Plate.Radius,
        Highlight = Kit.Shine(.2f, 2),
    };

    readonly StageArt set = new()
    {
        Studio = false,
        Curtains = false,
        Radius = 0,
        Keep = .42f,
        Place = new((.24f, 0), (.76f, 1), 0, 0),
    };

    protected DuelRow()
    {
        Skin = Kit.Plate;
        Children = [set, new Box { Skin = sides }];
    }

    /// <returns>The stage that is shown: the first, for one that is no longer known.</returns>
    protected Stage ShowStage(string stageReference)
    {
        var stage = StageStore.Get(stageReference) ?? StageStore.FirstNonSpecialStage();
        set.Scenery = stage.Scenery();
        return stage;
    }

    protected static Picture Crown(Place place) =>
        new("crown")
        {
            Place = place,
            Rotation = 24,
            Active = false,
        };
}
