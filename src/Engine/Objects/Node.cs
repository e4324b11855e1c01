namespace Brindlex.Engine;

/// <summary>
/// An object of the tree: a rectangle with children and components. All that is seen is a node of its own kind.
/// It lives as <see cref="Behaviour"/> says, from when it hangs in a scene with itself and all its ancestors active.
/// </summary>
public partial class Node : Behaviour
{
    readonly List<Node> children = [];
    List<Component>? components;
    string? name;
    bool active = true,
        isRoot,
        destroyRequested;

    /// <summary>The name of its type unless it is given one.</summary>
    public string Name
    {
        get => name ?? GetType().Name;
        set => name = value;
    }
    public string? Tag { get; set; }
    public Node? Parent { get; private set; }

    /// <summary>Its own switch. An inactive node and all below it are not drawn or touched, and their routines end.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            Redraw();
            active = value;
            Parent?.ChildrenChanged();
            Refresh();
        }
    }

    public bool ActiveInScene { get; private set; }

    /// <summary>Back to front. Setting adds to those it has, so a look can add to what a base class or a control made.</summary>
    public IReadOnlyList<Node> Children
    {
        get => children;
        set
        {
            foreach (var child in value)
                Add(child);
        }
    }

    /// <summary>Setting adds to those it has.</summary>
    public IReadOnlyList<Component> Components
    {
        get => components ?? (IReadOnlyList<Component>)[];
        set
        {
            foreach (var component in value)
                AddComponent(component);
        }
    }

    /// <summary>Its place among its siblings, which is its drawing order.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { children: var siblings })
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent.ChildrenChanged();
            Redraw();
        }
    }

    /// <summary>The text that it shows, by which a test's finger finds it.</summary>
    public virtual string? ShownText => null;

    /// <summary>It has been destroyed, or what it lies in, though it exists until the frame ends.</summary>
    public bool IsLeaving => destroyRequested || Parent is { IsLeaving: true };

    internal sealed override Node Owner => this;
    internal bool DestroyRequested => destroyRequested;

    /// <summary>So many of a kind, for a look: <c>.. cells = Make(15, i => new Cell(i))</c>.</summary>
    public static T[] Make<T>(int count, Func<int, T> make)
    {
        var made = new T[count];
        for (var i = 0; i < count; i++)
            made[i] = make(i);
        return made;
    }

    public void ToFront() => SiblingIndex = int.MaxValue;

    public void ToBack() => SiblingIndex = 0;

    /// <summary>Makes it the last child, with the placement it has.</summary>
    public T Add<T>(T child)
        where T : Node
    {
        child.SetParent(this);
        return child;
    }

    /// <param name="keepWorldPlacement">Stay where and as large as it is on the screen, rather than keep its local placement.</param>
    public void SetParent(Node? parent, bool keepWorldPlacement = false)
    {
        if (destroyRequested)
            throw new InvalidOperationException($"{this} has been destroyed.");
        if (parent != null && parent.IsWithin(this))
            throw new InvalidOperationException($"{this} cannot be put inside itself.");
        var space = keepWorldPlacement ? CanvasSpace : default;
        var sizeBefore = size;
        parent?.Redraw();
        LeaveParent();
        Parent = parent;
        parent?.children.Add(this);
        Refit();
        if (keepWorldPlacement)
            Resume(space, sizeBefore);
        parent?.ChildrenChanged();
        Refresh();
    }

    public T AddComponent<T>(T component)
        where T : Component
    {
        Redraw();
        component.Node = this;
        (components ??= []).Add(component);
        component.Reconcile();
        return component;
    }

    /// <summary>The node itself or its first component, if of that type.</summary>
    public T? Get<T>()
        where T : class
    {
        if (this is T self)
            return self;
        if (components == null)
            return null;
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>The first node or component of a type, here or below, also an inactive one.</summary>
    public T? Find<T>()
        where T : class
    {
        if (Get<T>() is { } here)
            return here;
        foreach (var child in children)
            if (child.Find<T>() is { } below)
                return below;
        return null;
    }

    public List<T> FindAll<T>()
        where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    /// <summary>The nearest node or component of a type, here or above.</summary>
    public T? FindAbove<T>()
        where T : class => Get<T>() ?? Parent?.FindAbove<T>();

    /// <summary>True for the node itself too.</summary>
    public bool IsWithin(Node ancestor) => this == ancestor || Parent?.IsWithin(ancestor) == true;

    /// <summary>It leaves its parent's children at once; all else happens at the end of the frame.</summary>
    public void Destroy()
    {
        if (destroyRequested)
            return;
        destroyRequested = true;
        LeaveParent();
        World.Loop.Lives.DestroyAtFrameEnd(this);
    }

    public void DestroyChildren()
    {
        while (children.Count > 0)
            children[^1].Destroy();
    }

    /// <summary>Its name after those of its ancestors.</summary>
    public override string ToString() => Parent is { isRoot: false } ? $"{Parent}/{Name}" : Name;

    /// <summary>A child came, went, moved among its siblings, was switched or changed size.</summary>
    private protected virtual void ChildrenChanged() { }

    private protected virtual void EnteredScene() { }

    internal static Node Root() =>
        new()
        {
            Name = "World",
            isRoot = true,
            ActiveInScene = true,
        };

    internal void Forget(Component component) => components?.Remove(component);

    internal void FinishDestroying()
    {
        if (IsDestroyed)
            return;
        Mark(false);
        Notify();
        EndLives();
    }

    void EndLives()
    {
        destroyRequested = true;
        if (components != null)
            foreach (var component in components.ToArray())
                component.EndLife();
        EndLife();
        foreach (var child in children.ToArray())
            child.EndLives();
    }

    void LeaveParent()
    {
        if (Parent is not { } parent)
            return;
        if (ActiveInScene)
            World.Loop.Dirty = true;
        parent.children.Remove(this);
        Parent = null;
        parent.ChildrenChanged();
    }

    void Collect<T>(List<T> found)
        where T : class
    {
        if (this is T self)
            found.Add(self);
        foreach (var component in Components)
            if (component is T match)
                found.Add(match);
        foreach (var child in children)
            child.Collect(found);
    }

    // The whole branch is marked before anyone is told, so that every callback sees the tree as it now is.
    void Refresh()
    {
        var inScene = active && (isRoot || Parent is { ActiveInScene: true });
        if (inScene == ActiveInScene)
            return;
        World.Loop.Dirty = true;
        Mark(inScene);
        Notify();
    }

    void Mark(bool inScene)
    {
        ActiveInScene = inScene;
        if (inScene)
            EnteredScene();
        foreach (var child in children)
            if (child.active)
                child.Mark(inScene);
    }

    void Notify()
    {
        foreach (var child in children.ToArray())
            if (child.active)
                child.Notify();
        if (components != null)
            foreach (var component in components.ToArray())
                component.Reconcile();
        Reconcile();
    }
}
