using System.Text.Json;

namespace Brindlex.Server;

/// <summary>Clue packs that a game lacks, or holds in another version.</summary>
sealed class PackFeature() : Feature("packs")
{
    sealed record Pack(string Reference, long Version, bool IsGlobal, JsonElement Json);

    sealed record PackRequest(
        Dictionary<string, long>? CurrentPackVersions = null,
        List<string>? RequiredPackReferences = null,
        bool LowOnContent = false
    );

    /// <summary>The game names one at a time.</summary>
    const int MostAtOnce = 5;

    /// <summary>Where all packs are, in the packed content.</summary>
    public static readonly string[] Files = ["data/categories.json", "data/stage_packs.json"];

    public override void Map(Routes routes) => routes.Reads<PackRequest>("packs", SendPacks);

    static void SendPacks(Request request, PackRequest asked)
    {
        var content = request.Db.Content;
        var wanted = content.Keep("packs", () => Load(content.Folder)).FindAll(IsWanted);
        // The game imports a reply within a frame, so of what it did not name it gets one pack at a time.
        var news = wanted
            .Where(IsNamed)
            .Take(MostAtOnce)
            .Concat(wanted.Where(pack => !IsNamed(pack)).Take(1))
            .Select(pack => pack.Json)
            .ToList();
        if (news.Count > 0)
            request.Reply("NewPacks", news);
        else
            request.Reply("NoNewPacks");

        bool IsWanted(Pack pack) =>
            asked.CurrentPackVersions?.TryGetValue(pack.Reference, out var held) == true
                ? held != pack.Version
                : IsNamed(pack) || asked.LowOnContent && pack.IsGlobal;

        bool IsNamed(Pack pack) => asked.RequiredPackReferences?.Contains(pack.Reference) == true;
    }

    static List<Pack> Load(string folder) =>
        [
            .. Files
                .SelectMany(file => JsonElement.Parse(File.ReadAllBytes(Path.Combine(folder, file))).EnumerateArray())
                .Select(json => new Pack(
                    json.GetProperty("reference").GetString()!,
                    json.GetProperty("version").GetInt64(),
                    json.TryGetProperty("global_content", out var isGlobal) && isGlobal.GetBoolean(),
                    json
                )),
        ];
}
