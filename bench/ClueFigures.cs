using Brindlex.Data;
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>With every pack on the device, as it is at the end of the journey.</summary>
sealed class ClueFigures : IBenchArea
{
    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["board-draw"] = BoardDraw;
        figures["pack-import"] = PackImport;
    }

    static Figure BoardDraw()
    {
        using var game = new TestGame();
        CategoryAndQuestionStore.ImportPacks(StagePacks.All());
        var fetcher = new VariedCategoryFetcher(StageStore.LastNonSpecialStage());
        var median = Enumerable
            .Range(0, 300)
            .Select(_ => Samples.Milliseconds(() => fetcher.Populate(null, null, null)))
            .Median();
        return new($"median {median:0.0} ms", "under 5 ms", median < 5);
    }

    static Figure PackImport()
    {
        using var game = new TestGame();
        var longest = StagePacks
            .All()
            .Max(pack =>
            {
                // Packs come one at a time, each after the last is on the disk.
                Database.Flush();
                return Samples.Milliseconds(() => CategoryAndQuestionStore.ImportPacks([pack]));
            });
        return new($"longest {longest:0.0} ms", "under 16.7 ms", longest < 16.7);
    }
}
