/*
 * Covers how clue packs enter the store, how categories are drawn from it and how missing packs
 * are fetched. Imports are all or nothing, so the failure tests look for leftovers of the pack's
 * sound first category. The fetch tests swap the static fetch method for one of their own and put
 * the real one back in a finally block, since it would otherwise stay in force for later tests.
 */
using Brindlex.Data;
using Brindlex.Match;

namespace Brindlex.Game.Tests;

public sealed class ClueTests : RulesTest
{
    [Theory]
    [InlineData("has no right answer")]
    [InlineData("has more than one right answer")]
    [InlineData("has an empty text")]
    [InlineData("has the unknown subject")]
    public void APackWithOneBadClueIsRefusedWhole(string fault)
    {
        var pack = MakePack(1, "first", "second");
        // The third clue of the second category, named second_3 in the message. Damage this late
        // in the pack shows that the sound category before it is not kept either.
        var clue = pack.Categories[1].Questions[2];
        // The expected message also picks the damage: each of the four texts matches exactly one
        // of these conditions.
        if (fault.Contains("no right"))
            clue.Answers[0].Correct = false;
        if (fault.Contains("more than"))
            clue.Answers[1].Correct = true;
        // A blank is used rather than no text at all, so white space has to count as empty.
        if (fault.Contains("empty"))
            clue.Clue = " ";
        if (fault.Contains("subject"))
            clue.Subject = "gossip";

        var error = Assert.Throws<DataLoadException>(() => CategoryAndQuestionStore.ImportPacks([pack]));
        Assert.Contains($"'stage_test' was refused: the clue 'second_3' {fault}", error.Message);
        Assert.False(PackStore.HasPack("stage_test") || CategoryAndQuestionStore.CategoryExists("first"));
    }

    [Fact]
    public void APackThatCannotBeStoredLeavesNothingBehind()
    {
        // The pack itself is valid; the trigger makes the database refuse one clue, so the failure
        // comes while storing and the work done so far has to be undone.
        Database.NonQuery(
            "CREATE TRIGGER full BEFORE INSERT ON questions WHEN NEW.reference = 'second_2' BEGIN SELECT RAISE(ABORT, 'full'); END;"
        );

        Assert.Throws<DataLoadException>(() => CategoryAndQuestionStore.ImportPacks([MakePack(1, "first", "second")]));

        Assert.False(PackStore.HasPack("stage_test") || CategoryAndQuestionStore.CategoryExists("first"));
    }

    [Theory]
    [InlineData("[null]")]
    [InlineData("""{"reference": "stage_test"}""")]
    [InlineData(
        """[{"reference": "stage_test", "version": 1, "categories": [{"reference": "a", "name": "A", "questions": [null]}]}]"""
    )]
    public void AMalformedDownloadIsReportedAndCountsAsFailed(string payload)
    {
        // Starts as null, so a callback that never ran is told apart from one that reported false.
        bool? outcome = null;
        BackgroundContentFetcher.SetFetchMethod(_ => PackManager.HandleNewPacksEvent(new("NewPacks", payload, null)));
        try
        {
            BackgroundContentFetcher.Fetch(["stage_test"], success => outcome = success);
        }
        finally
        {
            BackgroundContentFetcher.ResetFetchMethod();
        }
        Assert.Equal((false, false, 1), (outcome, PackStore.HasPack("stage_test"), Errors.Count));
    }

    [Fact]
    public void ANewerPackReplacesTheStoredOneButKeepsWhatWasSeen()
    {
        CategoryAndQuestionStore.ImportPacks([MakePack(1, "kept", "dropped")]);
        CategoryAndQuestionStore.MarkAllQuestionsInCategorySeen("kept");
        // Version 1 is no newer than the stored pack and is passed over; version 2 replaces it,
        // which removes dropped and adds added.
        CategoryAndQuestionStore.ImportPacks([MakePack(1, "ignored"), MakePack(2, "kept", "added")]);
        Assert.Equal(
            ["added", "kept"],
            CategoryAndQuestionStore.GetAllCategoriesForPack("stage_test").Select(category => category.Name).Order()
        );
        // Only one category is asked for, and it must be added, because kept is still marked as
        // seen after the update.
        Assert.Equal("added", Assert.Single(CategoryAndQuestionStore.GetCategories(1, "stage_test")).Name);
    }

    [Fact]
    public void SeenCategoriesComeBackOnlyWhenTheOthersAreUsedUp()
    {
        CategoryAndQuestionStore.ImportPacks([MakePack(1, "a", "b", "it's c")]);
        // One seen clue is enough to put the whole category behind the unseen ones: a draw of 2
        // avoids a, a draw of 3 has to include it.
        CategoryAndQuestionStore.SetQuestionSeen(CategoryAndQuestionStore.FetchSpecificCategory("a")!.Questions[0]);
        Assert.Equal(["b", "it's c"], Draw(2));
        Assert.Equal(["a", "b", "it's c"], Draw(3));

        static IEnumerable<string> Draw(int count) =>
            CategoryAndQuestionStore
                .GetCategories(count, "stage_test", null, ContentDifficultyFilter.Medium, "animals")
                .Select(category => category.Name)
                .Order();
    }

    [Fact]
    public void TheFirstBoardIsTheHandPickedOneAndNoLaterBoardHasItsCategories()
    {
        var first = new FirstTimeCategoryFetcher(CuratedContentHelper.GetCategories(0), null)
            .Populate(null, null, "")
            .FlattenCategories();
        Assert.Equal(
            Categories.TotalCategoriesRequired,
            first.Count(category => category.PackReference == "ftue_tutorial")
        );
        // Asks for as many categories as can be had, so the absence of the tutorial pack is not
        // down to chance.
        Assert.DoesNotContain(
            CategoryAndQuestionStore.GetCategories(int.MaxValue),
            category => category.PackReference == "ftue_tutorial"
        );
    }

    [Fact]
    public void AnUrgentPackJumpsTheQueueEvenWhenAnOldVersionIsStored()
    {
        CategoryAndQuestionStore.ImportPacks([MakePack(1, "old")]);
        List<string> requests = [],
            outcomes = [];
        BackgroundContentFetcher.SetFetchMethod(requests.AddRange);
        try
        {
            BackgroundContentFetcher.Lock();
            BackgroundContentFetcher.Fetch(["a", "b"], success => outcomes.Add($"group {success}"));
            // Version 1 of this pack is stored already, yet an urgent fetch still requests it, and
            // ahead of a and b, which were queued earlier.
            BackgroundContentFetcher.CriticalFetch(["stage_test"], success => outcomes.Add($"urgent {success}"));
            BackgroundContentFetcher.NotifyFetchSuccessOrFailure(["stage_test"]);
            // A null notice names no pack. The group of a and b still reports only once, and with
            // False, although b is announced afterwards.
            BackgroundContentFetcher.NotifyFetchSuccessOrFailure(null);
            BackgroundContentFetcher.NotifyFetchSuccessOrFailure(["b"]);
        }
        finally
        {
            BackgroundContentFetcher.ResetFetchMethod();
        }
        Assert.Equal(["stage_test", "a", "b"], requests);
        Assert.Equal(["urgent True", "group False"], outcomes);
    }
}
