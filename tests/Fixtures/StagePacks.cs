using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Util;

namespace Brindlex.Fixtures;

/// <summary>The packs that the server hands out, for a game that has no server.</summary>
public static class StagePacks
{
    public static List<Pack> All() => Json.Read<List<Pack>>(Shipped.Text("data/stage_packs.json")!)!;

    public static void Import(Stage stage) =>
        CategoryAndQuestionStore.ImportPacks(All().Where(pack => pack.Reference == stage.PackReference));
}
