namespace Brindlex.Core;

/// <summary>A part of the older framework: initialised, loaded, updated every frame, cleaned up.</summary>
public abstract class VornController
{
    public bool Initialized { get; private set; }

    public virtual void Initialize() => Initialized = true;

    public virtual bool LoadContent() => true;

    public virtual void Update(float deltaTime) { }

    public virtual void Cleanup() => Initialized = false;

    public virtual void OnDataUpdated() { }
}
