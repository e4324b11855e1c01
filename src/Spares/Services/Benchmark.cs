namespace Brindlex.Services;

/// <summary>Marks the stretches worth timing. Timing is switched off: a watch measures and logs nothing.</summary>
public static class Benchmark
{
    public readonly record struct Watch(string Name)
    {
        public void StopAndLog() { }
    }

    public static Watch Start(string name) => new(name);
}
