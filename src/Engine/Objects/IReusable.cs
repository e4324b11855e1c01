namespace Brindlex.Engine;

/// <summary>A node that a <see cref="Pool"/> may hand out again. Only worth it for rows that come and go by the hundred.</summary>
public interface IReusable
{
    /// <summary>Puts all that its users change, listeners too, back to how it was made.</summary>
    void Reset();
}
