namespace Brindlex.App;

/// <summary>Text sizes, largest first. The numbers are stored, which is why they are out of order.</summary>
public enum TextType
{
    H0,
    H1,
    H2,
    H3,
    H4,
    H5,
    H6 = 10,
    H7 = 6,
    H8 = 7,
    H9 = 9,
    H10 = 8,
    H11 = 11,
}
