namespace Brindlex.Engine;

/// <summary>Something that ends, and that a routine can therefore wait for by yielding it.</summary>
public interface IAwaited
{
    bool Done { get; }
}
