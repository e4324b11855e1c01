namespace Brindlex.Services;

/// <summary>The legal pages. Europe has a pair of its own, although today both pairs are the same.</summary>
public static class LegalLinksHelper
{
    public readonly record struct LegalLinks(string PrivacyPolicy, string TermsOfService);

    // Greece under the Union's own code, and the United Kingdom under both of its codes.
    static readonly HashSet<string> EuropeanCountries =
    [
        "BE",
        "BG",
        "CZ",
        "DK",
        "DE",
        "EE",
        "IE",
        "EL",
        "ES",
        "FR",
        "HR",
        "IT",
        "CY",
        "LV",
        "LT",
        "LU",
        "HU",
        "MT",
        "NL",
        "AT",
        "PL",
        "PT",
        "RO",
        "SI",
        "SK",
        "FI",
        "SE",
        "GB",
        "UK",
    ];

    static LegalLinks EULinks => new(HTTP.URLFor("/privacy"), HTTP.URLFor("/tos"));
    static LegalLinks NonEULinks => EULinks;

    public static LegalLinks GetForCountry(string countryCode) =>
        EuropeanCountries.Contains(countryCode) ? EULinks : NonEULinks;

    public static string GetPrivacyPolicyUrl(string? countryCode = null) =>
        GetForCountry(countryCode ?? UserCountryDetector.GetDirectCountryCode()).PrivacyPolicy;

    public static string GetTermsOfServiceUrl(string? countryCode = null) =>
        GetForCountry(countryCode ?? UserCountryDetector.GetDirectCountryCode()).TermsOfService;

    public static string GetAdPartnersUrl() => HTTP.URLFor("/games/advertising_partners/index.html");
}
