using System.Text.Json;

namespace Brindlex.Match;

/// <summary>The clues on this device, with the marks of those that the player has seen.</summary>
public static partial class CategoryAndQuestionStore
{
    static readonly string[] KeptOnImport = ["seen"];

    sealed class State
    {
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>Imports those of the shipped packs that are newer than the stored ones.</summary>
    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Database.Load();
        PackStore.Load(force);
        SettingStore.Load(force);
        UserDataStore.Load(force);
        var packs = NewShippedPacks("data/categories.json") ?? throw new DataLoadException("Couldn't load categories");
        if (Feature.Enabled(Feature.CuratedContentBySubject))
            packs.AddRange(NewShippedPacks("data/curated_categories_2.json") ?? []);
        ImportPacks(packs);
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    /// <summary>
    /// Each new or changed pack is stored whole or not at all. A faulty one ends the import with a <see cref="DataLoadException"/>;
    /// those before it stay.
    /// </summary>
    public static void ImportPacks(IEnumerable<Pack>? packs)
    {
        foreach (var pack in packs ?? [])
        {
            if (pack == null)
                throw new DataLoadException("An entry of the list of packs is empty.");
            if (PackStore.MissingPackOrOutOfDate(pack.Reference, pack.Version))
                Import(pack);
        }
    }

    public static void AddPack(Pack pack)
    {
        Database.Save(pack);
        PackStore.AddOrUpdatePackInfo(pack);
    }

    public static bool CategoryExists(string reference) => Database.Exists<Category>("reference", reference);

    /// <summary>Without its clues.</summary>
    public static Category? GetCategory(string reference) =>
        Database.Where<Category>("reference", reference).FirstOrDefault();

    /// <summary>Without their clues.</summary>
    public static List<Category> GetAllCategoriesForPack(string packReference) =>
        Database.Where<Category>("pack_reference", packReference);

    public static List<Category> ExtractThemedCategories(List<Category> categories, string? packReference) =>
        categories.FindAll(category => category.IsThemed(packReference));

    public static void SetQuestionSeen(Question question)
    {
        if (question.Seen)
            return;
        question.Seen = true;
        Database.NonQuery("UPDATE questions SET seen = 1 WHERE reference = @0;", question.Reference);
    }

    public static void MarkAllQuestionsInCategorySeen(string categoryName) =>
        Database.NonQuery(
            "UPDATE questions SET seen = 1 WHERE category_reference IN (SELECT reference FROM categories WHERE name = @0);",
            categoryName
        );

    public static void ResetCategoriesAndQuestionsForPack(string? packReference) =>
        Database.NonQuery(
            $"UPDATE questions SET seen = 0 WHERE category_reference IN (SELECT reference FROM categories WHERE {InPack});",
            packReference ?? ""
        );

    public static void ResetCategoriesAndQuestions() =>
        Database.NonQuery("UPDATE questions SET seen = 0 WHERE seen = 1;");

    /// <summary>Resets the marks of all packs, not only of the one that ran short.</summary>
    public static void ResetCategoriesAndQuestionsIfNecessary(int requiredCategories, string? packReference = null)
    {
        if (UseableCategoriesLeft(packReference, atMost: requiredCategories) < requiredCategories)
            ResetCategoriesAndQuestions();
    }

    /// <summary>At most starts nothing is new, so only the head of each pack is looked at.</summary>
    static List<Pack>? NewShippedPacks(string path)
    {
        if (Shipped.Bytes(path) is not { } bytes)
            return null;
        using var document = JsonDocument.Parse(bytes);
        return document
            .RootElement.EnumerateArray()
            .Filter(pack =>
                PackStore.MissingPackOrOutOfDate(
                    pack.GetProperty("reference").GetString()!,
                    pack.GetProperty("version").GetInt32()
                )
            )
            .Map(pack => pack.Deserialize<Pack>(Json.Options)!);
    }

    static void Import(Pack pack)
    {
        if (PackCheck.FindFault(pack) is { } fault)
            throw new DataLoadException($"The pack '{pack.Reference}' was refused: {fault}.");
        using (var transaction = new Transaction())
        {
            if (PackStore.HasPack(pack.Reference))
                RemoveWithdrawnContent(pack);
            Database.Save(pack);
            foreach (var category in pack.Categories)
            {
                category.PackReference = pack.Reference;
                Database.Save(category);
                foreach (var question in category.Questions)
                {
                    question.Seen = false;
                    question.CategoryReference = category.Reference;
                    Database.Save(question, "reference", KeptOnImport);
                }
            }
            transaction.Commit();
        }
        // Writes are only queued, and one that fails undoes them all: reading the pack's row back tells whether they
        // were stored.
        if (Database.Where<Pack>("reference", pack.Reference).FirstOrDefault()?.Version != pack.Version)
            throw new DataLoadException($"The pack '{pack.Reference}' could not be stored.");
        PackStore.AddOrUpdatePackInfo(pack);
    }

    /// <summary>A clue that the new version dropped, perhaps for being wrong, must not be asked again.</summary>
    static void RemoveWithdrawnContent(Pack pack)
    {
        var categories = Json.Write(pack.Categories.Map(category => category.Reference));
        var questions = Json.Write(
            pack.Categories.Map(category => category.Questions).Flatten().Map(question => question.Reference)
        );
        Database.NonQuery(
            """
            DELETE FROM questions WHERE category_reference IN (SELECT reference FROM categories WHERE pack_reference = @0)
                AND reference NOT IN (SELECT value FROM json_each(@1));
            """,
            pack.Reference,
            questions
        );
        Database.NonQuery(
            "DELETE FROM categories WHERE pack_reference = @0 AND reference NOT IN (SELECT value FROM json_each(@1));",
            pack.Reference,
            categories
        );
    }
}
