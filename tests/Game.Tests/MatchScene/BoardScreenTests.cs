/*
 * Plays the clue board as a user would, by taps and keys on simulated frames, and compares the
 * screen with the match model, the gem balance and the sounds. A test makes a Rehearsal, opens its
 * board and waits with TapWhenReady or StepUntil, since cells and buttons refuse taps while
 * something moves. Input.Enabled is shared by the whole screen: a shuffle or finder flight turns
 * it off and has to turn it on again. Settings and flags are written before the Rehearsal that
 * depends on them.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class BoardScreenTests : ScreenTest
{
    /// <summary>
    /// First Rehearsal argument for the tests that use the Shuffle, Finder or Choose button.
    /// </summary>
    const int AllHelpers = 15;

    public BoardScreenTests()
    {
        InputManager.Initialize();
        // The gem sums in the tests rest on these prices: 3 for a shuffle, 8 for a chosen subject,
        // 5 for the finder with no free first use.
        SettingStore.Set("category_shuffle_cost", 3);
        SettingStore.Set("category_premium_shuffle_cost", 8);
        SettingStore.Set("daily_double_finder_cost_round_brindlex", 5);
        SettingStore.Set("daily_double_finder_enable_free_first_use", "0");
        // Marks the first-use tips of both shufflers as done, so that no tip stands in the way
        // when a test taps their buttons.
        foreach (
            var shuffler in new IShuffleParameters[]
            {
                new NormalRoundShuffleParameters(),
                new PremiumShuffleParameters(),
            }
        )
            PlayerAchievementStore.Add(shuffler.FtueAchievementType, true);
    }

    [Fact]
    public void AClueCanBeTakenOnlyAfterTheOpeningAndOnlyOnce()
    {
        var match = new Rehearsal();
        var board = match.OpenBoard();
        var cell = board.GetCategoryQuestion(2, 1);
        var other = board.GetCategoryQuestion(0, 0);
        // Stops in the middle of the opening, once its sound has started, when no cell may accept
        // a tap yet.
        Host.StepUntil(() => Sounds.Contains("clueBoardIntro"));
        Assert.DoesNotContain(board.FindAll<CategoryQuestion>(), Host.CanTap);

        Host.TapWhenReady(cell);
        // Distinct keeps the order of first occurrence, so repeated sounds do not disturb the
        // check of the sequence.
        Assert.Equal(
            ["roundStart", "questionCounterReveal", "clueBoardIntro", "playerPopIn"],
            Sounds.Distinct().Take(4)
        );
        Assert.Same(match.Model.CurrentlySelectableCategories[2].Questions[1], match.Model.SelectedQuestion);
        Assert.False(Host.CanTap(other));

        Answer(match, board);
        // Opens the board to taps again, so that the second tap on the cell is refused because the
        // cell is taken and not because the board is asleep.
        board.MakeInteractable();
        Host.TapWhenReady(cell);
        Assert.Null(match.Model.SelectedQuestion);
        Assert.True(cell.Taken);
    }

    [Fact]
    public void TheArrowKeysStepOverTakenCluesAndEnterTakesOne()
    {
        var match = new Rehearsal();
        var board = match.OpenBoard();
        Host.TapWhenReady(board.GetCategoryQuestion(1, 0));
        Answer(match, board);
        board.MakeInteractable();

        // The clue at column 1, row 0 is gone. The first Right brings the focus to column 0, the
        // second jumps over column 1 to column 2, and Down leads to row 1, where Enter takes the
        // clue.
        foreach (var key in new[] { Key.Right, Key.Right, Key.Down, Key.Enter })
            Host.Press(key);
        Assert.Equal((2, 1), (match.Model.CurrentCategoryIndex, match.Model.CurrentQuestionIndex));
    }

    [Fact]
    public void TheFirstTipLetsOnlyAClueThroughAndIsThenDone()
    {
        var match = new Rehearsal();
        var board = match.OpenBoard(tipDue: AchievementType.GameFirstClueChosen);
        Host.StepUntil(() => match.Modals.NumberOfModalsOnStack == 1);
        Assert.False(Host.CanTap("back"));
        // Showing the tip is not enough to complete it; the achievement is recorded when a clue is
        // taken.
        Assert.False(PlayerAchievementStore.HasCompleted(AchievementType.GameFirstClueChosen));

        Host.TapWhenReady(board.GetCategoryQuestion(4, 2));
        Assert.NotNull(match.Model.SelectedQuestion);
        Assert.True(PlayerAchievementStore.HasCompleted(AchievementType.GameFirstClueChosen));
    }

    /// <summary>
    /// Of 8 gems the first shuffle takes 3 and leaves 5. The second would cost 6, so it leads to
    /// the store and changes neither the balance nor the categories.
    /// </summary>
    [Fact]
    public void AShuffleDealsNewCategoriesKeepsTakenCellsAndDoublesItsPrice()
    {
        var match = new Rehearsal(AllHelpers, gems: 8);
        var board = match.OpenBoard();
        Host.TapWhenReady(board.GetCategoryQuestion(0, 0));
        Answer(match, board);
        board.MakeInteractable();
        var before = Heads(board);

        Host.TapWhenReady("Shuffle");
        // The flight of the cards blocks input, so the new heads are read after input has come
        // back.
        Assert.False(Input.Enabled);
        Host.StepUntil(() => Input.Enabled);
        Assert.Equal(5, Gems);
        Assert.NotEqual(before, Heads(board));
        // Compares in order, so each new head must also stand over the column the model gave it.
        Assert.Equal(match.Model.CurrentlySelectableCategories.Select(category => category.Name), Heads(board));
        Assert.True(board.GetCategoryQuestion(0, 0).Taken);

        before = Heads(board);
        Host.TapWhenReady("Shuffle");
        Assert.Equal(["Store"], match.Heard);
        Assert.Equal(5, Gems);
        Assert.Equal(before, Heads(board));
    }

    [Fact]
    public void TheFinderChargesOnceAndMarksTheDailyDouble()
    {
        var match = new Rehearsal(AllHelpers, gems: 20);
        var board = match.OpenBoard();
        Host.TapWhenReady("Finder");
        // Asks a second time while the first search is still running. The balance of 15 out of 20
        // shows that one price of 5 was paid.
        board.FindDailyDouble();
        Host.StepUntil(() => Input.Enabled);
        Assert.Equal(15, Gems);
        Assert.False(Host.CanTap("Finder"));

        Host.TapWhenReady(Assert.Single(board.FindAll<CategoryQuestion>(), cell => cell.Double));
        Assert.True(match.Model.InDailyDoubleMode);
    }

    [Fact]
    public void AFoundDailyDoubleStaysInSightWhenAnEventDealsItsCategoriesAnew()
    {
        var stage = StageStore.Get("jazz_week")!;
        AssetBundleMetadataStore.Load();
        AssetBundleManager.LoadLocalAssetBundle(stage.AssetBundleName!);
        var category = new Category("", "All That Jazz", [new Question()], stage.PackReference);
        var cell = World.Add(new CategoryQuestion(0));
        // The mark has to come before Initialize, because the test is about dealing a new category
        // to a cell that is already marked.
        cell.MarkDailyDouble();

        cell.Initialize(
            category,
            new EventGameTheme(stage, null, _ => 0),
            () => default,
            default,
            reveal: null,
            reactivate: false
        );

        // The theme does supply a background, so the check below cannot pass merely because there
        // is no picture to look for. That picture must stay hidden, or it would cover the daily
        // double.
        Assert.NotNull(cell.BackgroundSprite);
        Assert.DoesNotContain(
            cell.FindAll<Picture>(),
            picture => picture.ActiveInScene && picture.Path == cell.BackgroundSprite
        );
    }

    [Fact]
    public void InputComesBackWhenTheBoardGoesDuringAFlight()
    {
        var board = new Rehearsal(AllHelpers).OpenBoard();
        Host.TapWhenReady("Shuffle");
        // Removes the board while its shuffle has input turned off. Nothing is left to finish the
        // flight, so the removal itself has to restore input within a frame.
        board.DestroyView();
        Host.Step();
        Assert.True(Input.Enabled);
    }

    [Fact]
    public void TheChooserCostsNothingUntilASubjectIsSubmitted()
    {
        Flags.Set(Feature.PremiumShuffler, true);
        var match = new Rehearsal(AllHelpers, gems: 20);
        var board = match.OpenBoard();
        Host.TapWhenReady("Choose");
        Host.TapWhenReady("Space");
        // Leaves the chooser with Space picked but not submitted. On the next visit Submit must be
        // unusable again, which shows that the old pick was dropped, and the 20 gems must be
        // untouched.
        match.Modals.CloseModalViaBackButton();

        Host.TapWhenReady("Choose");
        Host.StepUntil(() => Host.CanTap("Music"));
        Assert.False(Host.CanTap("Submit"));
        Assert.Equal(20, Gems);

        Host.TapWhenReady("Music");
        Host.TapWhenReady("Submit");
        // Waits for a cell to accept taps, which means that the new clues have been dealt. The
        // price of 8 then leaves 12.
        Host.StepUntil(() => Host.CanTap(board.GetCategoryQuestion(0, 0)));
        Assert.Equal(12, Gems);
        Assert.All(board.QuestionsOnBoard, clue => Assert.Equal("music", clue.Subject));
    }

    [Theory]
    [InlineData(Logic.AnswerState.Correct, LampState.Right)]
    [InlineData(Logic.AnswerState.Pass, LampState.Pass)]
    [InlineData(Logic.AnswerState.Wrong, LampState.Wrong)]
    public void AResultFliesBackIntoTheCounterAndTheScore(Logic.AnswerState state, LampState lamp)
    {
        var match = new Rehearsal();
        var board = match.OpenBoard();
        var model = match.Model;
        Host.TapWhenReady(board.GetCategoryQuestion(0, 0));
        var flight = match.Flight(board);
        flight.PlayCategoryToQuestion((_, _) => board.Disable());
        // The callback hides the board when the clue takes over. The flight back is started only
        // from that state, as in a real match.
        Host.StepUntil(() => !board.View.Active);

        // The model must hold the result before the flight back begins, since the counter and the
        // score shown at the end are taken from it.
        if (state == Logic.AnswerState.Correct)
            model.AnswerQuestion(model.SelectedQuestion!.CorrectAnswer!);
        else if (state == Logic.AnswerState.Pass)
            model.PassQuestion();
        else
            model.AnswerQuestion(model.SelectedQuestion!.Answers.Find(answer => !answer.Correct)!);
        var ends = 0;
        flight.PlayQuestionToCategory(
            () => board.Enable(App.Vesker.CurrentStage, newRound: false),
            () => ends++,
            state
        );
        Host.Step(5);

        // After one clue the first lamp shows its result at full strength, the second is the
        // current one and the count reads 2/5. The end callback has run once and the flight is
        // over.
        var counter = board.QuestionCounterAnimator.Counter;
        Assert.Equal((1, false), (ends, flight.Active));
        Assert.Equal(
            (lamp, 1, LampState.Now, "2/5"),
            (counter.Tokens[0].State, counter.Tokens[0].Alpha, counter.Tokens[1].State, counter.Count)
        );
        Assert.Equal($"{model.CurrentPlayer.Winnings}", board.Players.UserPlayer!.Find<GameWagerView>()!.Label.Text);
    }

    /// <summary>
    /// Answers rightly in the model alone, without the clue screen, then clears the selection and
    /// marks the cell as taken. Callers follow it with MakeInteractable before they tap the board
    /// again.
    /// </summary>
    static void Answer(Rehearsal match, CategoryController board)
    {
        match.Model.AnswerQuestion(match.Model.SelectedQuestion!.CorrectAnswer!);
        match.Model.ClearSelectedCategoryAndQuestion();
        board.SetSelectedQuestionsAsInactive();
    }

    static List<string> Heads(CategoryController board) => board.FindAll<CategoryHead>().ConvertAll(head => head.Text);
}
