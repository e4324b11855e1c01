/*
 * Covers how reference data is read and stored: records from JSON, the choice between the saved
 * and the shipped document, and the look-up of settings and texts. Tests on whole documents label
 * one as saved, store it, and ask EditionAtNextStart which of the two the game takes up. The
 * remaining tests work directly on the record reader or on the stores. Helpers such as Document,
 * Put and Ship are inherited, as is the list of reported errors.
 */
using System.Text.Json;
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class DocumentTests : SmallCatalogue
{
    [Fact]
    public void RecordsAreReadWithNestedListsEnumerationsAndUniversalDates()
    {
        var reader = new RecordReader();
        // The enumeration is given once as a number and once as a name. The unknown object holds a
        // priority of its own, which must be skipped along with it and not replace the 7.
        var group = (OfferGroup)
            reader.Read(
                typeof(OfferGroup),
                """
                {"reference": "g", "unknown": {"priority": [1]}, "promotion": null, "offers": [
                  {"reference": "o", "offer_criterias": [{"criteria": 10, "value": "5"}, {"criteria": "InAClub"}]}], "priority": 7}
                """
            );
        var timed = (Event)reader.Read(typeof(Event), """{"start": "2030-01-01T12:00:00.000+02:00"}""");

        Assert.Equal(7, group.Priority);
        Assert.Equal(
            [OfferCriteria.CriteriaType.MaximumLevel, OfferCriteria.CriteriaType.InAClub],
            group.Offers.Single().OfferCriterias.Select(criterion => criterion.Criteria)
        );
        // Comparing two dates ignores their kind, so the kind is checked separately. Noon at
        // +02:00 is 10:00 in universal time.
        Assert.Equal((new DateTime(2030, 1, 1, 10, 0, 0), DateTimeKind.Utc), (timed.Start, timed.Start.Kind));
    }

    [Theory]
    [InlineData("""{"unlock_level": "one"}""")]
    [InlineData("""{"mastery_tiers": [1.5]}""")]
    public void AValueThatDoesNotFitItsFieldIsRefused(string json) =>
        Assert.Throws<JsonException>(() => new RecordReader().Read(typeof(Stage), json));

    /// <summary>
    /// A null stands for the value of the running build. The shipped copy wins after an older
    /// version, or after the same version at another revision. A last version above the current one
    /// keeps the saved copy even when the revision differs.
    /// </summary>
    [Theory]
    [InlineData(null, null, "saved")]
    [InlineData("0.0", null, "shipped")]
    [InlineData(null, "another revision", "shipped")]
    [InlineData("999.0", "another revision", "saved")]
    public void TheShippedCopyReplacesTheSavedOneInANewerBuildOnly(
        string? lastVersion,
        string? lastRevision,
        string expected
    )
    {
        ReferenceDataStore.SaveNewData(Document("saved").ToJsonString());
        ReferenceDataStore.Load(force: true);
        // Both keys are set after the load so that nothing done by it can replace them before the
        // next start.
        ZPlayerPrefs.SetString(ReferenceDataStore.LAST_SHIPPED_VERSION_LOADED, lastVersion ?? BuildSettings.Version);
        ZPlayerPrefs.SetString(ReferenceDataStore.LAST_SHIPPED_HASH_LOADED, lastRevision ?? BuildSettings.GitRevision);

        Assert.Equal(expected, EditionAtNextStart());
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("""{"setting59.0.0": {"entities": [{"docu""")]
    public void ADamagedFileGivesWayToTheShippedCopyAndItsChecksumIsForgotten(string damaged)
    {
        // A write still in the queue could otherwise land on top of the damaged text.
        Engine.QueuedFiles.Flush();
        File.WriteAllText(ReferenceDataStore.RefDataPath, damaged);
        ZPlayerPrefs.SetString(RefdsDownloader.CHECKSUM_KEY, "abc");

        Assert.Equal("shipped", EditionAtNextStart());
        Assert.False(ZPlayerPrefs.HasKey(RefdsDownloader.CHECKSUM_KEY));
    }

    /// <summary>
    /// The tier names an achievement that the document does not hold, and this one entry is enough
    /// to turn down the whole saved document.
    /// </summary>
    [Fact]
    public void ATieredAchievementWithoutAchievementsIsRefused()
    {
        ReferenceDataStore.SaveNewData(
            Put(Document("saved"), "tiered_achievement", """{"reference": "t", "tier_one_achievement": "unknown"}""")
                .ToJsonString()
        );
        Assert.Equal("shipped", EditionAtNextStart());
    }

    [Fact]
    public void MovedEventTimesDoNotOutliveAReload()
    {
        ReferenceDataStore.SaveNewData(
            Put(Document("saved"), "event", """{"reference": "e", "start": "2030-01-01T00:00:00Z"}""").ToJsonString()
        );
        ReferenceDataStore.Load(force: true);
        EventStore.Load(force: true);
        // This changes the loaded event only. After unloading, the plain load has to read the
        // document again and return to 2030.
        EventStore.Get("e")!.AdjustStartAndEndTimes(DateTime.MinValue, DateTime.MinValue);

        ReferenceData.UnloadAll();
        EventStore.Load();

        Assert.Equal(2030, EventStore.Get("e")!.Start.Year);
    }

    [Fact]
    public void SettingsHaveNoDefaultsAndOnly1IsTrue()
    {
        SettingStore.Load(force: true);
        // Empty parts and spaces are passed over, so two numbers remain.
        SettingStore.Set("list", "1,, 2,");
        SettingStore.Set("word", "true");

        Assert.Equal([1, 2], SettingStore.GetIntArray("list"));
        Assert.False(SettingStore.GetBool("word"));
        Assert.Throws<KeyNotFoundException>(() => SettingStore.GetBool("absent"));
    }

    /// <summary>
    /// One setting holds a text that is no number and the other is gone, so both come from the
    /// shipped document. Each is read twice, yet there are two reports and not four.
    /// </summary>
    [Fact]
    public void AWrongOrMissingSettingGivesWayToTheShippedOneAndIsReportedOnce()
    {
        Ship(
            Put(
                Document("shipped"),
                "setting",
                """{"reference": "boxes", "value": "2"}, {"reference": "posters", "value": "1"}"""
            )
        );
        SettingStore.Load(force: true);
        SettingStore.Set("boxes", "two");
        SettingStore.Remove("posters");

        for (var reads = 0; reads < 2; reads++)
            Assert.Equal((2, 1), (SettingStore.GetInt("boxes"), SettingStore.GetInt("posters")));
        Assert.Equal(["SettingException", "SettingException"], Reports);
    }

    [Fact]
    public void TextsTakeArgumentsPickAnotherVariantEachTimeAndNeverThrow()
    {
        TranslationStore.StaleLoad();
        // Variants count from 0 up to the first gap, so number 4 is never picked because 3 is
        // missing. Two hundred draws make it practically certain that each of the other three
        // turns up.
        foreach (var variant in new[] { 0, 1, 2, 4 })
            TranslationStore.Add($"cheer.{variant}", $"variant {variant}");
        TranslationStore.Add("two", "{0} and {1}");

        Assert.Equal("Hello, Nova!", TranslationStore.GetTranslation("hello", "Nova"));
        Assert.Equal("absent", TranslationStore.GetTranslation("absent"));
        var cheers = Enumerable.Range(0, 200).Select(_ => TranslationStore.GetTranslation("cheer")).ToList();
        Assert.Equal(["variant 0", "variant 1", "variant 2"], cheers.Distinct().Order());
        Assert.All(cheers.Zip(cheers.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
        // One argument for two places gives an empty text and the only report, whereas the absent
        // key above returns itself without one.
        Assert.Equal("", TranslationStore.GetTranslation("two", 1));
        Assert.Equal(["TranslationException"], Reports);
    }
}
