/*
 * Builds the board, wager and standings views for the gallery. Most makers start from a Rehearsal
 * whose setup calls chain; Board opens its board and runs the view's own action once the opening
 * has passed. InEvent does the same kind of setup on an event stage, whose art must be loaded
 * first. ThemedSubjects uses no match and feeds a BoardGrid by hand.
 */
using Brindlex.App;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;

namespace Brindlex.Gallery;

sealed class BoardPages : IGalleryArea
{
    // The opening of a round is over by then.
    const double Live = 2.4;

    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["board"] = () => Board(_ => { });
        views["board-first-tip"] = () => Board(_ => { }, due: AchievementType.GameFirstClueChosen);
        views["board-shuffler-tip"] = () => Board(_ => { }, due: AchievementType.CategoryShufflerSeen);
        views["board-shuffle"] = () => Board(board => board.ShuffleCategories());
        views["board-finder"] = () => Board(board => board.FindDailyDouble());
        views["board-subjects"] = () => Board(board => board.Find<PremiumShuffler>()!.Button.Click());
        views["board-themed-subjects"] = ThemedSubjects;
        // The loop variable is new in each pass, so both makers keep their own stage name although
        // they run long after the loop.
        foreach (var name in (string[])["jazz_week", "movie_night", "safari", "kitchen_heat"])
        {
            views["board-" + name] = () => InEvent(name).OpenBoard();
            views["wager-" + name] = () => InEvent(name).PickClue(dailyDouble: true).OpenWager();
        }
        views["board-flight"] = () =>
            Board(board =>
            {
                board.GetCategoryQuestion(3, 2).Click();
                // The action receives only the board, so the match is found by searching upwards
                // from it.
                board.FindAbove<Rehearsal>()!.Flight(board).PlayCategoryToQuestion((_, _) => { });
            });
        views["standings"] = () =>
        {
            var match = new Rehearsal().Score(400, 1200, 600).Score(600, 0, -800);
            match.OpenStandings();
            return match;
        };
    }

    static Rehearsal InEvent(string name) => new Rehearsal(EventStage(name), level: 15).Win(2);

    static Stage EventStage(string name)
    {
        // An unknown name yields null here and fails at AssetBundleName below. The metadata is
        // loaded before the bundle is asked for by name.
        var stage = StageStore.Get(name)!;
        AssetBundleMetadataStore.Load();
        AssetBundleManager.LoadLocalAssetBundle(stage.AssetBundleName!);
        return stage;
    }

    // Every other column is the event's own.
    static Node ThemedSubjects()
    {
        var stage = EventStage("jazz_week");
        List<string> subjects = [.. CollectibleStore.AllReferences().Take(CategoryCell.Rows)];
        // Columns 0, 2 and 4 get the stage's pack reference, columns 1 and 3 do not, so themed and
        // plain columns stand side by side.
        var categories = Enumerable
            .Range(0, 5)
            .Select(column => new Category(
                $"{column}",
                column % 2 == 0 ? "All That Jazz" : "Odds and Ends",
                subjects.ConvertAll(subject => new Question { Subject = subject }),
                column % 2 == 0 ? stage.PackReference : ""
            ));

        var grid = new BoardGrid { Place = Place.Centre(598, 472) };
        var screen = World.Add(new Node { Children = [new Backdrop(), grid] });
        // With no match behind the grid, the last argument turns down any selection.
        grid.Initialize(
            new EventGameTheme(stage, null, _ => 0),
            new PassthroughScoreGameWagerTransformer(),
            Stage.QUESTION_VALUES,
            [.. categories],
            subjects,
            (_, _) => Logic.QuestionSelectionState.Rejected
        );
        grid.Questions.ForEach(cell => cell.StartRevealAnimation());
        return screen;
    }

    static Rehearsal Board(Action<CategoryController> then, string due = "")
    {
        var match = new Rehearsal(level: 15).Win(2).Score(-200, 400, -200);
        var board = match.OpenBoard(due);
        // Waiting for Live keeps the action from landing in the middle of the opening.
        match.Schedule(Live, () => then(board));
        return match;
    }
}
