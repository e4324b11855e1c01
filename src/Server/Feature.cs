namespace Brindlex.Server;

/// <summary>One folder of the server: its tables, its routes and what it settles. <see cref="Features"/> names them all.</summary>
/// <param name="name">Under which the file remembers the version of the feature's tables, so it never changes.</param>
abstract class Feature(string name)
{
    public string Name => name;

    /// <summary>Each is run once on a file, in this order. One that has shipped is never edited: another is added.</summary>
    public virtual string[] Migrations => [];

    public abstract void Map(Routes routes);

    /// <summary>Runs at every start, in one transaction, when all features have their tables and routes.</summary>
    public virtual void Start(Db db) { }
}
