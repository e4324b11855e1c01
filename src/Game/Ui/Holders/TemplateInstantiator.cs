using System.Collections;

namespace Brindlex.Ui;

/// <summary>
/// The place of a part that is made only when it is first needed. A part that is always there stands in the look itself,
/// and the rows of a list are added to a <see cref="Column"/>.
/// </summary>
public class TemplateInstantiator<T>(Func<T> template) : Node
    where T : Node
{
    readonly TemplateDictionary<T>? templates;
    T? instance;
    Vec2 currentDimensions;

    /// <summary>A part that comes in several forms; the first is made unless another is asked for.</summary>
    public TemplateInstantiator(TemplateDictionary<T> templates)
        : this(() => templates[0]()) => this.templates = templates;

    public bool FitHeight { get; init; }
    public bool FitWidth { get; init; }
    public bool ZeroPosition { get; init; }
    public bool ReFitTemplateOnSizeChange { get; init; }

    /// <summary>The part is made with the holder, and read from <see cref="InstantiatedObject"/>.</summary>
    public bool AutoInstantiate { get; init; }

    public T? InstantiatedObject => instance.Exists() ? instance : null;

    /// <summary>Makes the part, or gives the one that is there. Null with <see cref="AutoInstantiate"/>.</summary>
    /// <param name="other">Used in place of its own template if the part has to be made.</param>
    public T? Instantiate(Func<T>? other = null)
    {
        if (AutoInstantiate)
            return null;
        if (InstantiatedObject == null)
            Initialize(InstantiateObject(other ?? template));
        return instance;
    }

    public T? InstantiateByDictionary(string reference, bool useFirstIfNoneFound = false)
    {
        var found = templates?.Get(reference) ?? (useFirstIfNoneFound ? templates?.First : null);
        return found == null ? null : Instantiate(found);
    }

    public bool ObjectInTemplateDictionary(string reference) => templates?.Get(reference) != null;

    public void DestroyObject()
    {
        Pool.Despawn(instance);
        instance = null;
    }

    protected virtual void Initialize(T made) { }

    protected virtual void AutoInitialize(T made) { }

    protected override void Created()
    {
        if (AutoInstantiate)
            AutoInitialize(InstantiateObject(template));
    }

    protected override void Resized()
    {
        if (ReFitTemplateOnSizeChange && (FitWidth || FitHeight) && (Size - currentDimensions).Length >= 1e-5f)
            FitInstance();
    }

    T InstantiateObject(Func<T> chosen)
    {
        instance = Pool.Spawn(chosen, this);
        // At the frame's end the holder has its size. The routine runs on World, since the holder may be inactive.
        if (FitHeight || FitWidth || ZeroPosition)
            World.Run(FitAtFrameEnd());
        return instance;
    }

    IEnumerator FitAtFrameEnd()
    {
        yield return Wait.EndOfFrame;
        FitInstance();
    }

    void FitInstance()
    {
        if (InstantiatedObject is not { } part)
            return;
        currentDimensions = Size;
        part.Size = (FitWidth ? Width : part.Width, FitHeight ? Height : part.Height);
        if (ZeroPosition)
            part.Place = Centre(part.Width, part.Height);
    }
}
