using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Brindlex.Game.Tests;

/// <summary>A web server on a free port that answers as a test tells it to.</summary>
sealed class LoopbackServer : IDisposable
{
    readonly WebApplication app;

    public LoopbackServer(RequestDelegate answer)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        app = builder.Build();
        app.Run(answer);
        Task.Run(() => app.StartAsync()).Wait();
    }

    public string Url => app.Urls.First();

    public void Dispose() => Task.Run(() => app.DisposeAsync().AsTask()).Wait();
}
