namespace Brindlex.Ui;

/// <summary>Chooses what a holder makes: its own template, else its dictionary's first, else the shipped picture of its path.</summary>
public abstract class TemplateInstantiatorBase : Node
{
    public const string BASE_INSTANTIATABLES_DIRECTORY = "instantiatables";

    Action? onLateUpdate;

    public Func<Node>? TemplateToInstantiate { get; init; }
    public string TemplatePath { get; init; } = "";
    public TemplateDictionary<Node>? TemplateDictionary { get; init; }

    /// <summary>Runs once, after the next frame's updates.</summary>
    public Action? OnLateUpdate
    {
        get => onLateUpdate;
        set => onLateUpdate = value;
    }

    public Func<Node>? GetObjectToInstantiate() =>
        TemplateToInstantiate ?? (TemplateDictionary != null ? TemplateDictionary.First : ShippedTemplate());

    protected override void LateUpdate() => ActionExtensions.InvokeOnce(ref onLateUpdate);

    Func<Node>? ShippedTemplate()
    {
        var path = Tollver.PathCombine(BASE_INSTANTIATABLES_DIRECTORY, TemplatePath);
        return Pictures.Exists(path) ? () => new Picture(path) : null;
    }
}
