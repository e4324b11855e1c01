/*
 * Shows one answer and moves it through its looks: ready, glowing, struck out, and right or wrong.
 * SetContent is the entry for each new state of the answer; it picks the look from the fields
 * struck and glowing, and schedules StrikeOut if the answer has just been hidden. The reveal
 * methods then set a final look directly. Show and Hide only scale the key, sharing one tween.
 */
namespace Brindlex.MatchViews;

/// <summary>One answer of the open clue. The key with its number chooses it too.</summary>
public sealed class AnswerView : AnswerKey
{
    // A bomb is on its way for a moment before it strikes.
    const float DelayBeforeHidden = .1f,
        DelayBeforeBlast = .42f;

    /// <summary>
    /// Its length also limits the numbering: indices 0 to 3 get the numbers 1 to 4 and a shortcut,
    /// and an index of 4 or more gets neither.
    /// </summary>
    static readonly Key[] keys = [Key.One, Key.Two, Key.Three, Key.Four];

    readonly Particles sparks = new(Sparks.Burst) { Place = Fill(70, 24, 70, 30) };
    readonly ZText? number;
    Routine? hiding;
    Tween? coming;
    bool glowing,
        struck;

    public AnswerView(int index, Answer answer)
    {
        Name = $"Answer{index + 1}";
        // Starts invisible; Show grows it to full size.
        Scale = 0;
        Label.Tags = false;
        AnswerModel = answer;
        Add(sparks);
        if (index >= keys.Length)
            return;
        number = Front.Add(new ZText($"{index + 1}", 23, font: Face.Display) { Place = LeftMiddle(16, 32, 40) });
        AddComponent(new Shortcut(keys[index]));
    }

    public Answer AnswerModel { get; private set; }

    /// <param name="softReset">Keeps the glow of a double chance.</param>
    public void SetContent(Answer answer, bool softReset)
    {
        AnswerModel = answer;
        Text = answer.Text;
        // A soft reset can keep a glow but not start one.
        glowing = glowing && softReset;
        // Reads AnswerModel, so it must follow the assignment above. A hidden answer is unusable
        // at once, even while its strike is still pending.
        Enable();
        // A strike scheduled for the former content must not land on the new one.
        hiding?.Stop();
        // An answer that stays hidden keeps its strike and does not play it again; one that is
        // back in play loses it.
        struck &= answer.Hidden;
        ApplyLook();
        if (answer.Hidden && !struck)
            hiding = Schedule(
                answer.HideReason == Answer.HideReasons.Bomb ? DelayBeforeBlast : DelayBeforeHidden,
                StrikeOut
            );
    }

    public void Enable() => Usable = !AnswerModel.Hidden;

    public void Disable() => Usable = false;

    public void ShowGlow() => SetGlow(true);

    public void HideGlow() => SetGlow(false);

    public Tween Show(float delay = 0) => Grow(1, .22f, Ease.OutBack).After(delay);

    /// <summary>Makes room for an enlarged photo.</summary>
    public void Hide() => Grow(0, .12f, Ease.InQuad).After(DelayBeforeHidden);

    public void ShowCheckboxFromTap()
    {
        Become(AnswerModel.Correct ? AnswerLook.Right : AnswerLook.Wrong);
        if (AnswerModel.Correct)
            BurstSparks(Sparks.Burst, 26);
    }

    public void AutomaticAnswerReveal()
    {
        // A hidden answer keeps its struck look when the rest are revealed.
        if (!AnswerModel.Hidden)
            Become(AnswerModel.Correct ? AnswerLook.Revealed : AnswerLook.Dismissed);
    }

    protected override void Arrange()
    {
        base.Arrange();
        number?.Color = Look is AnswerLook.Right or AnswerLook.Wrong ? Style!.Text : Kit.SoftInk;
    }

    void SetGlow(bool on)
    {
        glowing = on;
        // A result or a strike already on show is not replaced; the new value of glowing is only
        // stored.
        if (Look is AnswerLook.Ready or AnswerLook.SecondChance)
            ApplyLook();
    }

    /// <summary>
    /// Being struck outranks the glow, so a struck answer stays so during a double chance.
    /// </summary>
    void ApplyLook() =>
        Look =
            struck ? AnswerLook.TakenAway
            : glowing ? AnswerLook.SecondChance
            : AnswerLook.Ready;

    void StrikeOut()
    {
        struck = true;
        ApplyLook();
        this.Shake();
        BurstSparks(Sparks.Blast, AnswerModel.HideReason == Answer.HideReasons.Bomb ? 36 : 12);
    }

    void BurstSparks(ParticleStyle style, int count)
    {
        sparks.Style = style;
        sparks.Burst(count);
    }

    Tween Grow(float scale, float seconds, Ease ease)
    {
        // Show and Hide drive the same scale, so the earlier tween is stopped before the two can
        // pull against each other.
        coming?.Cancel();
        return coming = this.ScaleTo(scale, seconds, ease);
    }
}
