using Brindlex.Server;

namespace Brindlex.ContentBuild;

/// <summary>Checks the residents, their clubs and what they say there, which only the server reads.</summary>
static class ResidentCheck
{
    /// <returns>The residents, and their clubs as one record, whose links are still to be checked.</returns>
    public static List<AuthoredRecord> Read(PackingJob job)
    {
        var records = AuthoredRecord
            .ReadAll(job, job.Authored("data/residents.json"))
            .FindAll(resident => Shape.Check(job, resident, typeof(Resident)));
        foreach (var resident in records)
        {
            var portrait = resident.Fields["portrait"];
            if (job.FindImage($"{portrait}") == null)
                job.Mistake(
                    resident.File,
                    resident.LineOf(portrait),
                    $"There is no picture \"{portrait}\" in images/icons."
                );
        }
        if (ReadOne("clubs.json", typeof(ClubRules)) is { } clubs)
            records.Add(clubs);
        ReadOne("club_lines.json", typeof(Dictionary<string, string[]>));
        return records;

        AuthoredRecord? ReadOne(string file, Type type) =>
            AuthoredRecord.ReadOne(job, job.Authored("data/" + file)) is { } record && Shape.Check(job, record, type)
                ? record
                : null;
    }
}
