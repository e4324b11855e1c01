/*
 * Simulates the evaluation stack of one method to learn which texts and numbers reach its
 * variables, fields, calls and return value. Run takes the instructions once, in order, and merges
 * in what forward jumps bring along. Step handles plain operations and hands calls to Call, which
 * asks ResultOf for what the call leaves. What is learnt goes to the CodeStrings through Store and
 * FillIn, and values of variables, fields and methods come back through Read.
 */
using System.Runtime.CompilerServices;
using Mono.Cecil;
using Mono.Cecil.Cil;
using Mono.Cecil.Rocks;

namespace Brindlex.ContentBuild;

/// <summary>Goes through a method from top to bottom, with what is on the stack at each instruction, and notes what it stores.</summary>
sealed class MethodWalk(CodeStrings code, MethodDefinition method)
{
    /// <summary>How many values an instruction takes from the stack or leaves there: "Popi_popi" are two, and "Pop0" none.</summary>
    static readonly Dictionary<StackBehaviour, int> Counts = Enum.GetValues<StackBehaviour>()
        .ToDictionary(kind => kind, kind => $"{kind}".EndsWith('0') ? 0 : $"{kind}".Split('_').Length);

    /// <summary>What was on the stack where a branch left for an instruction.</summary>
    readonly Dictionary<Instruction, CodeValue[]> arriving = [];

    /// <summary>The parts of the interpolated strings that are being built.</summary>
    readonly Stack<List<CodeValue>> interpolated = [];
    Stack<CodeValue> stack = [];

    public void Run()
    {
        // Turns short forms such as ldloc.1 into ldloc with an operand, the forms that Step tests
        // for. It changes the body itself.
        method.Body.SimplifyMacros();
        foreach (var instruction in method.Body.Instructions)
        {
            // With "a ? x : y", one side jumps here with its value and the other falls through
            // with its own, so both are kept. A Stack is enumerated from the top, so the order is
            // reversed to rebuild it.
            if (arriving.Remove(instruction, out var others))
                stack = new(Merge(others).Reverse());
            // Comes before the targets are noted, as a conditional jump first takes its condition
            // off the stack.
            Step(instruction.OpCode, instruction.Operand);
            Instruction[] targets = instruction.Operand switch
            {
                _ when stack.Count == 0 => [],
                Instruction target => [target],
                Instruction[] several => several,
                _ => [],
            };
            foreach (var target in targets)
                arriving[target] = [.. Merge(arriving.GetValueOrDefault(target, []))];
            // What follows can only be reached by a jump, so its stack must come from arriving
            // alone.
            if (instruction.OpCode.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
                stack.Clear();
        }

        IEnumerable<CodeValue> Merge(CodeValue[] others) =>
            stack.Count == 0 ? others
            : others.Length == 0 ? stack
            : stack.Zip(others, CodeValue.Either);
    }

    void Step(OpCode operation, object operand)
    {
        if (operation.Code is Code.Call or Code.Callvirt or Code.Newobj)
        {
            Call((MethodReference)operand, creates: operation.Code == Code.Newobj);
            return;
        }
        var taken = Pop(Counts[operation.StackBehaviourPop]);
        // The stored value lies on top and is thus the last one taken: stfld takes the object and
        // then the value. A ret counts as taking one, which is Unknown if the stack is empty.
        if (operation.Code is Code.Stloc or Code.Stfld or Code.Stsfld)
            code.Store(operand, taken[^1]);
        else if (operation.Code == Code.Ret)
            code.Store(method, taken[0]);
        // An array carries its length in Number from newarr through dup, so the length is still
        // known when the array becomes an argument.
        var left = operation.Code switch
        {
            Code.Ldstr => CodeValue.Of((string)operand),
            Code.Ldc_I4 => CodeValue.Unknown with { Number = (int)operand },
            Code.Ldloc or Code.Ldarg or Code.Ldfld or Code.Ldsfld => code.Read(operand),
            Code.Newarr or Code.Dup => taken[0],
            _ => CodeValue.Unknown,
        };
        for (var count = Counts[operation.StackBehaviourPush]; count > 0; count--)
            stack.Push(left);
    }

    void Call(MethodReference called, bool creates)
    {
        // Arguments lie above the target, so they come off first. For newobj there is no target to
        // take.
        var arguments = Pop(called.Parameters.Count);
        if (called.HasThis && !creates)
            Pop(1);
        foreach (var (parameter, argument) in called.Parameters.Zip(arguments))
            code.Store(parameter, argument);
        // Passing a key and a new object[2] gives a count of 2. Number may also be a plain
        // integer, so the parameter must be an array.
        if (arguments is [var key, { Number: >= 0 and var count }] && called.Parameters[1].ParameterType.IsArray)
            code.FillIn(key, count);
        // Asked for void calls, too, as ResultOf gathers the parts of interpolated strings on the
        // way.
        var result = ResultOf(called, arguments);
        if (creates || called.ReturnType.MetadataType != MetadataType.Void)
            stack.Push(result);
    }

    /// <summary>
    /// The parts of $"shop.{id}.title" are "shop.", the value of id and ".title"; with an unknown
    /// id they join to "shop.*.title". The innermost open string is on top of interpolated, so one
    /// may be built within another.
    /// </summary>
    CodeValue ResultOf(MethodReference called, CodeValue[] arguments)
    {
        const string interpolation = nameof(DefaultInterpolatedStringHandler);
        switch (called.DeclaringType.Name, called.Name)
        {
            case (nameof(String), nameof(string.Concat)):
                return arguments.Aggregate(CodeValue.Join);
            case (interpolation, ".ctor"):
                interpolated.Push([]);
                break;
            case (interpolation, "AppendLiteral" or "AppendFormatted") when interpolated.TryPeek(out var parts):
                parts.Add(arguments[0]);
                break;
            case (interpolation, "ToStringAndClear") when interpolated.TryPop(out var parts) && parts.Count > 0:
                return parts.Aggregate(CodeValue.Join);
            case (nameof(Array), nameof(Array.Empty)):
                return CodeValue.Unknown with { Number = 0 };
        }
        return code.Read(called);
    }

    /// <summary>
    /// Gives the values in the order in which they were pushed. An empty stack yields Unknown, as
    /// at the start of a catch block, where the exception is not put on the simulated stack.
    /// </summary>
    CodeValue[] Pop(int count)
    {
        var values = new CodeValue[count];
        for (var index = count - 1; index >= 0; index--)
            values[index] = stack.TryPop(out var value) ? value : CodeValue.Unknown;
        return values;
    }
}
