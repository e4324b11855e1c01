/*
 * Packs the authored folder, exiting with 2 for wrong arguments, 1 after any mistake and 0
 * otherwise; CopyTheRest must follow every Take, and RemoveLeftovers every Write, or wrong files
 * are copied or deleted.
 */
using Brindlex.ContentBuild;
using Brindlex.RefData;

if (args is not [var authored, var packed])
{
    Console.Error.WriteLine("Usage: ContentBuild AUTHORED_FOLDER PACKED_FOLDER");
    return 2;
}

// It takes a second or two, and is needed last.
var code = Task.Run(() => new CodeStrings(typeof(SettingStore).Assembly.Location));
using var job = new PackingJob(authored, packed);
VectorPictures.Pack(job);
var bundles = Bundles.Pack(job);
var timetables = new Timetables(job);
Catalogue.Pack(job, bundles, timetables, code);
PopUps.Pack(job, timetables.Names);
Clues.Pack(job);
Sounds.Check(job);
job.Take("", "README.md");
job.CopyTheRest();
job.RemoveLeftovers();
return job.Failed ? 1 : 0;
