/*
 * Tests how boards are filled, shuffled, recorded and rebuilt, and what the helpers charge in
 * gems. Most tests start a match from RulesTest, change its board or settings, and compare
 * categories before and after. Packs are imported first where themed categories are needed,
 * because the fetchers draw on the shared category store. The club test builds its board from an
 * id and stored clues instead of a match.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class BoardTests : RulesTest
{
    [Fact]
    public void TheFirstShuffleIsFreeAndEachPaidOneDoublesThePrice()
    {
        Set(("category_shuffle_cost", 10));
        Gems.Left = 35;
        var match = StartMatch();
        var shuffler = new CategoryShuffleLogic(
            Gems,
            Vesker.User.HighestUnlockedStage,
            match,
            new NormalRoundShuffleParameters()
        );

        // With 35 gems and a price of 10: the first is free, the second costs 10 and leaves 25,
        // the third costs 20 and leaves 5. The fourth would cost 40, so it is refused and takes
        // nothing.
        foreach (var (shuffled, left) in new[] { (true, 35), (true, 25), (true, 5), (false, 5) })
        {
            var before = match.CurrentRoundCategories.Select(category => category.Name).ToList();
            Assert.Equal((shuffled, left), (shuffler.ShuffleAndPossiblyIncreaseCost(), Gems.Left));
            // Compares by name: a paid or free shuffle changes all five columns, a refused one
            // none.
            Assert.Equal(
                shuffled ? 5 : 0,
                match.CurrentRoundCategories.Count(category => !before.Contains(category.Name))
            );
        }
    }

    [Theory]
    [InlineData(2, false, 2)]
    [InlineData(2, true, 3)]
    [InlineData(5, false, 5)]
    [InlineData(9, false, 6)]
    public void AStagesOwnCategoriesAreSpreadOverAFullBoard(int wanted, bool themedFinal, int placed)
    {
        CategoryAndQuestionStore.ImportPacks([MakePack(1, "a", "b", "c", "d", "e", "f")]);
        var stage = new Stage
        {
            Reference = "test",
            MinimumThemedCategories = wanted,
            MaximumThemedCategories = wanted,
            FinalBrindlexThemed = themedFinal,
        };

        var board = new VariedCategoryFetcher(stage).Populate(null, null, "");

        Assert.Equal([5, 5, 1], Logic.GameRounds.Select(board.Count));
        Assert.Equal(placed, board.FlattenCategories().Count(category => category.IsThemed("stage_test")));
        if (themedFinal)
            Assert.True(board.GetFinalBrindlexCategory().IsThemed("stage_test"));
    }

    [Fact]
    public void AShuffleReplacesAllCategoriesButThoseThatWereClaimed()
    {
        CategoryAndQuestionStore.ImportPacks([MakePack(1, "a", "b", "c", "d", "e", "f")]);
        var stage = new Stage
        {
            Reference = "test",
            MinimumThemedCategories = 5,
            MaximumThemedCategories = 5,
            ContentRestricted = true,
        };
        var match = StartMatch();
        match.CategoryFetcher = new VariedCategoryFetcher(stage);
        // Plants a themed category in column 3 of the first round, the only one the first shuffle
        // has to leave in place.
        match.Categories.GetBrindlexCategories()[3] = CategoryAndQuestionStore.FetchSpecificCategory("a")!;
        var shuffler = new CategoryShuffleLogic(Gems, stage, match, new NormalRoundShuffleParameters());
        ShuffleAndCompare(themedColumn: 3);

        // Two transitions lead to the third round. There -1 matches no column, so the single
        // category must be replaced, and by one that is not themed.
        match.TransitionToNextRound();
        match.CurrentPlayer.Winnings = 1000;
        match.TransitionToNextRound();
        ShuffleAndCompare(themedColumn: -1);

        void ShuffleAndCompare(int themedColumn)
        {
            // Copied with ToList, so that a shuffle changing the list in place cannot alter the
            // state compared against.
            var before = match.Categories.GetCategories(match.CurrentRoundType).ToList();
            shuffler.ShuffleCategories();
            var after = match.Categories.GetCategories(match.CurrentRoundType);
            // As many distinct categories as columns means that the shuffle brought in no
            // duplicate.
            Assert.Equal(before.Count, after.Distinct().Count());
            for (var column = 0; column < after.Count; column++)
                Assert.Equal(
                    (column == themedColumn, column == themedColumn),
                    (after[column] == before[column], after[column].IsThemed("stage_test"))
                );
        }
    }

    [Fact]
    public void TheFinderIsFreeOnceAndFixesTheDailyDoubleOnACellNotYetPlayed()
    {
        Set(("daily_double_finder_cost_round_double_brindlex", 8));
        var match = StartMatch();
        // The first round's use is free and leaves 1000; the second round's costs the 8 set above
        // and leaves 992.
        foreach (var left in new[] { 1000, 992 })
        {
            Assert.True(DailyDoubleFinderHelper.Charge(match));
            Assert.Equal(left, Gems.Left);
            var (column, row) = match.SetFoundDailyDouble()!.Value;
            // Plays the other four cells of the row before the found one. For column 3 the order
            // is 2, 1, 0, 4, 3, and only the last may be the daily double.
            for (var step = 4; step >= 0; step--)
            {
                var state = match.SelectCategoryAndQuestion((column + step) % 5, row);
                Assert.Equal(step == 0, state == Logic.QuestionSelectionState.DailyDouble);
                match.AnswerQuestion(Right(match));
                match.ClearSelectedCategoryAndQuestion();
            }
            match.TransitionToNextRound();
        }
    }

    [Fact]
    public void ARecordedColumnThatHasLostAClueIsReplaced()
    {
        var recorder = new ChallengeDataRecorder(null);
        var played = StartMatch().Categories;
        var damaged = played.GetBrindlexCategories()[2];
        // Changed before the capture, so the record names a clue that the store cannot find.
        damaged.Questions[1].Reference = "withdrawn";
        recorder.CaptureCategories(played);

        var board = new ChallengeModeCategoryFetcher(recorder.ChallengeDatum)
            .Populate(null, null, "")
            .FlattenCategories();

        Assert.All(board, category => Assert.Equal(3, category.Questions.Count));
        // Only the damaged column is missing from the rebuilt board; the other ten recorded ones
        // are kept.
        Assert.Equal(
            [damaged.Reference],
            played
                .FlattenCategories()
                .Select(category => category.Reference)
                .Except(board.Select(category => category.Reference))
        );
        // Eleven different names (5 + 5 + 1) show that the replacement does not repeat a category
        // already on the board.
        Assert.Equal(11, board.DistinctBy(category => category.Name).Count());
    }

    [Fact]
    public void AClubBoardIsRebuiltFromItsIdAndHasAClueBehindEveryCell()
    {
        Set(("clubs.mega_brindlex.board_width", 5), ("clubs.mega_brindlex.board_height", 3));
        // A board of 5 by 3 has 15 cells, so position 7 counts as completed while 99 lies outside
        // and is ignored: one clue completed, not two.
        var details = new ClubBonusGameDetails { Id = 77, Clues = [new(7, null, 12), new(99, null, 12)] };

        var game = MegaBrindlexGameFactory.BuildGame(details, 60, SystemTime.Now);

        // The subject comes from a second board built from the same details, so finding it in the
        // game shows that the id alone settles the layout.
        var subject = MegaBrindlexGameFactory.BuildBoard(details).GetSubjectAtIndex(2).Reference;
        Assert.Equal((1, 7), (game.CluesCompleted, MegaBrindlexGameFactory.GetStoredPosition(game.Board, subject, 1)));
        Assert.Equal(MegaBrindlexGame.ClueSelectResult.ClueAlreadyComplete, game.CanSelectClue(subject, 1));
        Assert.All(
            game.Board.Subjects,
            column => Assert.Equal([200, 400, 600], column.Clues.Select(clue => game.SelectClue(clue)?.WagerAmount))
        );
        // Comes last, as it closes the whole board: even a cell not yet played is refused from
        // here on.
        game.SetMaxParticipations();
        Assert.Equal(MegaBrindlexGame.ClueSelectResult.ExceededMaxParticipations, game.CanSelectClue(subject, 0));
    }
}
