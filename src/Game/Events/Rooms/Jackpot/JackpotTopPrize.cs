/*
 * Fades between a dark sign and a lit one that lies over it. Initialize only keeps the formatted
 * points; the text appears when UnlockJackpot or LockJackpot runs, so Initialize must come first.
 * Both go through Light, which switches the wording, icon and type at once and lets just the
 * lights and coins fade.
 */
namespace Brindlex.Events;

/// <summary>The jackpot's own row, 600 x 128: in lights while the bet is high enough to win it, dark and locked below that.</summary>
public sealed class JackpotTopPrize : Node
{
    const float LightUpSeconds = .4f;

    static readonly SignStyle dark = SignStyle.Room(0x4A2A60, 0x38204C);
    static readonly SignStyle lit = SignStyle.Room(Kit.Rose, 0x9E1450);

    readonly Sign litSign;
    readonly Node coins;
    readonly Chip title;
    readonly ZText pointsText;
    Tween? lighting;
    string points = "";

    public JackpotTopPrize() =>
        Children = [
            new Box { Skin = dark.Body, Children = [new Box { Skin = dark.Face, Place = Fill(11, 11, 11, 17) }] },
            litSign = new Sign("", lit) { Place = Fill(), Alpha = 0 },
            coins = new Node
            {
                Children =
                [
                    new Heap("coin", 5) { Place = Heap.Standing(84, 102, 50) },
                    new Heap("coin", 5) { Place = Heap.Standing(516, 102, 50) },
                ],
            },
            title = new Amount(null, TranslationStore.GetTranslation("jackpot_room.top_prize"))
            {
                Place = TopCentre(16, 54, 54),
                Color = Kit.Gold,
            },
            pointsText = new ZText("", 30, font: Face.Display) { Place = Across(70, 34, 150), Wrap = false },
        ];

    /// <summary>
    /// Changes as soon as the state is set, before the fade has ended.
    /// </summary>
    public bool IsUnlocked { get; private set; }

    public void Initialize(int pointsRequirement) =>
        points = TextFormatter.PointsFormattedWithCommas(pointsRequirement);

    public void UnlockJackpot() => Light(true);

    public void LockJackpot() => Light(false);

    void Light(bool on)
    {
        IsUnlocked = on;
        title.Icon = on ? null : Glyph.Lock;
        title.Height = on ? 54 : 46;
        // Lit, the line is the bare points; locked, it is a sentence with the points filled in,
        // hence the smaller type.
        pointsText.Text = on ? points : TranslationStore.GetTranslation("jackpot_room.needs_higher_bet", points);
        pointsText.Font = on ? Face.Display : Face.Body;
        pointsText.TextSize = on ? 30 : 18;
        lighting?.Cancel();
        // Starts from the present strength, so a change in mid-fade does not jump: locked at .5,
        // the sign goes from .5 to 0 and the coins from .675 to .35. They never go out fully.
        lighting = this.Animate(
            litSign.Alpha,
            on ? 1 : 0,
            LightUpSeconds,
            strength =>
            {
                litSign.Alpha = strength;
                coins.Alpha = float.Lerp(.35f, 1, strength);
            }
        );
    }
}
