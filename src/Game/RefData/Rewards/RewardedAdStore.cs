/*
 * Keeps the advertisement caps and rewards, looked up by placement reference.
 */
namespace Brindlex.RefData;

public abstract class RewardedAdStore : ReferenceStore<RewardedAd>;
