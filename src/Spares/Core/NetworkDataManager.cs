/*
 * Sends authenticated requests for single records to one endpoint. Get names the record by bucket,
 * collection and key in the query, and Store posts the whole record as JSON. Both end in Send,
 * which reads the reply as T and passes it to onSuccess, or passes a reason to onFailure. Refresh
 * and the longer Store only settle the address before handing over to the shorter route.
 */
using System.Text.Json;

namespace Brindlex.Core;

/// <summary>Reads and writes records of a key-value store on a server. A failure is told with its reason.</summary>
public sealed class NetworkDataManager(string endpoint)
{
    const string Default = "default";

    public string Endpoint => endpoint;

    public void Get<T>(
        string key,
        Action<T> onSuccess,
        Action<string> onFailure,
        string collection = Default,
        string bucket = Default
    ) =>
        Send(
            HTTP.AuthGET(Endpoint, [new("_bucket", bucket), new("_collection", collection), new("_key", key)]),
            onSuccess,
            onFailure
        );

    /// <summary>
    /// The record supplies just its address and is not changed; the fresh data arrives as the
    /// object given to onSuccess.
    /// </summary>
    public void Refresh<T>(T record, Action<T> onSuccess, Action<string> onFailure)
        where T : NetworkDataRecord =>
        Get(record.DataKey ?? "", onSuccess, onFailure, record.DataCollection ?? Default, record.DataBucket ?? Default);

    public void Store<T>(
        T record,
        string key,
        Action<T> onSuccess,
        Action<string> onFailure,
        string collection = Default,
        string bucket = Default
    )
        where T : NetworkDataRecord
    {
        // The address is written into the record before sending and stays there if the request
        // fails, so a later Refresh or short Store goes to the same place.
        record.DataKey = key;
        record.DataCollection = collection;
        record.DataBucket = bucket;
        Store(record, onSuccess, onFailure);
    }

    public void Store<T>(T record, Action<T> onSuccess, Action<string> onFailure)
        where T : NetworkDataRecord
    {
        // A null or empty part of the address throws to the caller before anything is sent, and
        // does not come through onFailure.
        Require(record.DataBucket, nameof(record.DataBucket));
        Require(record.DataCollection, nameof(record.DataCollection));
        Require(record.DataKey, nameof(record.DataKey));
        Send(HTTP.AuthPOSTJson(Endpoint, record, authMandatory: true), onSuccess, onFailure);
    }

    static void Require(string? value, string name)
    {
        if (string.IsNullOrEmpty(value))
            throw new ArgumentException("Parameter cannot be null", name);
    }

    static void Send<T>(HTTPRequest request, Action<T> onSuccess, Action<string> onFailure) =>
        request.Send(
            response =>
            {
                T? record;
                // Only the parsing is inside the try. If onSuccess were called there, a
                // JsonException of its own would be taken for a bad reply and onFailure would be
                // called as well.
                try
                {
                    record = response.ToObject<T>();
                }
                catch (JsonException error)
                {
                    onFailure(error.Message);
                    return;
                }
                // The JSON text null parses without an error but yields no object.
                if (record == null)
                    onFailure("The reply holds no record.");
                else
                    onSuccess(record);
            },
            response => onFailure(response.Error ?? "")
        );
}
