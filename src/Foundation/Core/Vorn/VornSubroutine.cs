using System.Collections;

namespace Brindlex.Core;

public sealed class VornSubroutine(IEnumerator? subroutine)
{
    /// <summary>Makes one step. False once there is no more to do.</summary>
    public bool Run() => subroutine?.MoveNext() ?? false;
}
