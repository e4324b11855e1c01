/*
 * Adds small helpers for enums, lists and whole numbers to the shared class.
 */
namespace Brindlex.Util;

public static partial class Tollver
{
    /// <summary>The value of the next name; after the last one comes the first.</summary>
    public static T NextElementInEnum<T>(T currentElement)
        where T : struct, Enum
    {
        var names = Enum.GetNames<T>();
        // A value without a name gives index -1, so next becomes 0 and the first name is chosen.
        var next = Array.IndexOf(names, Enum.GetName(currentElement)) + 1;
        return Enum.Parse<T>(names[next % names.Length]);
    }

    public static List<T> ConcatLists<T>(params IEnumerable<T>[] lists) => lists.Flatten();

    public static int IntegerMidpoint(int number1, int number2) => unchecked(number1 + number2) / 2;

    public static long Pow(int b, int exponent)
    {
        // Starting at 1 makes an exponent of 0 or less give 1; 2 to the 3 runs 1, 2, 4, 8.
        long result = 1;
        for (; exponent > 0; exponent--)
            result = unchecked(result * b);
        return result;
    }
}
