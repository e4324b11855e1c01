namespace Brindlex.Server;

/// <summary>The art of events. Whatever version is asked for, the answer is the one that this server has.</summary>
sealed class BundleFeature() : Feature("bundles")
{
    public override void Map(Routes routes)
    {
        var folder = Path.Combine(routes.Options.ContentFolder, "AssetBundles");
        // A request only ever picks among these files; it never makes a path.
        var files = new Lazy<Dictionary<string, string>>(() =>
            Directory.Exists(folder) ? Directory.GetFiles(folder).ToDictionary(file => Path.GetFileName(file)) : []
        );
        routes.Web.MapGet(
            "/bundles/{platform}/{name}/v{version:int}/{file}",
            http =>
            {
                if (!files.Value.TryGetValue($"{http.GetRouteValue("name")}", out var file))
                    throw Http.Bad("There is no such bundle.", StatusCodes.Status404NotFound);
                http.Response.ContentType = "application/zip";
                http.Response.ContentLength = new FileInfo(file).Length;
                return http.Response.SendFileAsync(file);
            }
        );
    }
}
