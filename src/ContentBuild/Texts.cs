using System.Text.Json;

namespace Brindlex.ContentBuild;

/// <summary>Checks that every file of texts is one JSON object of strings.</summary>
static class Texts
{
    public static void Check(PackingJob job)
    {
        foreach (var source in job.Find("texts", "*.json"))
        {
            try
            {
                JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(source));
            }
            catch (JsonException mistake)
            {
                job.Mistake(source, (mistake.LineNumber ?? 0) + 1, mistake.Message);
            }
        }
    }
}
