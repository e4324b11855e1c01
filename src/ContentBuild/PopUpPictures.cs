namespace Brindlex.ContentBuild;

/// <summary>
/// The game downloads pop-up pictures from the server, so they are rasterised: it does not read vector art from the
/// network.
/// </summary>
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
