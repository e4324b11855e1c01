/*
 * Shows both rings and runs their lights as routines. FillPrizeTiles comes first, since idling and
 * spinning both work on the tiles it makes. Idling and a spin drive the same lights, so
 * StartIdling and AnimateTheBoard stop the idle routine and reset the tiles before they begin. In
 * a spin the outer ring plays a chase and the inner one random flashes at the same time. The
 * result is already known by then: the routines only lead the lights to the given indexes.
 */
using System.Collections;
using static Brindlex.Progression.DailyBonusAnimationParameters;

namespace Brindlex.Progression;

/// <summary>Both rings of tiles, 640 across. The wheel never turns: lights run round it.</summary>
public sealed class SpinnerWheel : Node
{
    const int RotationSteps = 96;
    const int LastChasingStep = 51;

    static readonly Skin emptyDisc = Skin.Picture("spinner/wheel");
    static readonly Skin hub = new()
    {
        Fill = new(0xFFFAF1, 0xE9C59C),
        Radius = Corners.Oval,
        Stroke = Kit.Ring(0x7A3A08, 4),
        Shadow = Kit.Shadow(8, 14, .5f),
    };
    static readonly Skin hubWell = new()
    {
        Fill = Brush.Radial(1, new(0, 0xF07CB4), new(1, Kit.RoseLip)),
        Radius = Corners.Oval,
    };

    readonly Box disc;
    readonly Node outerRing;
    readonly Node innerRing;
    readonly HostFigure host;
    readonly Particles prizeParticles;
    Routine? idleRoutine;

