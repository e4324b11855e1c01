namespace Brindlex.Ui;

/// <summary>The levels of text, from the largest. Stored records hold these numbers, which are not in the order of the names.</summary>
public enum TextType { H0 = 0, H1 = 1, H2 = 2, H3 = 3, H4 = 4, H5 = 5, H6 = 10, H7 = 6, H8 = 7, H9 = 9, H10 = 8, H11 = 11 }
