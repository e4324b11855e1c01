namespace Brindlex.ContentBuild;

/// <summary>The game downloads these from the server as it would from any other, so they travel as pixels.</summary>
static class PopUpPictures
{
    public static void Pack(PackingJob job)
    {
        foreach (var source in job.Take("pop-ups", "*.svg"))
            job.Write(
                Path.ChangeExtension(job.Relative(source), ".webp"),
                VectorPictures.SourcesOf(source),
                () => VectorPictures.Rasterize(job, source)
            );
    }
}
