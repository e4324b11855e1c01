namespace Brindlex.Engine;

/// <summary>The tweens of a world, in the order of their making: of two on one value the newer shows.</summary>
sealed class RunningTweens
{
    readonly List<Tween> all = [];

    public void Add(Tween tween) => all.Add(tween);

    public Tween? Find(int id) => all.Find(tween => tween.Id == id && !tween.Done);

    public void CancelAll(Node target)
    {
        foreach (var tween in all)
            if (tween.Target == target)
                tween.Cancel();
    }

    public void Step(Loop loop)
    {
        for (int i = 0, count = all.Count; i < count; i++)
        {
            try
            {
                all[i].Step(loop);
            }
            catch (Exception error)
            {
                all[i].Cancel();
                Log.Error(error);
            }
        }
        all.RemoveAll(static tween => tween.Done);
    }
}
