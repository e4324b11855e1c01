/*
 * Drives the analytics client through World's simulated time and checks what reaches a real
 * server's database. Most tests call Start, send events, step the time and read Arrived or the
 * collector; a few work on the controller, the queue or a plain request directly. Client, World
 * and DataFolder are static and shared, so each run has to be ended with Stop before the next
 * begins. Unsent events live in a file in the test's folder, which carries them from one run to
 * the next.
 */
using Brindlex.Analytics;
using Brindlex.Protocol.Cormet.Data;
using Brindlex.Server;
using Google.Protobuf;
using ProtoApp = Brindlex.Protocol.Cormet.App.Types;

namespace Brindlex.Services.Tests;

/// <summary>The analytics client alone against a real collector.</summary>
public sealed class DeliveryTests : IDisposable
{
    readonly Collector collector = new();
    readonly string folder = Directory.CreateTempSubdirectory("brindlex-analytics-").FullName;
    readonly ServerWait serverWait = new();
    readonly ErrorLog log = new();
    readonly GameServer server;

    public DeliveryTests()
    {
        // The limit of 1000 kept events is what the test of the newest events counts on.
        var options = new ServerOptions(Path.Combine(folder, "server.sqlite"))
        {
            OwnsProcess = false,
            Timetables = [],
            AnalyticsKept = 1000,
        };
        // Starting on the thread pool keeps the blocking wait from holding up a continuation that
        // needs this thread. Watch sees the options on their way to the server.
        server = System.Threading.Tasks.Task.Run(() => GameServer.StartAsync(collector.Watch(options))).Result;
        DataFolder.Path = folder;
    }

    static CormetAnalytics Client => CormetAnalytics.Instance;
    /// <summary>
    /// The file in which the client keeps events that have not been delivered.
    /// </summary>
    static string Unsent => DataFolder.File(EventQueue.FileName);
    string Endpoint => server.Url + "/collector";
    /// <summary>
    /// The numbers given by SendNumbers, in the order in which the collector keeps them. An event
    /// without a number would throw here.
    /// </summary>
    IEnumerable<int> Arrived => collector.Events().Select(record => int.Parse(record.At("event_info.data.number")));

