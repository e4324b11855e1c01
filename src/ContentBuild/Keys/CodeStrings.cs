using System.Reflection;
using System.Runtime.CompilerServices;
using Brindlex.RefData;
using static Brindlex.ContentBuild.CompiledCode;

namespace Brindlex.ContentBuild;

/// <summary>
/// The keys that the game's compiled code can hand to a method. Each text is followed from where it is written through
/// variables, fields and calls, until nothing new turns up. What only a running game knows is a '*'.
/// </summary>
sealed class CodeStrings
{
    const string Anything = "*";
    const int LongestKey = 80;
    const BindingFlags Given =
        BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance | BindingFlags.FlattenHierarchy;

    static readonly Value Unknown = new([Anything]);

    /// <summary>What these return was written in the catalogue, not in the code.</summary>
    static readonly string[] LookUps = ["GetTranslation", "Translate", "GetString"];

    /// <summary>What is known of a value on the stack: the texts that it may be, a number, or the variable it points to.</summary>
    /// <param name="IsStored">It was read from a place that may hold texts for other uses, too.</param>
    readonly record struct Value(
        IReadOnlyCollection<string> Texts,
        int Number = -1,
        int Variable = -1,
        bool IsStored = false
    );

    /// <summary>A parameter, a field or the result of a method.</summary>
    sealed class Place
    {
        public HashSet<string> Texts { get; } = [];

        /// <summary>The methods to follow again when there are more texts.</summary>
        public HashSet<Body> Readers { get; } = [];
    }

    readonly Assembly[] assemblies;
    readonly Dictionary<object, Place> places = [];
    readonly Queue<Body> waiting = [];
    readonly Dictionary<string, int> argumentCounts = [];

    public CodeStrings(params Assembly[] assemblies)
    {
        this.assemblies = assemblies;
        foreach (var body in assemblies.SelectMany(BodiesOf))
            waiting.Enqueue(body);
        while (waiting.TryDequeue(out var body))
        {
            body.IsWaiting = false;
            new Walk(this, body).Run();
        }
    }

    /// <summary>The texts that reach the first parameter of a method.</summary>
    public IReadOnlySet<string> GivenTo(Type type, string method) =>
        type.GetMember(method, Given)
            .Cast<MethodBase>()
            .SelectMany(each => PlaceOf((Callee.Identify(each), 0)).Texts)
            .ToHashSet();

    /// <summary>With how many arguments a text is asked for, where one call says both.</summary>
    public int? ArgumentsOf(string key) => argumentCounts.TryGetValue(key, out var count) ? count : null;

    Place PlaceOf(object identity) => places.TryGetValue(identity, out var place) ? place : places[identity] = new();

    void Store(object identity, Value value)
    {
        var place = PlaceOf(identity);
        var before = place.Texts.Count;
        foreach (var text in value.Texts.ToArray())
            place.Texts.Add(text);
        if (place.Texts.Count == before)
            return;
        foreach (var reader in place.Readers.Where(reader => !reader.IsWaiting))
        {
            reader.IsWaiting = true;
            waiting.Enqueue(reader);
        }
    }

    static Value Either(Value one, Value other) =>
        one == other
            ? one
            : new(
                one.Texts == other.Texts ? one.Texts : [.. one.Texts.Union(other.Texts)],
                one.Number == other.Number ? one.Number : -1,
                IsStored: one.IsStored || other.IsStored
            );

    // Not every text that a place holds, nor every pair of two lists, need occur in a key.
    static Value Join(Value start, Value end)
    {
        var starts = start.IsStored && start.Texts.Count > 1 ? Unknown.Texts : start.Texts;
        var ends = end.Texts.Count > 1 && (end.IsStored || starts.Count > 1) ? Unknown.Texts : end.Texts;
        return new([.. starts.SelectMany(_ => ends, (first, second) => KeyOrAnything(first + second)).Distinct()]);
    }

