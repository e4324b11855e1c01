namespace Brindlex.App;

/// <summary>Several transitions at once; it takes as long as the longest.</summary>
public sealed class BatchTransitioner : Transitioner
{
    readonly Transitioner[] transitioners;

    public BatchTransitioner(params Transitioner[] transitioners)
    {
        this.transitioners = transitioners;
        Children = transitioners;
    }

    public override float Begin(int to) =>
        transitioners.Select(transitioner => transitioner.Begin(to)).DefaultIfEmpty().Max();
}
