namespace Brindlex.Ui;

/// <summary>
/// The game's button: a click pops it, is logged, sounds and then acts. Lip, radius and type follow its height
/// (76 and more, 64, 52). Without a style it has no body of its own and makes a button of its children.
/// </summary>
public partial class ZButton : Pressable
{
    public const float PopDuration = ClickPop.OneWaySeconds * 2;

    readonly List<Action> actions = [];
    readonly ClickPop pop;
    Action? originalAction;
    bool answersClicks = true;

    public bool Animates { get; set; } = true;

    /// <summary>Clicks are logged under this name; not at all when it is empty.</summary>
    public string UIEventName { get; set; } = "";

    /// <summary>Its style's unless it is given one; empty for silence.</summary>
    public string ButtonSound
    {
        get => field ?? style?.Sound ?? "buttonClick";
        set;
    }

    public bool Interactable
    {
        get => Usable;
        set => Usable = value;
    }

    /// <summary>Hears clicks in the button's place, and is handed the button's own click to pass on. The actions stay as they are.</summary>
    public Action<Action>? Interceptor { get; set; }

    public void SetActive(bool active) => Active = active;

    /// <summary>Replaces the actions. Listeners of <see cref="Pressable.Clicked"/> are no actions: they stay.</summary>
    public override void SetAction(Action? action)
    {
        RemoveActions();
        if (action == null)
            return;
        actions.Add(action);
        originalAction ??= action;
        answersClicks = true;
    }

    public void SetAction<T>(Action<T> action, T argument) => SetAction(() => action(argument));

    /// <summary>Runs after the actions it has, and brings no pop, log or sound of its own.</summary>
    public void AddToAction(Action action)
    {
        answersClicks &= HasAction();
        actions.Add(action);
    }

    public void RemoveActions()
    {
        actions.Clear();
        answersClicks = false;
    }

    public bool HasAction() => actions.Count > 0;

    /// <summary>Back to the first action it was ever given.</summary>
    public void ResetAction() => SetAction(originalAction);

    public void InvokeAction() => Click();

    public override void Click()
    {
        if (Interceptor is { } intercept)
            intercept(RunClick);
        else
            RunClick();
    }

    void RunClick()
    {
        var due = actions.ToArray();
        if (answersClicks)
        {
            Pop();
            LogClick();
            Audio.Play(ButtonSound);
        }
        base.Click();
        foreach (var action in due)
            action();
    }

    // Only one that looks switched off: the others are at rest, or part of a picture.
    public override void Refuse()
    {
        if (ShownStyle != style)
            Audio.Play("buttonDisabled");
    }

    public void Pop()
    {
        if (Animates)
            pop.Play();
    }

    public void LogClick() => BrindlexLogger.ButtonClick(UIEventName);
}