    static string KeyOrAnything(string text) =>
        text.Length is > 0 and <= LongestKey
        && text.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '.' or '-' or '*')
            ? text.Replace(Anything + Anything, Anything)
            : Anything;

    /// <summary>One way through a method from top to bottom, with what is on the stack at each instruction.</summary>
    sealed class Walk(CodeStrings code, Body body)
    {
        readonly Dictionary<int, Value> variables = [];

        /// <summary>What was on the stack where a branch left for an instruction further down.</summary>
        readonly Dictionary<int, Value[]> arriving = [];
        Stack<Value> stack = new();
        int furthestBranch;

        public void Run()
        {
            var isReached = true;
            foreach (var instruction in body.Instructions)
            {
                if (arriving.Remove(instruction.Place, out var others))
                    stack = new((isReached ? stack.Zip(others, Either) : others).Reverse());
                else if (!isReached)
                    stack.Clear();
                isReached = instruction.Operation.GoesOn;
                Step(instruction);
                foreach (var target in instruction.Targets.Where(target => target > instruction.Place))
                {
                    furthestBranch = Math.Max(furthestBranch, target);
                    arriving[target] = arriving.TryGetValue(target, out var before)
                        ? [.. before.Zip(stack, Either)]
                        : [.. stack];
                }
            }
        }

        void Step(Instruction instruction)
        {
            var operand = instruction.Operand;
            switch (instruction.Operation.Kind)
            {
                case "ldstr":
                    stack.Push(new([KeyOrAnything((string)operand!)]));
                    break;
                case "ldc":
                    stack.Push(Unknown with { Number = instruction.Number });
                    break;
                case "ldloca":
                    stack.Push(Unknown with { Variable = instruction.Number });
                    break;
                case "ldloc":
                    stack.Push(variables.GetValueOrDefault(instruction.Number, Unknown));
                    break;
                case "stloc":
                    // Below a branch that leads further on, the former value may be kept instead.
                    var value = Pop();
                    variables[instruction.Number] =
                        instruction.Place < furthestBranch && variables.TryGetValue(instruction.Number, out var former)
                            ? Either(former, value)
                            : value;
                    break;
                case "ldarg":
                    var index = instruction.Number - (body.Callee.HasTarget ? 1 : 0);
                    stack.Push(
                        index >= 0 && body.Callee.TakesText[index] ? Read((body.Callee.Identity, index)) : Unknown
                    );
                    break;
                case "stfld" or "stsfld":
                    var stored = Pop();
                    if (instruction.Operation.Kind == "stfld")
                        Pop();
                    if (((FieldInfo)operand!).FieldType == typeof(string))
                        code.Store(operand, stored);
                    break;
                case "ldfld" or "ldsfld":
                    if (instruction.Operation.Kind == "ldfld")
                        Pop();
                    var field = (FieldInfo)operand!;
                    var isOfCatalogue = field.DeclaringType!.IsAssignableTo(typeof(ReferenceRecord));
                    stack.Push(
                        field.FieldType == typeof(string) && !isOfCatalogue
                            ? Read(field) with
                            {
                                IsStored = true,
                            }
                            : Unknown
                    );
                    break;
                case "call" or "callvirt" or "newobj":
                    Call((Callee)operand!, creates: instruction.Operation.Kind == "newobj");
                    break;
                case "newarr":
                    stack.Push(Unknown with { Number = Pop().Number });
                    break;
                case "dup":
                    stack.Push(stack.TryPeek(out var top) ? top : Unknown);
                    break;
                case "ret":
                    if (body.Callee.ReturnsText)
                        code.Store(body.Callee.Identity, Pop());
                    break;
                default:
                    for (var count = instruction.Operation.Pops; count > 0; count--)
                        Pop();
                    for (var count = instruction.Operation.Pushes; count > 0; count--)
                        stack.Push(Unknown);
                    break;
            }
        }

        void Call(Callee called, bool creates)
        {
            var arguments = new Value[called.TakesText.Length];
            for (var index = arguments.Length - 1; index >= 0; index--)
                arguments[index] = Pop();
            var target = called.HasTarget && !creates ? Pop() : Unknown;
            for (var index = 0; index < arguments.Length; index++)
            {
                if (called.TakesText[index])
                    code.Store((called.Identity, index), arguments[index]);
            }
            if (called.TakesArguments && arguments[1].Number >= 0)
            {
                foreach (var key in arguments[0].Texts)
                    code.argumentCounts[key] = Math.Max(
                        code.argumentCounts.GetValueOrDefault(key),
                        arguments[1].Number
                    );
            }

            var result = Unknown;
            if (
                called.Type == typeof(string)
                && called.Name == nameof(string.Concat)
                && called.TakesText.All(isText => isText)
            )
                result = arguments.Aggregate(Join);
            else if (called.Type == typeof(DefaultInterpolatedStringHandler))
                result = variables[target.Variable] = Interpolate(called, target, arguments);
            else if (
                called.ReturnsText
                && code.assemblies.Contains(called.Type.Assembly)
                && !LookUps.Contains(called.Name)
            )
                result = Read(called.Identity) with { IsStored = true };
            if (creates || called.Returns)
                stack.Push(result);
        }

        Value Interpolate(Callee called, Value target, Value[] arguments) =>
            !variables.TryGetValue(target.Variable, out var built) || called.Name == ".ctor" ? new([""])
            : called.Name.StartsWith("Append") ? Join(built, arguments[0])
            : built;

        Value Read(object identity)
        {
            var place = code.PlaceOf(identity);
            place.Readers.Add(body);
            return new(place.Texts);
        }

        Value Pop() => stack.TryPop(out var value) ? value : Unknown;
    }
}
