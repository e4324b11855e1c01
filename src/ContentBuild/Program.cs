using Brindlex.ContentBuild;

if (args is not [var authored, var packed])
{
    Console.Error.WriteLine("Usage: ContentBuild AUTHORED_FOLDER PACKED_FOLDER");
    return 2;
}

using var job = new PackingJob(authored, packed);
VectorPictures.Pack(job);
Bundles.Pack(job);
var timetables = new Timetables(job);
Catalogue.Pack(job, timetables);
PopUps.Pack(job, timetables.Names);
Clues.Pack(job);
job.Take("", "README.md");
job.CopyTheRest();
job.RemoveLeftovers();
return job.Failed ? 1 : 0;