    /// <summary>
    /// The order matters: the client stops before its server goes, and queued file writes finish
    /// before their folder is deleted.
    /// </summary>
    public void Dispose()
    {
        Stop();
        log.Dispose();
        serverWait.Dispose();
        System.Threading.Tasks.Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        QueuedFiles.Flush();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void FullBatchesLeaveAtOnceAndTheRestAfterFifteenSeconds()
    {
        Start();
        SendNumbers(0, 45);
        World.Step(14.9);
        // Two full batches of twenty have left, and the other five wait until fifteen seconds are
        // over, at 15.2.
        Assert.Equal(40, Arrived.Count());
        World.Step(.3);
        Assert.Equal(Enumerable.Range(0, 45), Arrived);
    }

    [Theory]
    [InlineData(Fault.Gone)]
    [InlineData(Fault.Silent)]
    public void WithoutACollectorAThousandEventsOutliveAKillAndArriveLaterOnceAndInOrder(Fault fault)
    {
        server.Faults.Set("collector", fault);
        serverWait.Enabled = fault != Fault.Silent;
        Start();
        // Ten more than the client holds. The oldest thousand survive, so 1000 to 1009 are the
        // ones given up.
        SendNumbers(0, 1010);
        World.Step(40);
        // The file is written in the background, in real time, so stepping the world is not
        // enough.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(Unsent), TimeSpan.FromMinutes(1)));
        // Taken before Stop, which may write the file again. Putting these bytes back later leaves
        // the disk as a kill would have.
        var leftByTheKill = File.ReadAllBytes(Unsent);
        Stop();

        server.Faults.Clear();
        serverWait.Enabled = true;
        // Killed again before it could note the collector's answers, it sends everything twice.
        for (var run = 0; run < 2; run++)
        {
            File.WriteAllBytes(Unsent, leftByTheKill);
            Start();
            World.Step(2);
            Stop();
        }
        // The same thousand events were sent in both runs, so the collector must have dropped the
        // repeats.
        Assert.Equal(Enumerable.Range(0, 1000), Arrived);
        Assert.Equal("""{"events":[]}""", File.ReadAllText(Unsent));
    }

    [Fact]
    public void ARefusingCollectorIsAskedLessAndLessOften()
    {
        var waits = new List<double>();
        var last = 0.0;
        // The server answers at this address but takes no events there, so the one batch of twenty
        // is tried again and again.
        Start(options => options with { JsonCormetEndpoint = server.Url + "/nothing" });
        SendNumbers(0, 20);
        WebTransfer.Started += Note;
        World.Step(33.5);
        WebTransfer.Started -= Note;
        // The wait doubles from .1 to 6.4 and then stays at 10 instead of reaching 12.8. These
        // tries end at 32.7 seconds, just inside the 33.5 that were stepped.
        Assert.Equal([0, .1, .2, .4, .8, 1.6, 3.2, 6.4, 10, 10], waits);

        void Note(WebTransfer transfer)
        {
            // Rounded to tenths, since a try starts on a step and not at the exact moment.
            waits.Add(Math.Round(World.Time - last, 1));
            last = World.Time;
        }
    }

    [Fact]
    public void ADamagedFileIsSetAsideAndABadValueCostsOnlyItsOwnRecord()
    {
        // JSON that breaks off in the middle, as after an interrupted write.
        File.WriteAllText(Unsent, "{\"events\":[{\"event_");
        Start();
        SendNumbers(0, 1);
        // A list can't be written as event data. Its record is lost, while the ones before and
        // after it arrive.
        Client.Send(new GenericEvent("test", "bad").AddEventData("list", new List<int>()));
        SendNumbers(1, 1);
        World.Step(16);
        Assert.Equal([0, 1], Arrived);
        Assert.True(File.Exists(Unsent + ".damaged"));
        // One error for the damaged file and one for the bad value.
        Assert.Equal(2, log.Errors.Count);
    }

    [Fact]
    public void TheCollectorRefusesNothingAndKeepsTheNewest()
    {
        // Neither broken JSON nor entries that aren't events may be refused: a client repeats a
        // refused batch, and would do so forever.
        Assert.Equal([200, 200], [Post("{\"events\":["), Post("""{"events":[7,{}]}""")]);
        foreach (var numbers in Enumerable.Range(0, 1020).Chunk(500))
            Post(
                Json.Write(
                    new
                    {
                        events = numbers.Select(number => new
                        {
                            event_id = Guid.NewGuid(),
                            event_time = "2026-06-10T12:00:00Z",
                            number,
                            // One event that fills the disk by itself is let go.
                            note = number == 1000 ? new string(' ', 10_000) : "",
                        }),
                    }
                )
            );
        var kept = collector.Events();
        // Without number 1000, 1019 numbered events remain. Keeping the newest 1000 drops 0 to 18,
        // so the first one left is 19.
        Assert.Equal((1000, "19"), (kept.Count, kept[0].At("number")));

        int Post(string body) =>
            new WebTransfer(
                HttpMethod.Post,
                Endpoint,
                HTTP.ToByteArray(body),
                new Dictionary<string, string> { ["Content-Type"] = "application/json" }
            ).Status;
    }

    [Fact]
    public void TheTypedTrackKeepsItsEventsUntilItHasAnAddress()
    {
        // This run has no address for the typed track, so its events must wait in storage for the
        // next run.
        Start(options => options with { AutomaticEventConfig = new(true), SchemaIds = [new InstallSchema()] });
        Client.UpdateEventContext([new("level", 7), new("vip_level", 3)]);
        Client.Send(new SimpleEvent { EventName = "a", EventType = "b" }, null);
        // Neither of these two ever arrives: the first has a name that isn't valid, the second a
        // type for which InstallSchema gives no id.
        Client.Send(new SimpleEvent { EventName = "not-valid", EventType = "b" }, null);
        Client.Send(new NotificationInteractedData(), null);
        World.Step(20);
        Assert.Empty(collector.Events("typed"));
        Stop();

        Start(options => options with { ProtoCormetEndpoint = Endpoint });
        World.Step(16);
        var typed = collector.Events("typed");
        // The simple event has no schema and carries -1, while the install event gets its 12 from
        // InstallSchema.
        Assert.Equal(
            ["a -1", "install 12"],
            typed.Select(each => $"{each.At("eventInfo.name")} {each.At("eventInfo.data.schemaId")}")
        );
        // The context was set in the first run, so it must have been stored along with the event.
        Assert.Equal("7", typed[0].At("user.state.level.value"));
        // The install event goes out on both tracks under one id. It is alone on the JSON track,
        // so the events sent with Send above went to the typed track only.
        Assert.Equal(Assert.Single(collector.Events()).At("event_id"), typed[1].At("eventId"));
        Assert.Equal(Attribution.Sdk!.Adid, typed[1].At("thirdParty.adjustId"));
    }

    [Fact]
    public void AMessageHasTheBytesThatTheCollectorExpects()
    {
        var envelope = new Protocol.Cormet.BaseEvent
        {
            EventId = "e",
            LogSource = "client",
            EventInfo = new()
            {
                Name = "a",
                Type = "b",
                Data = new() { SchemaId = "-1" },
            },
        };
        var batch = new Protocol.Ingestion.EventBatch
        {
            Events = { new SchemaRegistryManager().PackAnyVorn(envelope) },
        };
        // Compares whole messages byte by byte, so a changed field number or wrapping fails here
        // even if client and server still understand each other.
        Assert.Equal(
            "0A1F0A022D3112190A01651A0C0A01611201621A040A022D313206636C69656E74",
            Convert.ToHexString(batch.ToByteArray())
        );
    }

    [Fact]
    public void TheIdleTrackRenewsTheSessionEveryFiveMinutesAndTheDeviceKeepsItsId()
    {
        var time = new SetTime();
        var renewals = 0;
        Start(options => options with { Time = time, OnSessionIdChanged = _ => renewals++ });
        for (var minute = 0; minute < 10; minute++)
        {
            // The session follows this clock, which World.Step doesn't move. Ten minutes with an
            // event in each must still bring two renewals.
            time.Now = time.Now.AddMinutes(1);
            SendNumbers(minute, 1);
            World.Step();
        }
        Stop();
        Start();
        SendNumbers(10, 1);
        World.Step(16);
        Assert.Equal(2, renewals);
        // The events come from two runs, so a single device id means that it outlived the restart.
        Assert.Single(collector.Events().DistinctBy(record => record.At("device.device_id")));
    }

    [Fact]
    public void FailedBatchesReturnToTheFrontAndASuccessWithOthersInFlightPutsTheSaveOff()
    {
        World.Begin();
        var queue = new EventQueue();
        var controller = new CormetController<BaseEvent>(queue, Client, new());
        controller.Initialize();
        // Three batches are under way, and d waits in the queue behind them.
        foreach (var name in new[] { "a", "b", "c" })
            queue.StoreInFlightBatch(name, new EventBatch([new GenericEvent("test", name)]));
        controller.QueueLog(new GenericEvent("test", "d"));

        // With a and b still in flight, the success of c puts the save off. The two times add up:
        // at 4.9 seconds it isn't due, at 5.1 it is.
        controller.TestOnSuccess("c");
        Assert.False(controller.TestIsTimeForSaveToDisk(4.9f));
        Assert.True(controller.TestIsTimeForSaveToDisk(.2f));

        // Each failed batch goes to the very front, so b failing before a restores the order a, b,
        // d. The delivered c stays away.
        queue.OnSendFailure("b");
        queue.OnSendFailure("a");
        Assert.Equal(["a", "b", "d"], queue.GetBatchForDispatch().Select(record => record.Name));
    }

    [Fact]
    public void TheOwnerOfATrackHearsOfARenewalWhileTheOldSessionStillHolds()
    {
        World.Begin();
        var time = new SetTime();
        var heard = new List<Guid>();
        var controller = new CormetController<BaseEvent>(new EventQueue(), Client, time)
        {
            SessionRefreshCB = () => heard.Add(Client.SessionId),
        };
        controller.Initialize();
        var first = Client.SessionId;
        // Sits on both sides of the limit: 299 idle seconds keep the session, 300 renew it. The
        // owner is called once and still sees the old id.
        foreach (var idleSeconds in new[] { 299, 300 })
        {
            controller.SetTimeOfLastSessionExtension(time.Now.AddSeconds(-idleSeconds));
            controller.Update(0);
        }
        Assert.Equal([first], heard);
        Assert.NotEqual(first, Client.SessionId);
    }

    [Fact]
    public void AChangeOfTheContextReachesOnlyTheEventsAfterIt()
    {
        Start();
        foreach (var online in new[] { false, true })
        {
            // Online is stored as its opposite, offline. A null value must be accepted too.
            Client.UpdateEventContext([new("online", online), new("adid", $"ad {online}"), new("idfa", null)]);
            SendNumbers(0, 1);
        }
        World.Step(16);
        // Both events wait for the same upload, yet each keeps the context of its own sending, so
        // the context must be copied in at Send.
        Assert.Equal(
            [(true, "ad False"), (false, "ad True")],
            collector.Events().Select(record => (record.GetProperty("offline").GetBoolean(), record.At("device.adid")))
        );
    }

    static void SendNumbers(int first, int count)
    {
        foreach (var number in Enumerable.Range(first, count))
            Client.Send(new GenericEvent("test", "count").AddEventData("number", number));
    }

    /// <summary>
    /// Dispose calls this even when a test has already stopped or never called Start, so all three
    /// calls must bear a repeat.
    /// </summary>
    static void Stop()
    {
        Client.Shutdown();
        Lifetime.EndRun();
        World.End();
    }

    /// <summary>
    /// The world has to run before the client starts. A test passes a change to alter the usual
    /// options, which name an address for the JSON track only.
    /// </summary>
    void Start(Func<CormetOptions, CormetOptions>? change = null)
    {
        World.Begin();
        Attribution.Initialize("", AttributionEnvironment.Sandbox, null);
        var options = new CormetOptions
        {
            EnvironmentName = ProtoApp.EnvironmentName.Staging,
            GameName = ProtoApp.GameName.Brindlex,
            JsonCormetEndpoint = Endpoint,
            ThirdPartyFetchTimeout = 0,
        };
        Client.Init(change?.Invoke(options) ?? options);
    }

    /// <summary>
    /// Gives sessions a clock of their own that stands still until a test moves it.
    /// </summary>
    sealed class SetTime : CormetTime
    {
        public DateTime Now { get; set; } = Repeatable.Now;

        public override DateTime GetDateTime() => Now;
    }

    sealed class InstallSchema : IDescriptorMapping
    {
        public IEnumerable<KeyValuePair<string, int>> DescriptorMapping =>
            [new(ApplicationInstallData.Descriptor.FullName, 12)];
    }
}
