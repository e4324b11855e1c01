namespace Brindlex.Data;

/// <summary>
/// Writes that are stored together or not at all. Leaving the scope without <see cref="Commit"/> undoes them.
/// Transactions nest; only the outermost commit reaches the file.
/// </summary>
public sealed class Transaction : IDisposable
{
    bool complete;

    public Transaction() => Database.StartTransaction();

    public void Commit()
    {
        if (complete)
            return;
        complete = true;
        Database.CommitTransaction();
    }

    public void Abort()
    {
        if (complete)
            return;
        complete = true;
        Database.AbortTransaction();
    }

    public void Dispose() => Abort();
}
