using System.Reflection;

namespace Brindlex.Util;

public static class TypeExtensions
{
    /// <summary>The fields of a type and its base classes, those of the root first.</summary>
    public static List<FieldInfo> GetAllFields(this Type type, BindingFlags flags)
    {
        var fields = type.BaseType == null || type.BaseType == typeof(object) ? [] : type.BaseType.GetAllFields(flags);
        fields.AddRange(type.GetFields(flags | BindingFlags.DeclaredOnly));
        return fields;
    }
}
