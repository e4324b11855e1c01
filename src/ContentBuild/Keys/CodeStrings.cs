using Brindlex.RefData;
using Mono.Cecil;
using Mono.Cecil.Cil;
using Mono.Cecil.Rocks;

namespace Brindlex.ContentBuild;

/// <summary>
/// The keys that the game's compiled code can hand to a method. <see cref="MethodWalk"/> notes what is stored where; then
/// the texts are passed on from place to place until nothing new turns up.
/// </summary>
sealed class CodeStrings
{
    readonly ModuleDefinition game;

    /// <summary>What each variable, parameter and field may hold, and each method return.</summary>
    readonly Dictionary<object, HashSet<string>> texts = [];
    readonly List<(HashSet<string> Place, CodeValue Value)> stored = [];
    readonly List<(CodeValue Key, int Count)> filledIn = [];
    readonly Dictionary<MethodReference, MethodReference> origins = [];

    public CodeStrings(string assembly)
    {
        game = ModuleDefinition.ReadModule(assembly);
        foreach (var method in game.GetTypes().SelectMany(type => type.Methods).Where(method => method.HasBody))
            new MethodWalk(this, method).Run();
        bool hasGrown;
        do
        {
            hasGrown = false;
            foreach (var (place, value) in stored)
            {
                var before = place.Count;
                place.UnionWith([.. value.Texts()]);
                hasGrown |= place.Count > before;
            }
        } while (hasGrown);
        ArgumentCounts = filledIn
            .SelectMany(each => each.Key.Texts(), (each, key) => (key, each.Count))
            .ToLookup(each => each.key, each => each.Count);
    }

    /// <summary>With how many arguments a text is asked for, by its key.</summary>
    public ILookup<string, int> ArgumentCounts { get; }

    /// <summary>The texts that reach the first parameter of a method, which may be one of the type's base.</summary>
    public IReadOnlySet<string> GivenTo(Type type, string method)
    {
        var owner = game.GetType(type.FullName!.Replace('+', '/'));
        string?[] owners = [owner.FullName, owner.BaseType?.FullName];
        return texts
            .Where(place =>
                place.Key is ParameterDefinition { Index: 0, Method: MethodReference called }
                && called.Name == method
                && owners.Contains(called.DeclaringType.FullName)
            )
            .SelectMany(place => place.Value)
            .ToHashSet();
    }

    public CodeValue Read(object place) =>
        TextsOf(place) is { } known ? new(() => known, IsShared: place is MemberReference) : CodeValue.Unknown;

    public void Store(object place, CodeValue value)
    {
        if (TextsOf(place) is { } known)
            stored.Add((known, value));
    }

    public void FillIn(CodeValue key, int count) => filledIn.Add((key, count));

    /// <summary>Null for what is no text, or does not come from the game's code.</summary>
    HashSet<string>? TextsOf(object place)
    {
        var type = place switch
        {
            VariableDefinition variable => variable.VariableType,
            ParameterDefinition { Method: MethodReference owner } parameter when IsOfGame(owner) =>
                parameter.ParameterType,
            FieldReference field when !IsOfCatalogue(field) => field.FieldType,
            MethodReference method when IsOfGame(method) && !IsOfCatalogue(method) => method.ReturnType,
            _ => null,
        };
        if (type?.MetadataType != MetadataType.String)
            return null;
        place = place switch
        {
            ParameterDefinition parameter => OriginOf((MethodReference)parameter.Method).Parameters[parameter.Index],
            MethodReference method => OriginOf(method),
            _ => place,
        };
        return texts.TryGetValue(place, out var known) ? known : texts[place] = [];
    }

    bool IsOfGame(MethodReference method) => method.DeclaringType.Scope == game;

    /// <summary>Its texts were written in the content.</summary>
    static bool IsOfCatalogue(MemberReference member) =>
        (member.DeclaringType.DeclaringType ?? member.DeclaringType).Namespace == typeof(ReferenceRecord).Namespace;

    /// <summary>One for a method of a class or an interface and all that override or implement it.</summary>
    MethodReference OriginOf(MethodReference called)
    {
        if (origins.TryGetValue(called, out var known))
            return known;
        var origin = called.GetElementMethod();
        if (origin is MethodDefinition { IsVirtual: true } method)
        {
            var first = method.GetOriginalBaseMethod();
            origin =
                first
                    .DeclaringType.Interfaces.Select(each => each.InterfaceType)
                    .OfType<TypeDefinition>()
                    .SelectMany(type => type.Methods)
                    .FirstOrDefault(each => each.Name == first.Name && each.Parameters.Count == first.Parameters.Count)
                ?? first;
        }
        return origins[called] = origin;
    }
}
