/*
 * Groups tweens so that one change or one callback covers them all. Each tween reports to a shared
 * counter through Then, and the callbacks run when that counter reaches the number of tweens. The
 * hooks are attached when a callback is first registered, so Add must hook a later tween itself.
 */
namespace Brindlex.Ui;

/// <summary>Several tweens as one animation. It completes when all of them have; a routine can wait for it.</summary>
public sealed class TweenCollection(params Tween[] first) : IAwaited
{
    readonly List<Tween> tweens = [.. first];
    Action? onCompletes;
    int completedTweenCount;
    bool listening;

    public int Count => tweens.Count;
    /// <summary>
    /// Also true for an empty collection, as after Cancel.
    /// </summary>
    public bool Done => tweens.TrueForAll(static tween => tween.Done);

    public Tween this[int index] => tweens[index];

    public void Add(Tween tween)
    {
        tweens.Add(tween);
        if (listening)
            tween.Then(OnTweenComplete);
    }

    public TweenCollection AddDelay(float delay) => ForAll(tween => tween.Delay += delay);

    public TweenCollection SetDelay(float delay) => ForAll(tween => tween.Delay = delay);

    public TweenCollection SetEase(Ease ease) => ForAll(tween => tween.Ease = ease);

    public TweenCollection AddOnComplete(Action? action)
    {
        onCompletes += action;
        // A second hook would count each completion twice and fire too early.
        if (listening)
            return this;
        listening = true;
        return ForAll(tween => tween.Then(OnTweenComplete));
    }

    public TweenCollection SetOnComplete(Action? action)
    {
        onCompletes = null;
        return AddOnComplete(action);
    }

    /// <summary>Cancels all its tweens and is empty afterwards.</summary>
    public void Cancel(bool callOnComplete = false)
    {
        // Loops over a copy, because a list that changes during its own foreach throws.
        foreach (var tween in tweens.ToArray())
            tween.Cancel(callOnComplete);
        tweens.Clear();
        completedTweenCount = 0;
        listening = false;
    }

    TweenCollection ForAll(Action<Tween> change)
    {
        tweens.ForEach(change);
        return this;
    }

    void OnTweenComplete()
    {
        if (++completedTweenCount < tweens.Count)
            return;
        // With three tweens the first two return above; the third resets the count before the
        // callbacks run.
        completedTweenCount = 0;
        onCompletes?.Invoke();
    }
}
