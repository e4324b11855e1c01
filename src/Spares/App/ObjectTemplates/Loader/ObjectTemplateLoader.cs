namespace Brindlex.App.ObjectTemplates;

/// <summary>Finds the files of templates. Only an editor can open them, so each gives nothing here.</summary>
public sealed class ObjectTemplateLoader(string assetsDirectory, string finalDirectory)
    : AssetCollector<ObjectTemplate?>(assetsDirectory, finalDirectory, "*.template", (_, _, _) => null);
