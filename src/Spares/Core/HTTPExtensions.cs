/*
 * Adds static builders for form requests and deletions to HTTP. POST and PUT go through WithForm,
 * which encodes the pairs into the body, while the Auth variants build the plain request and then
 * call EnableAuth on it. No method here calls Send; that is left to whoever receives the request.
 */
namespace Brindlex.Core;

/// <summary>Requests with a form for a body, and those that delete.</summary>
public static class HTTPExtensions
{
    extension(HTTP)
    {
        public static HTTPRequest POST(string url, IEnumerable<KeyValuePair<string, string>> form) =>
            WithForm("POST", url, form);

        public static HTTPRequest PUT(string url, IEnumerable<KeyValuePair<string, string>> form) =>
            WithForm("PUT", url, form);

        public static HTTPRequest DELETE(string url) => new("DELETE", url);

        public static HTTPRequest AuthPOST(string url, IEnumerable<KeyValuePair<string, string>> form) =>
            POST(url, form).EnableAuth();

        public static HTTPRequest AuthPUT(string url, IEnumerable<KeyValuePair<string, string>> form) =>
            PUT(url, form).EnableAuth();

        public static HTTPRequest AuthDELETE(string url) => DELETE(url).EnableAuth();

        static HTTPRequest WithForm(string method, string url, IEnumerable<KeyValuePair<string, string>> form) =>
            new(method, url, HTTP.ToByteArray(HTTP.Encode(form)))
            {
                // The body is already form-encoded bytes, and the header has to name that format
                // for a server to split it into fields.
                Headers = { ["Content-Type"] = "application/x-www-form-urlencoded" },
            };
    }
}
