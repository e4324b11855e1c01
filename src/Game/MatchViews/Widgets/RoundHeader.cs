/*
 * Titles the banner and sizes it for the board or for a clue, with glitter behind it on the board.
 * Set does this when the round or the place changes, and the animator made in the constructor
 * brings the banner in. Because that animator has Drops set, it slides down from above instead of
 * growing in place.
 */
namespace Brindlex.MatchViews;

/// <summary>The banner that names the round: 420 x 108 over the board, 260 x 64 over a clue.</summary>
public sealed class RoundHeader : HangingBanner
{
    static readonly ParticleStyle glitter = Sparks.Glitter with { Lifetime = .7f, Rate = 14, Idle = false };

    readonly Node particleContainer;
    Particles? instantiatedRoundParticles;
    (Logic.RoundType Type, bool IsCategory)? current;

    public RoundHeader()
    {
        particleContainer = Add(new Node { Place = Fill(20, 10, 20, 10) });
        Animator = AddComponent(new RoundHeaderAnimator { Drops = true });
    }

    public RoundHeaderAnimator Animator { get; }

    /// <summary>
    /// Types other than the first two get the name of the final round.
    /// </summary>
    public static string NameOf(Logic.RoundType type) =>
        TranslationStore.GetTranslation(
            type switch
            {
                Logic.RoundType.Brindlex => "round_name.brindlex",
                Logic.RoundType.DoubleBrindlex => "round_name.double_brindlex",
                _ => "round_name.final_brindlex",
            }
        );

    /// <param name="isCategory">On the board.</param>
    /// <param name="speed">A speed match shows only the first word.</param>
    public void Set(Logic.RoundType type, bool isCategory, bool speed)
    {
        // A repeated call for the same round and place stops here, so the glitter is not
        // restarted.
        if (current == (type, isCategory))
            return;
        current = (type, isCategory);
        (Place, Title.Place, Title.TextSize) = isCategory
            ? (TopCentre(0, 420, 108), Across(8, 46, 30), 38)
            : (TopCentre(0, 260, 64), Across(4, 46, 20), 28);
        Title.Text = RoundTitle(speed ? TextFormatter.FirstWordOnly(NameOf(type)) : NameOf(type), isCategory ? 27 : 20);
        // Over a clue the existing particles are kept as they are.
        if (!isCategory)
            return;
        // The old particles go first, so two sets never run together. The rate grows with the
        // type's number: 14 for 0, 28 for 1.
        instantiatedRoundParticles?.Destroy();
        instantiatedRoundParticles = particleContainer.Add(
            new Particles(glitter with { Rate = glitter.Rate * (1 + (int)type) }) { Emitting = true }
        );
    }

    public void ShowRoundBanner(Action? onComplete) => Animator.PopInRoundHeader(onComplete);

    /// <summary>Particles that are already flying fade out by themselves.</summary>
    public void ToggleRoundParticlesVisibility(bool visible) => instantiatedRoundParticles?.Emitting = visible;
}
