namespace Brindlex.Events;

/// <summary>What stands in front of a tournament's set: a strip of floor, and an emblem for each kind but the televised one.</summary>
public sealed class TournamentModalTheme : Node
{
    static readonly Skin dailyFloor = new() { Fill = new(Kit.Night.Fade(0), Kit.Night.Fade(.45f)) };
    static readonly Skin weeklyFloor = new() { Fill = new(Kit.Amber.Fade(0), Kit.Amber.Fade(.45f)) };

    readonly Box floor;
    readonly Picture foregroundObject;

    public TournamentModalTheme() =>
        Children = [
            floor = new Box { Place = AcrossBottom(0, 48) },
            foregroundObject = new Picture { Place = FromBottom(24, 2, 72, 72) },
        ];

    public void Initialize(Tournament tournament)
    {
        var isWeekly = tournament.Reference == Tournament.WEEKLY;
        floor.Skin = isWeekly ? weeklyFloor : dailyFloor;
        foregroundObject.Path = isWeekly ? "crown" : "microphone";
        foregroundObject.Active = tournament.Reference != Tournament.TV;
    }
}
