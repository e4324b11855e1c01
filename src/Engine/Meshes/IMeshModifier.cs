namespace Brindlex.Engine;

/// <summary>A component that changes the mesh of the <see cref="MeshGraphic"/> that it is on, after each building.</summary>
public interface IMeshModifier
{
    void Modify(Mesh mesh);
}