    public SpinnerWheel() =>
        Children = [
            disc = new Box { Skin = emptyDisc },
            outerRing = new Node(),
            innerRing = new Node(),
            new Box
            {
                Skin = hub,
                Place = Centre(144, 144),
                Children =
                [
                    new Box { Skin = hubWell, Place = Inset(7) },
                    new Node
                    {
                        Place = Fill(7, -70, 7, 7),
                        Clips = true,
                        ClipRadius = 65,
                        Children = [host = new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(-8, 68, 146) }],
                    },
                ],
            },
            prizeParticles = new Particles(Sparks.Burst) { Place = Centre(40, 40) },
        ];

    public SpinnerTiles[] RegularTiles { get; private set; } = [];
    public SpinnerTiles[] PremiumTiles { get; private set; } = [];

    /// <summary>
    /// Can be called again with other rings: the old tiles are destroyed, and the disc's layers are
    /// built from emptyDisc, not from the current skin, so no earlier wedges remain. Idling is left
    /// stopped, and StartIdling has to be called afterwards.
    /// </summary>
    public void FillPrizeTiles(SpinnerRings rings)
    {
        StopIdling();
        outerRing.DestroyChildren();
        innerRing.DestroyChildren();
        outerRing.Children = RegularTiles = Make(
            rings.Outer.Count,
            i => new SpinnerTiles(rings.Outer[i], isInner: false, i, rings.Outer.Count)
        );
        innerRing.Children = PremiumTiles = Make(
            rings.Inner.Count,
            i => new SpinnerTiles(rings.Inner[i], isInner: true, i, rings.Inner.Count)
        );
        // The wedges never move, and a turned picture costs forty times as much in each frame as a kept one.
        disc.Skin = emptyDisc with
        {
            Layers = new([.. RegularTiles.Concat(PremiumTiles).Select(tile => tile.WedgeOn(Width))]),
        };
    }

    public void StartIdling()
    {
        StopIdling();
        ResetTheBoard();
        // Takes back the grey that a regular spin leaves on the inner ring.
        innerRing.GroupGrey = 0;
        idleRoutine = Run(Idle());
    }

    /// <summary>
    /// Stops only the routine that picks tiles. Lights already pulsing belong to the tiles, which
    /// is why callers that keep the tiles go on to ResetTheBoard.
    /// </summary>
    public void StopIdling() => idleRoutine?.Stop();

    /// <summary>A routine that ends with the won tiles lit.</summary>
    public IEnumerator AnimateTheBoard(SpinResult result)
    {
        StopIdling();
        ResetTheBoard();
        var isRegularSpin = result.InnerIndex == null;
        innerRing.GroupGrey = isRegularSpin ? 1 : 0;
        host.React(HostMood.Surprised);
        // Started with Run before the outer animation is awaited, so both rings play together.
        // Yielding it afterwards holds the happy face back until the slower ring has finished.
        var inner = result.InnerIndex is { } index ? Run(AnimatePremiumTiles(PremiumTiles[index])) : null;
        yield return AnimateRegularTiles(result.OuterIndex, isRegularSpin);
        yield return inner;
        host.React(HostMood.Happy);
    }

    void ResetTheBoard()
    {
        foreach (var tile in RegularTiles.Concat(PremiumTiles))
            tile.ResetTile();
    }

    // Past the target at full speed, then one slowing lap.
    IEnumerator AnimateRegularTiles(int target, bool isRegularSpin)
    {
        // With 12 tiles and target 3, the light runs at full speed until slowStart has passed and
        // then on to tile 3, where slowing is set. Tiles 4 to 2 follow with slowSteps 0 to 10, and
        // tile 3 comes again with 11 and ends the loop.
        var slowStart = World.Time + GetOuterTileAnimationDurationWithFullSpeed(isRegularSpin);
        var slowing = false;
        var slowSteps = 0;
        for (var index = LookChance.Rand.Next(RegularTiles.Length); ; index = (index + 1) % RegularTiles.Length)
        {
            var tile = RegularTiles[index];
            tile.TurnTileLightOn(OuterTileLightOnTime);
            Audio.Play("dailyBonusPremiumTileOn");
            yield return Wait.Seconds(GetOuterTileWaitTimeForNextTile(slowing, slowSteps));
            // Tested before slowing is set below, so the visit that starts the slow lap cannot
            // also end it. Breaking out before TurnTileLightOff leaves the won tile lit.
            if (slowing && index == target)
                break;
            if (slowing)
                slowSteps++;
            tile.TurnTileLightOff(OuterTileLightOffTime);
            slowing |= World.Time >= slowStart && index == target;
        }
        Celebrate(RegularTiles[target]);
    }

    IEnumerator AnimatePremiumTiles(SpinnerTiles target)
    {
        var slowTime = World.Time + InnerTileDurationWithFullSpeed;
        var stopTime = slowTime + Between(InnerSlowDuration);
        // Goes on past stopTime while the target's own flash is still fading, so that it is lit
        // for good from the dark. RandomUnlit passes over an animating tile, so the target cannot
        // be picked again in that time and the wait ends.
        while (World.Time < stopTime || target.Animating)
        {
            // Null when every tile is busy; the turn then only waits.
            var tile = RandomUnlit(PremiumTiles);
            tile?.TurnTileLightOn(InnerTileLightOnTime);
            yield return Wait.Seconds(GetInnerTileWaitTimeForNextTile(World.Time >= slowTime));
            tile?.TurnTileLightOff(InnerTileLightOffTime);
        }
        target.TurnTileLightOn(InnerTileLightOnTime);
        Celebrate(target);
    }

    /// <summary>
    /// The rings share one particle node, which is moved to the winner before each burst.
    /// </summary>
    void Celebrate(SpinnerTiles won)
    {
        prizeParticles.CanvasPosition = won.CanvasCentre;
        prizeParticles.Burst(24);
        Audio.Play("dailyBonusTileSelect");
    }

    IEnumerator Idle()
    {
        while (true)
        {
            yield return IdleRandomAnimation();
            yield return IdleRotateAnimation();
        }
    }

    IEnumerator IdleRandomAnimation()
    {
        yield return Wait.Seconds(Between(GeneralWaitTimeBeforeIdle));
        ResetTheBoard();
        for (var end = World.Time + Between(IdleRandomTotalDuration); World.Time < end; )
        {
            RandomUnlit(RegularTiles)
                ?.PulseTile(InnerTileLightOnTime, Between(IdleRandomTileDuration), InnerTileLightOffTime);
            RandomUnlit(PremiumTiles)
                ?.PulseTile(OuterTileLightOnTime, Between(IdleRandomTileDuration), OuterTileLightOffTime);
            yield return Wait.Seconds(IdleRandomWaitTimeForNextTile);
        }
    }

    // One light circles the inner ring while two chase round the outer, which at last flashes three times.
    IEnumerator IdleRotateAnimation()
    {
        ResetTheBoard();
        for (var step = 0; step < RotationSteps; step++)
        {
            // Step 0 lights inner tile 0, and each step moves on by one, starting over at the end
            // of the ring.
            Around(PremiumTiles, step).PulseTile(InnerTileLightOnTime, IdleRotationTileDuration, OuterTileLightOffTime);
            // The two lights start side by side on tiles 4 and 3 and run apart, one up and one
            // down. They do so for steps 0 to 51; the remaining steps leave the outer ring to the
            // flashes.
            if (step <= LastChasingStep)
                PulseOuter([Around(RegularTiles, 4 + step), Around(RegularTiles, 3 - step)], IdleRotationTileDuration);
            // The whole outer ring is held longer each time: 5, 15 and then 25 times the usual
            // duration.
            if (step is 60 or 70 or 80)
                PulseOuter(RegularTiles, IdleRotationTileDuration * (step - 55));
            yield return Wait.Seconds(IdleRotationWaitTimeForNextTile);
        }
    }

    static void PulseOuter(SpinnerTiles[] tiles, float hold)
    {
        foreach (var tile in tiles)
            tile.PulseTile(OuterTileLightOnTime, hold, InnerTileLightOffTime);
    }

    /// <summary>
    /// C# keeps the sign of a remainder, so the length is added to bring negative indexes back into
    /// the ring. With 8 tiles, index -3 gives -3, then 5. The ring must not be empty.
    /// </summary>
    static SpinnerTiles Around(SpinnerTiles[] ring, int index) =>
        ring[(index % ring.Length + ring.Length) % ring.Length];

    /// <summary>
    /// Picks evenly among the tiles that are not animating, and gives null if there are none, so
    /// callers use a null-conditional call.
    /// </summary>
    SpinnerTiles? RandomUnlit(SpinnerTiles[] ring) =>
        Array.FindAll(ring, tile => !tile.Animating) is { Length: > 0 } unlit
            ? unlit[LookChance.Rand.Next(unlit.Length)]
            : null;

    float Between((float Min, float Max) range) => float.Lerp(range.Min, range.Max, LookChance.Rand.NextSingle());
}
