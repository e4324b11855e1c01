/*
 * Goes through the parsed catalogue records and reports values the game could not use, such as an
 * unknown goal type, a missing picture or a text that is no colour. Check takes one rule after
 * another, and its local Refuse turns a fault into a job.Mistake at the record's file and line.
 * Names known to the code come from ConstantsOf, which reads them off constant classes. The depots
 * must have the keys looked up here, such as "goal" and "stage", or the indexer throws.
 */
using System.Text.Json.Nodes;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.ContentBuild;

/// <summary>What no type can say of the catalogue's values: colours, pictures, and kinds that only the code knows.</summary>
static class CatalogueRules
{
    /// <summary>
    /// In hours, so a week is 168. They must stay constants, because the pattern on the duration
    /// below accepts nothing else.
    /// </summary>
    const int Day = 24,
        Week = 7 * Day;

    /// <summary>
    /// Read by reflection from public constants, so a goal type added to GoalTypes is accepted here
    /// without a change. One that is no string would make the cast in ConstantsOf throw.
    /// </summary>
    static readonly string[] KnownGoals = ConstantsOf(typeof(GoalTypes));

    public static void Check(PackingJob job, Dictionary<string, List<AuthoredRecord>> depots)
    {
        var icons = job.Find("images/icons").Select(Path.GetFileNameWithoutExtension).OfType<string>().ToList();
        foreach (var goal in depots["goal"])
        {
            var type = $"{goal.Fields["type"]}";
            if (!KnownGoals.Contains(type))
                Refuse(
                    goal,
                    goal.Fields["type"],
                    $"The game counts no goal of the type \"{type}\".{Hint.For(type, KnownGoals)}"
                );
            // A missing duration becomes null, matches neither number and is refused too; 24 and
            // 168 pass, 48 does not.
            if ((int?)goal.Fields["duration"] is not (Day or Week))
                Refuse(goal, goal.Fields["duration"], $"A goal lasts a day ({Day}) or a week ({Week}).");
        }
        var achievements = depots["achievement"];
        // A missing achievement has no line to show, so the fault is placed at an existing record
        // that Neighbour picks.
        foreach (var name in ConstantsOf(typeof(AchievementType)).Except(achievements.Select(each => each.Reference)))
            Refuse(
                KeyPatterns.Neighbour(name, achievements),
                null,
                $"The game needs an achievement \"{name}\", which is missing. Add it here."
            );
        foreach (var stage in depots["stage"])
        {
            var look = stage.Fields["look"];
            // OfType drops values that are missing or no array, so a look may leave out any of the
            // three.
            foreach (var pair in new[] { look?["border"], look?["corners"], look?["floor"] }.OfType<JsonArray>())
            {
                if (pair.Count != 2)
                    Refuse(stage, pair, $"\"{pair.GetPropertyName()}\" is a list of two.");
            }
            foreach (var corner in look?["corners"]?.AsArray() ?? [])
            {
                if (job.FindImage($"{corner}") == null)
                    Refuse(
                        stage,
                        corner,
                        $"There is no picture \"{corner}\" in images/icons.{Hint.For($"{corner}", icons)}"
                    );
            }
            if (
                JourneyStages.IsOne(stage)
                && stage.Fields["base_asset_bundle_name"] == null
                && job.FindImage("sets/" + stage.Reference) == null
            )
                Refuse(
                    stage,
                    null,
                    $"The stage \"{stage.Reference}\" needs its picture images/sets/{stage.Reference}.svg, 600 by 400."
                );
            var clues = $"clues/events/{stage.Reference}.json";
            // Without the field this compares null with 0, which is false, so the stage counts as
            // not themed.
            var isThemed = (int?)stage.Fields["minimum_themed_categories"] > 0;
            // Clues.Pack refuses the opposite case, a file in the events folder without a stage of
            // its name.
            if (!JourneyStages.IsOne(stage) && isThemed && !File.Exists(job.Authored(clues)))
                Refuse(stage, null, $"The room \"{stage.Reference}\" needs clues of its own in {clues}.");
        }
        var letters = depots["reward"]
            .Where(reward => $"{reward.Fields["reward_model"]}" == nameof(Reward.Model.SponsoredMessage))
            .Select(letter => letter.Reference)
            .ToHashSet();
        var texts = depots["translation"].Select(text => text.Reference).ToHashSet();
        foreach (var prize in depots["event_reward"])
        {
            var reward = prize.Fields["rewards_reference"];
            var notice = $"sponsored_reward_receive.{prize.Fields["event"]}";
            if (letters.Contains($"{reward}") && !texts.IsSupersetOf([notice + ".title", notice + ".description"]))
                Refuse(
                    prize,
                    reward,
                    "An event tells whoever wins a letter. Its \"records\" need a \"translation\" list with the references "
                        + "\"sponsored_reward_receive.{showing}.title\" and \"sponsored_reward_receive.{showing}.description\"."
                );
        }
        // Translations are left out, since a sentence may begin with a minus or a hash sign
        // without being a number or a colour.
        foreach (var record in depots.Where(depot => depot.Key != "translation").SelectMany(depot => depot.Value))
        {
            // A price below zero would pay the player.
            foreach (var number in record.Values().Where(value => value.ToJsonString().StartsWith('-')))
                Refuse(record, number, $"{number} is below zero.");
            // Interpolation gives a string without its JSON quotes, which ToJsonString above
            // keeps; there the number -5 matches but a quoted text does not.
            foreach (var text in record.Values().Where(text => $"{text}".StartsWith('#')))
            {
                // A decoration's look is two colours and a picture with commas between them.
                var colours = $"{text}".Split(',').Where(part => part.StartsWith('#'));
                // In "#FFF4E2,#000000,star" the first two parts are tried and star is skipped. The
                // first failure is named, so a text gives one fault at most.
                if (colours.FirstOrDefault(colour => !Color.TryParse(colour, out _)) is { } wrong)
                    Refuse(record, text, $"\"{wrong}\" is no colour. One is written as \"#RRGGBB\".");
            }
        }

        void Refuse(AuthoredRecord record, JsonNode? place, string fault) =>
            job.Mistake(record.File, record.LineOf(place), fault);
    }

    /// <summary>Without those that only begin a name.</summary>
    static string[] ConstantsOf(Type type) =>
        [
            .. type.GetFields()
                .Where(field => field.IsLiteral && !field.Name.EndsWith("Prefix"))
                .Select(field => (string)field.GetRawConstantValue()!),
        ];
}
