/*
 * Goes through the records of the game's stores and builds the keys of the texts, settings,
 * achievements, pictures and sounds that belong to each. Texts and Need add the keys that cannot
 * be found to one list, and the closing Assert.Empty shows them together, so one run names all the
 * gaps. The list belongs to the instance, which the test framework makes anew for each test. The
 * last test needs no list: it compares the variants of a text with each other.
 */
using System.Text;
using System.Text.RegularExpressions;
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Util;

namespace Brindlex.Game.Tests;

/// <summary>A new stage, item or power-up needs texts, settings, pictures and sounds named after it. These tests name what it lacks.</summary>
public sealed class ShippedRecordsTests : IDisposable
{
    readonly TestGame game = new();
    readonly List<string> missing = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryStageOfTheJourneyHasAllThatIsNamedAfterIt()
    {
        foreach (var stage in StageStore.AllNonSpecial())
        {
            var name = stage.Reference;
            Texts(stage.LangKey, "stage.fact." + name);
            Need(
                SettingStore.ContainsKey,
                "stg_unlock_reward.multiplier." + name,
                TurboZHelper.HUS_STAGE_MULTIPLIER_PREFIX + name
            );
            // These keys come from the same helpers in AchievementType that build them elsewhere,
            // so a change of their format is followed here.
            Need(
                AchievementStore.ContainsKey,
                AchievementType.StageFactSeen(stage),
                AchievementType.StageCluesCorrect(name)
            );
            Need(Pictures.Exists, ["sets/" + name, .. stage.Look.Corners]);
            // Tiers are counted from 1, so the last one equals the length of the array. A missing
            // prize has no key to name, which is why a description goes into the list.
            for (var tier = 1; tier <= stage.MasteryTiers.Length; tier++)
            {
                if (PlayerDecorationHelper.GetMasteryDecorationForStageTier(name, tier) == null)
                    missing.Add($"the prize of star {tier} on {name}");
            }
        }
        Assert.Empty(missing);
    }

    [Fact]
    public void EveryOtherRecordHasItsTextsAndPictures()
    {
        foreach (var item in ItemStore.All())
        {
            Texts("item_type." + item.Type);
            // The title text is asked for only where the item is a title. Decorations need a
            // description unless they are the prize for mastering a stage.
            if (item.IsTitle)
                Texts(item.Reference + ".title");
            if (item.IsDecoration && !PlayerDecorationHelper.IsStageMasteryReward(item))
                Texts($"item.{item.Reference}.description");
        }
        foreach (var powerUp in PowerUpStore.All())
        {
            // The text keys use the type's name in lower case, while the sound below uses it as it
            // is written in the enum. The invariant culture keeps the keys the same whatever the
            // language of the machine.
            var key = "powerups." + powerUp.Type.ToString().ToLowerInvariant();
            Texts(key + ".name", key + ".description");
            Need(Pictures.Exists, powerUp.Type.Icon()!);
            Need(IsHeard, "powerup" + powerUp.Type);
        }
        foreach (var name in PreGamePowerUpStore.AllKeys())
            Texts(
                $"pre_game_power_up_{name}",
                $"pre_game_power_up_{name}.description",
                $"ftue.pre_game_{name}.message"
            );
        // This loop follows the enum and not a store, so a new member of UnlockableFeature needs
        // its three texts even before any record mentions it.
        foreach (var name in Enum.GetNames<UnlockableFeature>().Select(name => name.Underscore()))
        {
            Texts("lobby.feature_locked_title." + name);
            Texts("lobby.feature_locked_description_first." + name, "lobby.feature_locked_description_second." + name);
        }
        Texts([.. InGameQuestStore.All().Select(quest => quest.DescriptionTranslationKey)]);
        Texts([.. GoalStore.All().Select(goal => goal.Description.Key)]);
        Texts([.. RewardedAdStore.AllKeys().Select(name => $"rewarded_ads_{name}.button_text")]);
        Texts([.. PurchaseStore.AllKeys().Select(name => "purchase." + name)]);
        Need(Pictures.Exists, [.. CollectibleStore.All().Select(collectible => collectible.Icon())]);

        Assert.Empty(missing);
    }

    [Fact]
    public void EveryTextCanBeFilledInAndItsVariantsTakeTheSameArguments()
    {
        // Variants such as "x.0" and "x.1" fall into one group by losing their number. Parse
        // throws on a malformed text, which fails the test as well. The count is the highest
        // placeholder plus one, so "{0} of {1}" gives 2, and a group with two different counts is
        // uneven, because callers pass the same arguments whichever variant is chosen.
        var uneven = TranslationStore
            .All()
            .GroupBy(
                text => Regex.Replace(text.Reference, @"\.\d+$", ""),
                text => CompositeFormat.Parse(text.Value).MinimumArgumentCount
            )
            .Where(variants => variants.Distinct().Count() > 1);

        Assert.Empty(uneven.Select(variants => variants.Key));
    }

    /// <summary>
    /// Plays the sound and watches whether Played is raised during the call, so a name without a
    /// sound gives false. The handler is taken off again because the event is static and would
    /// otherwise keep collecting for later sounds. Removing it works since both delegates point to
    /// the same list and method.
    /// </summary>
    static bool IsHeard(string sound)
    {
        var heard = new List<string>();
        Audio.Played += heard.Add;
        Audio.Play(sound);
        Audio.Played -= heard.Add;
        return heard.Count > 0;
    }

    void Texts(params string[] keys) => Need(TranslationStore.HasTranslation, keys);

    /// <summary>
    /// Adds only the keys for which the check fails and asserts nothing itself, so a test must end
    /// by looking at the list.
    /// </summary>
    void Need(Func<string, bool> exists, params string[] keys) => missing.AddRange(keys.Where(key => !exists(key)));
}
