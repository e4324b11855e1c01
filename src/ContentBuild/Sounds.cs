/*
 * Checks the authored sound plan against the files in the sounds folder. Once the plan has passed
 * the shape check, each ducking entry and each music key is looked up by name, and one without a
 * file is reported at its line in the plan.
 */
using System.Text.Json.Nodes;
using Brindlex.Engine;

namespace Brindlex.ContentBuild;

/// <summary>Checks the plan of the sounds. One that cannot be read would silence the music.</summary>
static class Sounds
{
    const string PlanFile = "sounds/plan.json";

    sealed record Plan(string[] Ducking, Dictionary<string, Tune> Music);

    public static void Check(PackingJob job)
    {
        // The loops below use both fields without a test, so they must not run on a plan that
        // failed the shape check.
        if (
            AuthoredRecord.ReadOne(job, job.Authored(PlanFile)) is not { } plan
            || !Shape.Check(job, plan, typeof(Plan))
        )
            return;
        var sounds = job.Find("sounds").Select(Path.GetFileNameWithoutExtension).OfType<string>().ToList();
        foreach (var name in plan.Fields["ducking"]!.AsArray())
            Require($"{name}", name);
        // The key "lobby" needs a sound file named "music_lobby", whatever its extension.
        foreach (var (name, tune) in plan.Fields["music"]!.AsObject())
            Require("music_" + name, tune);

        void Require(string sound, JsonNode? place)
        {
            if (!sounds.Contains(sound))
                job.Mistake(
                    plan.File,
                    plan.LineOf(place),
                    $"There is no sound \"{sound}\" in sounds.{Hint.For(sound, sounds)}"
                );
        }
    }
}
