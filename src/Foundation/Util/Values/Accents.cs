namespace Brindlex.Util;

/// <summary>Accented Latin letters. The runtime cannot decompose them, since the game ships without its culture data.</summary>
public static class Accents
{
    /// <summary>A plain letter, then its accented forms.</summary>
    static readonly string[] Families =
    [
        "aàáâãäåāăąǎǟǡǻȁȃȧḁạảấầẩẫậắằẳẵặ",
        "bḃḅḇ",
        "cçćĉċčḉ",
        "dďḋḍḏḑḓ",
        "eèéêëēĕėęěȅȇȩḕḗḙḛḝẹẻẽếềểễệ",
        "fḟ",
        "gĝğġģǧǵḡ",
        "hĥȟḣḥḧḩḫẖ",
        "iìíîïĩīĭįǐȉȋḭḯỉị",
        "jĵǰ",
        "kķǩḱḳḵ",
        "lĺļľḷḹḻḽ",
        "mḿṁṃ",
        "nñńņňǹṅṇṉṋ",
        "oòóôõöōŏőơǒǫǭȍȏȫȭȯȱṍṏṑṓọỏốồổỗộớờởỡợ",
        "pṕṗ",
        "rŕŗřȑȓṙṛṝṟ",
        "sśŝşšșṡṣṥṧṩ",
        "tţťțṫṭṯṱẗ",
        "uùúûüũūŭůűųưǔǖǘǚǜȕȗṳṵṷṹṻụủứừửữự",
        "vṽṿ",
        "wŵẁẃẅẇẉẘ",
        "xẋẍ",
        "yýÿŷȳẏẙỳỵỷỹ",
        "zźżžẑẓẕ",
    ];

    /// <summary>The letter without its accents; any other sign as it is.</summary>
    public static char PlainLetter(char sign)
    {
        if (char.IsAscii(sign))
            return sign;
        if (sign == 'İ')
            return 'I';
        var lower = char.ToLowerInvariant(sign);
        var family = Array.Find(Families, letters => letters.Contains(lower));
        if (family == null)
            return sign;
        return sign == lower ? family[0] : char.ToUpperInvariant(family[0]);
    }
}
