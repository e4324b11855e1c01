using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>
/// All that players see and hear of one kind of power-up, an entry each. What it does to the clue and to the score is a rule:
/// see <see cref="PowerUpPool"/>.
/// </summary>
public sealed record PowerUpKind
{
    static readonly Dictionary<PowerUpType, PowerUpKind> all = new()
    {
        [PowerUpType.Bomb] = new()
        {
            Icon = "bomb",
            ShowEffect = use => use.Clue.OnBomb(Math.Max(use.Model.OpenQuestion.Answers.FindIndex(Bombed), 0)),
            Demonstrate = clue => clue.Bomb(),
        },
        [PowerUpType.DoubleChance] = new()
        {
            Icon = "clover",
            Soundless = true,
            AnimatesOnWrong = true,
            ShowEffect = use => use.Clue.OnDoubleChance(),
            Demonstrate = clue => clue.DoubleChance(),
        },
        [PowerUpType.ExtraTime] = new()
        {
            Icon = "hourglass",
            HelpsWhenShortOfTime = true,
            SecondsAtWork = () => SettingStore.GetFloat("powerup_extra_time_amount"),
            ShowEffect = use => use.Clue.OnExtraTime(),
            Demonstrate = clue => clue.ExtraTime(),
        },
        [PowerUpType.NoPenalty] = new()
        {
            Icon = "shield",
            Soundless = true,
            AnimatesOnWrong = true,
            ShowEffect = use => use.Clue.OnNoPenalty(),
            Demonstrate = clue => clue.NoPenalty(),
        },
        [PowerUpType.QuestionPriceDoubler] = new()
        {
            Icon = "bolt",
            AnimatesOnWrong = true,
            ShowEffect = DoublePrice,
            Demonstrate = clue => clue.QuestionPriceDoubler(),
        },
        [PowerUpType.CollectibleDoubler] = CollectibleMultiplier(PowerUpType.CollectibleDoubler),
        [PowerUpType.CollectibleTripler] = CollectibleMultiplier(PowerUpType.CollectibleTripler),
        [PowerUpType.CollectibleQuadrupler] = CollectibleMultiplier(PowerUpType.CollectibleQuadrupler),
    };

    public required string Icon { get; init; }

    /// <summary>Its sound plays when it takes effect, not when it is tapped.</summary>
    public bool Soundless { get; init; }

    /// <summary>Its picture flies to an answer that turns out wrong.</summary>
    public bool AnimatesOnWrong { get; init; }

    /// <summary>After this its picture fades; none for one that stays until the clue is over, or flies.</summary>
    public Func<float>? SecondsAtWork { get; init; }

    /// <summary>The clue that explains it has little time left.</summary>
    public bool HelpsWhenShortOfTime { get; init; }

    /// <summary>On the clue screen, once the match has used it.</summary>
    public required Action<PowerUpUse> ShowEffect { get; init; }

    /// <summary>Its work on the miniature clue that explains it.</summary>
    public required Func<PowerUpInfoModalAnimator, IEnumerator> Demonstrate { get; init; }

    public static PowerUpKind Of(PowerUpType type) => all[type];

    public static PowerUpType[] TypesWhere(Func<PowerUpKind, bool> holds) =>
        [.. all.Where(entry => holds(entry.Value)).Select(entry => entry.Key)];

    /// <summary>What a new type lacks would otherwise only show in the match that draws it.</summary>
    public static void CheckAll()
    {
        foreach (var type in Enum.GetValues<PowerUpType>())
        {
            if (type == PowerUpType.None)
                continue;
            if (!all.ContainsKey(type))
                throw new InvalidOperationException($"The power-up {type} has no entry in {nameof(PowerUpKind)}.");
            if (!PowerUpPool.HasRule(type))
                throw new InvalidOperationException($"The power-up {type} has no rule in {nameof(PowerUpPool)}.");
        }
    }

    static bool Bombed(Answer answer) => answer is { Hidden: true, HideReason: Answer.HideReasons.Bomb };

    // The stake itself stays as it is: the rules double what the answer changes.
    static void DoublePrice(PowerUpUse use)
    {
        var stake = use.Model.CurrentWager;
        var doubled = use.ToWager(2 * stake);
        use.Clue.OnQuestionPriceDoubler(use.ToWager(stake), doubled);
        use.ShowOnBoard(doubled);
    }

    static PowerUpKind CollectibleMultiplier(PowerUpType type) =>
        new()
        {
            Icon = "magnet",
            ShowEffect = use => use.Clue.OnCollectibleMultiply(type.CollectibleMultiplier()),
            Demonstrate = clue => clue.CollectibleMultiplier(),
        };
}
