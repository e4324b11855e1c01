namespace Brindlex.ContentBuild;

/// <summary>
/// Checks the list of pop-ups and rasterises their pictures: the game downloads them from the server, and does not read
/// vector art from the network.
/// </summary>
static class PopUps
{
    const string Folder = "pop-ups";

    /// <param name="Announces">The name of an entry of the programme.</param>
    sealed record PopUp(string Picture, int FromLevel, string? Announces = null);

    public static void Pack(PackingJob job, IReadOnlyCollection<string> programme)
    {
        foreach (var list in job.Find(Folder, "*.json"))
        {
            foreach (
                var popUp in AuthoredRecord.ReadAll(job, list).Where(popUp => Shape.Check(job, popUp, typeof(PopUp)))
            )
                Check(job, popUp, programme);
        }
        foreach (var source in job.Take(Folder, "*.svg"))
            job.Write(
                Path.ChangeExtension(job.Relative(source), ".webp"),
                VectorPictures.SourcesOf(source),
                () => VectorPictures.Rasterize(job, source)
            );
    }

    static void Check(PackingJob job, AuthoredRecord popUp, IReadOnlyCollection<string> programme)
    {
        var (picture, announces) = (popUp.Fields["picture"], popUp.Fields["announces"]);
        if (!File.Exists(job.Authored($"{Folder}/{picture}.svg")))
            job.Mistake(popUp.File, popUp.LineOf(picture), $"There is no picture {Folder}/{picture}.svg, 544 by 700.");
        if (announces != null && !programme.Contains($"{announces}"))
            job.Mistake(
                popUp.File,
                popUp.LineOf(announces),
                $"No timetable in programme has an entry \"{announces}\".{Hint.For($"{announces}", programme)}"
            );
    }
}
