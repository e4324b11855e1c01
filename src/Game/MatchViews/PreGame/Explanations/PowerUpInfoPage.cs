namespace Brindlex.MatchViews;

/// <summary>One power-up explained, on the paper of a box: its name, a demonstration and what it does.</summary>
public sealed class PowerUpInfoPage : Node
{
    public const float BoxHeight = 606;

    public static readonly Place InBox = Across(44, 420);

    public PowerUpInfoPage(PowerUpType type) =>
        Children = [
            new ZText(type.Name(), 44, Kit.Ink, Face.Display) { Place = Across(6, 56, 20) },
            new PowerUpInfoModalAnimator(type) { Place = TopCentre(74, 480, 268) },
            new ZText(type.Description(), 23, Kit.SoftInk) { Place = Across(352, 68, 44) },
        ];
}
