/*
 * Gives the durations and waits for the idle lights and for the spin on the inner and outer tiles.
 * Plain values and (Min, Max) ranges stand beside small functions whose result depends on their
 * arguments alone.
 */
namespace Brindlex.Progression;

/// <summary>The timing of the spinner's lights, in seconds.</summary>
public static class DailyBonusAnimationParameters
{
    public static readonly (float Min, float Max) GeneralWaitTimeBeforeIdle = (1, 3);
    public static readonly (float Min, float Max) IdleRandomTotalDuration = (5, 7);
    public static readonly (float Min, float Max) IdleRandomTileDuration = (.1f, .3f);
    public static readonly (float Min, float Max) InnerSlowDuration = (2, 3);

    public const float IdleRandomWaitTimeForNextTile = .2f;
    public const float IdleRotationWaitTimeForNextTile = .1f;
    public const float IdleRotationTileDuration = .1f;

    public const float InnerTileDurationWithFullSpeed = 3.5f;
    public const float InnerTileLightOnTime = .05f;
    public const float InnerTileLightOffTime = .4f;
    public const float OuterTileLightOnTime = .03f;
    public const float OuterTileLightOffTime = .35f;

    const float OuterTileWaitTimeForNextTile = .04f;

    public static float GetOuterTileAnimationDurationWithFullSpeed(bool forRegularSpin) => forRegularSpin ? .5f : 2.5f;

    public static float GetInnerTileWaitTimeForNextTile(bool useSlowTime) => useSlowTime ? .25f : .12f;

    /// <summary>
    /// Without the curve the wait stays at .04 s. With it, the wait grows with the square of the
    /// step: step 0 gives .04 * 2 = .08 s, and step 7 gives .04 * 12.78, about .51 s.
    /// </summary>
    public static float GetOuterTileWaitTimeForNextTile(bool useCurve, int slowSteps) =>
        OuterTileWaitTimeForNextTile * (useCurve ? StopCurve(slowSteps) : 1);

    // The last of eight steps takes half a second.
    static float StopCurve(int slowSteps) => 2 + slowSteps * slowSteps * .22f;
}
