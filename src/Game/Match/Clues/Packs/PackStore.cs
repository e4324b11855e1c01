/*
 * Keeps a map from pack reference to version in memory, so that questions about presence and
 * version need no query. Load fills it from the database and has to run first, since every pack
 * counts as missing while the map is empty. Whole packs and photo clues are still read from the
 * database. The state is held through Lifetime.Player.
 */
namespace Brindlex.Match;

/// <summary>Which packs are on this device, and in which version.</summary>
public static class PackStore
{
    sealed class State
    {
        public bool Loaded { get; set; }
        public Dictionary<string, int> PacksInfo { get; set; } = [];
    }

    static State Held => Lifetime.Player.Of<State>();

    public static Dictionary<string, int> PacksInfo => Held.PacksInfo;
    public static List<string> AllPackReferences => [.. PacksInfo.Keys];

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Database.Load();
        // A reference that occurs twice makes ToDictionary throw. Loaded is then not set here, and
        // the old map stays.
        Held.PacksInfo = Database.All<Pack>().ToDictionary(pack => pack.Reference, pack => pack.Version);
        Held.Loaded = true;
    }

    /// <summary>
    /// Leaves the map as it is; only the next Load replaces it.
    /// </summary>
    public static void Unload() => Held.Loaded = false;

    public static List<string> AllReferences() => AllPackReferences;

    public static bool HasPack(string? packReference) => packReference != null && PacksInfo.ContainsKey(packReference);

    /// <summary>
    /// The map decides first: a pack that is absent from it gives null without a query.
    /// </summary>
    public static Pack? Get(string? packReference) =>
        HasPack(packReference) ? Database.Where<Pack>("reference", packReference).FirstOrDefault() : null;

    public static bool HasPhotoClues(string packReference) =>
        0
        < Database.CountQuery(
            "SELECT COUNT(*) FROM questions WHERE photo_clue = 1 AND category_reference IN (SELECT reference FROM categories WHERE pack_reference = @0);",
            packReference
        );

    /// <summary>
    /// Changes the map only and writes nothing to the database.
    /// </summary>
    public static void AddOrUpdatePackInfo(Pack pack) => PacksInfo[pack.Reference] = pack.Version;

    public static List<Pack> FtuePacks() =>
        Database.All<Pack>().FindAll(pack => pack.Reference.Contains(PackManager.FTUE_PACK_PREFIX));

    public static List<string> MissingPackReferences(IEnumerable<string> references) =>
        references.Filter(reference => !HasPack(reference));

    /// <summary>Versions only tell content apart. None is higher than another.</summary>
    public static bool MissingPackOrOutOfDate(string? reference, int version) =>
        reference == null || !PacksInfo.TryGetValue(reference, out var stored) || stored != version;
}
