/*
 * Lays out the power-ups offered for a clue and carries out a tap on one. Initialize fills the
 * slots and stores the match and the callback that spends a power-up; until then taps are ignored.
 * Use asks that callback, then updates the row, the tapped slot, the key cursor and the gem count.
 * The list selectedPowerUps records uses in order, so that the screen can later send the newest
 * picture to an answer or another target.
 */
namespace Brindlex.MatchViews;

/// <summary>The bar of power-ups under a clue: seven slots, of which up to four are filled so that they stand centred.</summary>
public sealed class PowerUps : Node
{
    /// <summary>
    /// Horizontal offsets from the middle of the bar. The order is that of the slot numbers, not
    /// from left to right: the last two serve only a pair.
    /// </summary>
    static readonly float[] slotCentres = [-228, -76, 0, 76, 228, -114, 114];
    /// <summary>
    /// Indexed by the number offered. Three go to slots 0, 2 and 4, so they stand at -228, 0 and
    /// 228; two go to slots 5 and 6, at -114 and 114.
    /// </summary>
    static readonly int[][] slotsByCount =
    [
        [],
        [2],
        [5, 6],
        [0, 2, 4],
        [0, 1, 3, 4],
    ];
    static readonly PowerUpType[] ANIMATE_ON_WRONG = PowerUpKind.TypesWhere(kind => kind.AnimatesOnWrong);

    readonly PowerUpView[] powerUps;
    /// <summary>
    /// Oldest first. A power-up leaves it when its picture is sent off or its use is refused.
    /// </summary>
    readonly List<PowerUpView> selectedPowerUps = [];
    readonly MiniHardCurrencyBar miniHardCurrencyBar;
    Logic? logic;
    Func<GamePowerUp, int, bool>? powerUpAction;

    public PowerUps(MiniHardCurrencyBar bar)
    {
        miniHardCurrencyBar = bar;
        Children = powerUps = Make(
            slotCentres.Length,
            slot => new PowerUpView { Place = Centre(140, 108, slotCentres[slot]), Active = false }
        );
        foreach (var button in powerUps)
            button.SetAction(Use, button);
    }

    /// <summary>Where the keys go on after the last power-up.</summary>
    public Func<Node?> NextStop { private get; init; } = () => null;

    public IReadOnlyList<PowerUpView> Slots => powerUps;
    /// <summary>
    /// Counts filled slots, including those already used or hidden by HideAll.
    /// </summary>
    public int Count => powerUps.Count(button => button.GamePowerUp != null);
    public PowerUpView? FirstActivePowerUp => Array.Find(powerUps, button => button.GamePowerUp != null);
    public PowerUpView? LastSelectedPowerUp => selectedPowerUps.Count > 0 ? selectedPowerUps[^1] : null;

    /// <param name="use">Is given the power-up and its slot, and says whether the match used it.</param>
    public void Initialize(Logic match, List<GamePowerUp> offered, Func<GamePowerUp, int, bool> use)
    {
        logic = match;
        powerUpAction = use;
        selectedPowerUps.Clear();
        // More than four offers use the layout for four, and those after the fourth are not shown.
        var slots = slotsByCount[Math.Min(offered.Count, slotsByCount.Length - 1)];
        // Every slot is set, also the unused ones: they get null, which hides them and clears the
        // last clue's power-up. With two offers, slot 6 is at position 1 of its layout and takes
        // offered[1].
        for (var slot = 0; slot < powerUps.Length; slot++)
            powerUps[slot]
                .SetPowerUp(
                    Array.IndexOf(slots, slot) is >= 0 and var step ? offered[step] : null,
                    match.PowerUpUsageContext
                );
    }

    public void EnableInteractivity() => Array.ForEach(powerUps, button => button.EnableInteractivity());

    public void DisableInteractivity() => DisableInteractivityExcept(null);

    public void LockAll() => Array.ForEach(powerUps, button => button.Lock());

    public void HideAll() => Array.ForEach(powerUps, button => button.Active = false);

    public void DisableInteractivityExcept(PowerUpView? spared)
    {
        foreach (var button in powerUps)
            if (button != spared)
                button.DisableInteractivity();
    }

    public void DisableAll()
    {
        foreach (var button in powerUps)
        {
            // A used power-up keeps its colours, and only those left unused turn grey.
            if (selectedPowerUps.Contains(button))
                button.Deactivate();
            else
                button.Disable();
        }
    }

    /// <summary>Sends the picture of the power-up that was tapped last.</summary>
    public void AnimatePowerUpTo(Node target, Action? after = null)
    {
        // The newest is removed after it is sent, so a second call sends the one used before it.
        // With none selected nothing flies and the callback is not run.
        LastSelectedPowerUp?.FlyPowerUpTo(target, after);
        RemoveNewestPowerup();
    }

    public void TryAnimatePowerUpToAnswer(AnswerView answer, AnswerQuestionResult result)
    {
        // Only the newest selection is looked at; an older one of a fitting kind stays where it
        // is.
        if (result.WrongAnswerChosen && LastSelectedPowerUp is { } newest && ANIMATE_ON_WRONG.Contains(newest.Type))
            AnimatePowerUpTo(answer);
    }

    void RemoveNewestPowerup()
    {
        if (selectedPowerUps.Count > 0)
            selectedPowerUps.RemoveAt(selectedPowerUps.Count - 1);
    }

    void Use(PowerUpView button)
    {
        // Taps count only once the clue's timer has started. Initialize sets logic and
        // powerUpAction together, so past this check the action is there to call.
        if (logic?.SelectedQuestion is not { TimerStarted: true } || button.GamePowerUp is not { } powerUp)
            return;
        // Selected first: the screen reacts inside the use, and flies the newest selection.
        selectedPowerUps.Add(button);
        // Read before the use, which may change what the power-up costs.
        var cost = button.UseCost;
        // The callback gets the number of the slot in the bar, not the position among those
        // offered: the first of two is slot 5.
        if (!powerUpAction!(powerUp, Array.IndexOf(powerUps, button)))
        {
            // Takes back the early selection, so that a refused power-up can't be flown later.
            RemoveNewestPowerup();
            button.Shake();
            Audio.Play("buttonDisabled");
            return;
        }
        // Must precede Activate. When several power-ups are allowed, it disables every slot of the
        // same type, the tapped one included, and Activate then restores that one's colours.
        PowerUpHelper.UpdatePowerUpsOnUse(button, powerUps, logic.AvailablePowerUpSettings.MultiplePowerUpsActive);
        button.Activate();
        button.AnimateSelf();
        // By now the tapped slot is unusable, so the search finds the first other slot that still
        // works. Failing that, the cursor leaves the bar.
        if (Input.Cursor.Chosen == button)
            Input.Cursor.Chosen = Array.Find(powerUps, other => other is { Active: true, Usable: true }) ?? NextStop();
        // A free use charges nothing, so the gem count is left alone.
        if (cost > 0)
            miniHardCurrencyBar.UpdateDisplay(cost);
    }
}
