/*
 * Tells a game which clue packs to fetch by comparing the versions it holds with those in the
 * content folder. The packs are read from categories.json at the first request and then kept, so
 * later edits to the file go unseen by this instance. Each reply carries the packs' JSON just as
 * it was read.
 */
using System.Text.Json;

namespace Brindlex.Server;

/// <summary>Clue packs that a game lacks, or holds in an older version.</summary>
sealed class PackRoutes(string contentFolder)
{
    sealed record Pack(string Reference, long Version, bool IsGlobal, JsonElement Json);

    List<Pack> Packs => field ??= Load();

    public void Map(EventChannel channel) =>
        channel.Reads(
            "packs",
            request =>
            {
                var held = request.Payload["current_pack_versions"];
                var required = request.Payload["required_pack_references"].Items.Select(item => item.Text).ToHashSet();
                var isLow = request.Payload["low_on_content"].IsTrue;

                // A pack the game holds is sent only when older, so version 3 is replaced by 4 but
                // 4 is not sent again, even if required. A pack it lacks is sent when named as
                // required, or when content is low and the pack is global.
                var news = Packs
                    .Where(pack =>
                        held[pack.Reference].IsAbsent
                            ? required.Contains(pack.Reference) || isLow && pack.IsGlobal
                            : held[pack.Reference].Number < pack.Version
                    )
                    .Select(pack => pack.Json)
                    .ToList();

                if (news.Count > 0)
                    request.Reply("NewPacks", news);
                else
                    request.Reply("NoNewPacks");
            }
        );

    List<Pack> Load()
    {
        var packs = JsonSerializer.Deserialize<List<JsonElement>>(
            File.ReadAllBytes(Path.Combine(contentFolder, "data", "categories.json"))
        )!;
        return packs.ConvertAll(json =>
        {
            var pack = new Payload(json);
            return new Pack(pack["reference"].Text!, pack["version"].Number, pack["global_content"].IsTrue, json);
        });
    }
}
