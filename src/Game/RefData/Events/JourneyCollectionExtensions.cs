/*
 * Turns a collection's reference into translation keys, so that each collection can word its room,
 * slots and info texts differently; nearly all members go through Text, which builds the key and
 * looks it up.
 */
namespace Brindlex.RefData;

/// <summary>The texts that each collection has of its own.</summary>
public static class JourneyCollectionExtensions
{
    extension(JourneyCollection collection)
    {
        // For the reference "winter" and the suffix "info_title" this gives
        // "journey_collection.winter.info_title"; several suffixes are joined by dots.
        public string FormatTranslationKey(params string[] suffixes) =>
            $"journey_collection.{collection.Reference}.{string.Join('.', suffixes)}";

        // The key is shared by the collections, and the collection's name is passed along with it.
        public string CollectionRoomTitle() =>
            TranslationStore.GetTranslation("journey_collection.modal.title", collection.Name);

        public string NewGeneratorTitle() => collection.Text("new_reward_generator_title");

        // The reward's reference becomes the last part of the key, not an argument of the text, so
        // each reward needs an entry of its own.
        public string NewGeneratorDescription(string rewardReference) =>
            collection.Text("new_reward_generator_description", rewardReference);

        public string RewardSlotLockedText() => collection.Text("reward_slot_locked");

        public string RewardClaimedText() => collection.Text("reward_already_claimed");

        public string NoGeneratorsText() => collection.Text("no_generators_collected");

        public string WaitingForGeneratorText() => collection.Text("waiting_for_reward");

        public string WaitingForGeneratorDescription() => collection.Text("waiting_for_reward_description");

        public string InfoModalTitle() => collection.Text("info_title");

        public string RewardSlotInfoDescription() => collection.Text("reward_generator_info");

        public string RewardHolderInfoDescription() => collection.Text("reward_holder_info");

        public string RewardInfoDescription() => collection.Text("reward_info");

        public string PurchasingInfoDescription() => collection.Text("purchasing_info");

        public string GenericRewardGeneratorName() => collection.Text("ornament_name");

        public string GeneratedRewardsModalTitle() => collection.Text("generated_rewards_modal_title");

        string Text(params string[] suffixes) =>
            TranslationStore.GetTranslation(collection.FormatTranslationKey(suffixes));
    }
}
