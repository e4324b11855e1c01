namespace Brindlex.RefData;

public abstract class RewardStore : ReferenceStore<Reward>
{
    /// <summary>Replaces a reward with the same reference.</summary>
    public static new void Add(Reward reward) => Set(reward);

    public static void Grant(string reference) => Get(reference)?.Grant(1, Vesker.User);
}
