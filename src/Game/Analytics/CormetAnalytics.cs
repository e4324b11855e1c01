/*
 * Starts, feeds and stops the two analytics tracks. Init builds the contexts and one controller
 * per track, then asks for the device identifiers and, after them, the attribution id. Each Send
 * refreshes the memory figures and passes the event to Cormet, which queues it on the matching
 * controller. Update drives both controllers with the frame time, and Shutdown cleans them up. The
 * cormet field doubles as the running flag that the other methods test.
 */
using Brindlex.Protocol.Cormet.Data;
using Google.Protobuf;
using Proto = Brindlex.Protocol.Cormet;

namespace Brindlex.Analytics;

/// <summary>
/// The one way into the analytics library, for the main thread. It has two tracks, JSON records and typed messages, each with its
/// context, queue and file. Before <see cref="Init"/> and after <see cref="Shutdown"/> it ignores all that it is given.
/// </summary>
public sealed partial class CormetAnalytics : SingletonBehaviour<CormetAnalytics>
{
    const float AttributionFetchPeriod = 1;

    Cormet? cormet;
    /// <summary>
    /// Set by Init before anything reads it; Shutdown leaves it in place.
    /// </summary>
    CormetOptions options = null!;

    public bool Initialized => cormet != null;
    public Guid SessionId => SessionIdManager.SessionId;
    public IMessage? CurrentUserContext => cormet?.ProtoUserContext;

    /// <exception cref="InvalidOperationException">It is running already.</exception>
    public void Init(CormetOptions options)
    {
        // After Shutdown the field is null again, so a new Init is allowed.
        if (Initialized)
            throw new InvalidOperationException("The analytics client is initialised already.");
        this.options = options;
        Logger.SetLogLevel(options.LogLevel);
        var registry = new SchemaRegistryManager(options.SchemaIds);
        // The validator and Cormet must share one registry, since one checks the messages that the
        // other packs.
        ProtoEventValidator.Instance.UpdateSchemaRegistryManager(registry);
        options.AutomaticEventConfig?.ApplyConfig();
        var legacyContext = CreateRuntimeContext();
        // The field is assigned once both tracks have started. Until then Initialized is false,
        // and if a track fails to start it stays so.
        cormet = new()
        {
            LegacyRuntimeContext = legacyContext,
            ProtoEventContext = CreateProtoRuntimeContext(legacyContext),
            JsonController = StartTrack(
                new EventQueue(),
                options.JsonCormetEndpoint,
                options.JsonCormetApiKey,
                Constants.JSON_HEADER
            ),
            ProtoController = StartTrack(
                new ProtoEventQueue(),
                options.ProtoCormetEndpoint,
                options.ProtoCormetApiKey,
                Constants.PROTOBUF_HEADER
            ),
            Registry = registry,
            Time = options.Time,
            LogValidationError = options.LogLevel < VornLogger.LogLevel.None,
        };
        // Must follow the assignment above, because UpdateEventContext ignores identifiers while
        // cormet is null.
        FetchIdentifiers(() => AdjustFetcher.Instance.Initialize(AttributionFetchPeriod, OnAttributionId));
        SessionIdManager.OnSessionIdChanged = options.OnSessionIdChanged;
    }

    public void Send(BaseEvent legacyEvent)
    {
        if (cormet == null)
            return;
        RefreshMemory(cormet);
        cormet.Send(legacyEvent, Guid.NewGuid());
    }

    /// <summary>Both go out under one event id.</summary>
    public void Send(IMessage? protoEvent, BaseEvent? legacyEvent)
    {
        if (cormet == null)
            return;
        RefreshMemory(cormet);
        // Packed once for both tracks. The typed event carries it as it is; the JSON event gets
        // what the configured generator makes of it, or no custom context when there is no user
        // context or no generator.
        var userContext = cormet.PackUserContext();
        var customContext = userContext == null ? null : options.AutoGenerateLegacyContext?.Invoke(userContext);
        var eventId = Guid.NewGuid();
        // The two are judged apart: a typed event that is dropped as invalid does not hold back
        // its JSON partner.
        if (protoEvent != null)
            cormet.Send(protoEvent, eventId, userContext);
        if (legacyEvent != null)
            cormet.Send(legacyEvent, eventId, customContext);
    }

    public void SetMaxEventQueueSize(int size)
    {
        cormet?.JsonController.SetMaxEventQueueSize(size);
        cormet?.ProtoController.SetMaxEventQueueSize(size);
    }

    public void SetMinimumSaveInterval(int seconds)
    {
        cormet?.JsonController.SetMinimumSaveInterval(seconds);
        cormet?.ProtoController.SetMinimumSaveInterval(seconds);
    }

    /// <summary>Saves what is unsent and waits for the disk: for when no further frame may come.</summary>
    public void Flush()
    {
        cormet?.JsonController.Flush();
        cormet?.ProtoController.Flush();
    }

    public void Shutdown()
    {
        // Cleanup comes before the field is cleared, as the controllers are reached through it. A
        // second call does nothing, so an explicit Shutdown followed by Destroyed is harmless.
        cormet?.JsonController.Cleanup();
        cormet?.ProtoController.Cleanup();
        cormet = null;
    }

    protected override void Update()
    {
        cormet?.JsonController.Update(World.Delta);
        cormet?.ProtoController.Update(World.Delta);
    }

    protected override void Destroyed() => Shutdown();

    /// <summary>
    /// Builds one track's controller. Endpoint, key, content type and timeout are set before
    /// Initialize, and saved content is loaded last, so keep this order when adding a setting.
    /// </summary>
    CormetController<T> StartTrack<T>(IEventQueue<T> queue, string? endpoint, string? apiKey, string contentType)
    {
        var controller = new CormetController<T>(queue, this, options.Time);
        controller.SetServerEndpoint(endpoint);
        controller.SetApiKey(apiKey);
        controller.SetContentType(contentType);
        // Without a configured timeout the controller keeps its own.
        if (options.ThirdPartyFetchTimeout is { } timeout)
            controller.SetThirdPartyFetchTimeout(timeout);
        controller.Initialize();
        controller.LoadContent();
        return controller;
    }

    /// <summary>
    /// The attribution is stored first, so that the install event sent at the end carries it. The
    /// game's callback runs in between and can still add context to that event.
    /// </summary>
    void OnAttributionId(string id)
    {
        UpdateThirdParty(new Proto.ThirdParty { AdjustId = id }, new ThirdParty(id));
        options.OnCormetInitialized?.Invoke();
        DeployInstallLog();
    }

    void DeployInstallLog()
    {
        if (!InstallEventChecker.ShouldSendInstallLog)
            return;
        Send(new ApplicationInstallData(), new ApplicationInstall());
        // Marked after sending, so if Send throws, the install is not recorded as reported.
        InstallEventChecker.MarkInstall();
    }
}
