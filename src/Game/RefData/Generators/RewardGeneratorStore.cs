/*
 * Finds the generators that belong to one event.
 */
namespace Brindlex.RefData;

public abstract class RewardGeneratorStore : ReferenceStore<RewardGenerator>
{
    public static List<RewardGenerator> GetByEvent(string eventReference) =>
        All(generator => generator.EventReference == eventReference);

    /// <summary>
    /// Takes the largest single quantity, not the sum: generators giving 1, 3 and 5 copies yield 5.
    /// </summary>
    public static int GetHighestQuantityOfRewardGeneratorsByEvent(string eventReference) =>
        GetByEvent(eventReference).MaxOrDefault(generator => generator.Quantity);
}
