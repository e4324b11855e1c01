/*
 * Reads the methods of an assembly through reflection and turns their raw bytes into instructions
 * with resolved operands and jump targets. BodiesOf is the way in: it finds the methods, and
 * Decode goes through the bytes of each, looking up operations in Operations and resolving
 * strings, methods and fields by their tokens. Callees come from a cache that lasts as long as the
 * process, so a body and the calls to its method can share one. Bodies are decoded lazily, and
 * anew whenever the sequence is gone through again.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Brindlex.ContentBuild;

/// <summary>The instructions of every method of an assembly.</summary>
static class CompiledCode
{
    /// <summary>
    /// DeclaredOnly keeps an inherited method from coming up again with each derived type.
    /// </summary>
    const BindingFlags Own =
        BindingFlags.DeclaredOnly
        | BindingFlags.Static
        | BindingFlags.Instance
        | BindingFlags.Public
        | BindingFlags.NonPublic;

    /// <summary>
    /// Value is a signed short, so two-byte codes are negative. The cast to ushort makes ceq
    /// 0xFE01, the key that Decode puts together from its two bytes.
    /// </summary>
    static readonly Dictionary<int, Operation> Operations = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => (int)(ushort)code.Value, code => new Operation(code));

    static readonly Dictionary<MethodBase, Callee> Callees = [];

    internal sealed class Operation(OpCode code)
    {
        public OpCode Code => code;

        /// <summary>The name without the short forms: "ldloc.1" and "ldloc.s" are "ldloc".</summary>
        public string Kind { get; } = code.Name!.Split('.')[0];
        /// <summary>
        /// The variable count of call, newobj and ret ("Varpop") comes out as 1; the true number
        /// follows from the signature.
        /// </summary>
        public int Pops { get; } = CountOf(code.StackBehaviourPop);
        public int Pushes { get; } = CountOf(code.StackBehaviourPush);
        public bool GoesOn { get; } =
            code.FlowControl is not (FlowControl.Branch or FlowControl.Return or FlowControl.Throw);

        /// <summary>The number that a short form holds in its name.</summary>
        public int? Number { get; } =
            code.OperandType != OperandType.InlineNone ? null
            : code.Name!.EndsWith(".m1") ? -1
            : int.TryParse(code.Name.Split('.')[^1], out var number) ? number
            : null;

        // "Popi_popi" are two values, and "Pop0" none.
        static int CountOf(StackBehaviour behaviour) =>
            $"{behaviour}".EndsWith('0') ? 0 : $"{behaviour}".Split('_').Length;
    }

    /// <summary>
    /// Place and Targets are offsets into the method's bytes, so a target is found by its Place.
    /// Number is the operand as read: a constant, an index, a token, a jump distance or the count
    /// of a switch. Of an eight-byte operand it holds only the first four bytes.
    /// </summary>
    internal sealed record Instruction(int Place, Operation Operation, int Number, object? Operand, int[] Targets);

    internal sealed class Body(Callee callee, Instruction[] instructions)
    {
        public Callee Callee => callee;
        public Instruction[] Instructions => instructions;
        public bool IsWaiting { get; set; } = true;
    }

    internal sealed class Callee(MethodBase method)
    {
        readonly ParameterInfo[] parameters = method.GetParameters();

        public Type Type { get; } = method.DeclaringType!;
        public string Name => method.Name;
        public object Identity { get; } = Identify(method);
        /// <summary>
        /// True for a constructor, too, although newobj finds no target on the stack. Likewise
        /// Returns is false for it, although newobj leaves the new object there.
        /// </summary>
        public bool HasTarget => !method.IsStatic;
        public bool Returns { get; } = method is MethodInfo info && info.ReturnType != typeof(void);
        public bool ReturnsText { get; } = method is MethodInfo info && info.ReturnType == typeof(string);
        public bool[] TakesText =>
            field ??= [.. parameters.Select(parameter => parameter.ParameterType == typeof(string))];

        /// <summary>A text, and what to fill in.</summary>
        public bool TakesArguments { get; } =
            method.GetParameters() is [{ ParameterType: var first }, { ParameterType: var second }]
            && first == typeof(string)
            && second == typeof(object[]);

        /// <summary>One for a method of a class or an interface and all that override or implement it.</summary>
        public static object Identify(MethodBase method) =>
            method.DeclaringType!.IsGenericType
                ? (method.DeclaringType, method.Name)
                : (
                    method.Module,
                    (method is MethodInfo info ? OriginOf(info.GetBaseDefinition()) : method).MetadataToken
                );

        /// <summary>
        /// Goes from the first definition of a method to the interface method that it implements,
        /// so that calls through either get one Identity. IndexOf gives -1 for a map without the
        /// method, and ElementAtOrDefault turns that into null.
        /// </summary>
        static MethodInfo OriginOf(MethodInfo method)
        {
            var type = method.DeclaringType!;
            if (!method.IsVirtual || type.IsInterface)
                return method;
            return type.GetInterfaces()
                    .Where(each => each.Module == type.Module && !each.IsGenericType)
                    .Select(each => type.GetInterfaceMap(each))
                    .Select(map => map.InterfaceMethods.ElementAtOrDefault(Array.IndexOf(map.TargetMethods, method)))
                    .FirstOrDefault(implemented => implemented != null)
                ?? method;
        }
    }

    /// <summary>
    /// Static constructors are among them, as Own includes Static. Abstract and external methods
    /// have no body and are left out.
    /// </summary>
    public static IEnumerable<Body> BodiesOf(Assembly assembly) =>
        from type in assembly.GetTypes()
        from method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own))
        let code = method.GetMethodBody()?.GetILAsByteArray()
        where code != null
        select new Body(CalleeOf(method), [.. Decode(method, code)]);

    static Callee CalleeOf(MethodBase method) =>
        Callees.TryGetValue(method, out var callee) ? callee : Callees[method] = new(method);

    static IEnumerable<Instruction> Decode(MethodBase method, byte[] code)
    {
        // Tokens in generic code may refer to type parameters, which resolve only with these
        // arguments. GetGenericArguments throws for a constructor, hence the test below.
        var typeArguments = method.DeclaringType!.GetGenericArguments();
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (var place = 0; place < code.Length; )
        {
            const int LongForm = 0xFE;
            var start = place;
            var operation = Operations[code[place] == LongForm ? LongForm << 8 | code[place + 1] : code[place]];
            place += operation.Code.Size;
            var kind = operation.Code.OperandType;
            var size = kind switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, place),
                _ => 4,
            };
            // Short jumps and constants are signed, so 0xFE is -2, but a short variable index goes
            // up to 255.
            var number = size switch
            {
                0 => operation.Number ?? 0,
                1 => kind == OperandType.ShortInlineVar ? code[place] : (sbyte)code[place],
                2 => BitConverter.ToInt16(code, place),
                _ => BitConverter.ToInt32(code, place),
            };
            var next = place + size;
            object? operand = kind switch
            {
                OperandType.InlineString => method.Module.ResolveString(number),
                OperandType.InlineMethod => CalleeOf(
                    method.Module.ResolveMethod(number, typeArguments, methodArguments)!
                ),
                OperandType.InlineField => method.Module.ResolveField(number, typeArguments, methodArguments),
                _ => null,
            };
            // Distances count from the end of the instruction: a br.s at 10 with the operand 5
            // ends at 12 and goes to 17. A switch at 0 with two cases has its count at 1 and its
            // distances at 5 and 9, both counting from 13.
            int[] targets = kind switch
            {
                OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget => [next + number],
                OperandType.InlineSwitch =>
                [
                    .. Enumerable
                        .Range(1, number)
                        .Select(index => next + BitConverter.ToInt32(code, start + operation.Code.Size + 4 * index)),
                ],
                _ => [],
            };
            yield return new(start, operation, number, operand, targets);
            place = next;
        }
    }
}
