/*
 * Names the power-ups; a record's reference is matched to these, double_chance to DoubleChance.
 */
namespace Brindlex.RefData;

public enum PowerUpType
{
    None,
    Bomb,
    DoubleChance,
    ExtraTime,
    NoPenalty,
    QuestionPriceDoubler,
    CollectibleDoubler,
    CollectibleTripler,
    CollectibleQuadrupler,
}
