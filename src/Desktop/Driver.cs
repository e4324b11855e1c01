using System.Globalization;
using System.Text.Json;
using Brindlex.Engine;

namespace Brindlex.Desktop;

/// <summary>
/// Lets a test in another process see the real window. Every line on standard input is answered with a
/// <see cref="Glance"/> on standard output; a number also sets <see cref="World.TimeScale"/>. The end of the input
/// closes the window.
/// </summary>
sealed class Driver : Node
{
    protected override void Created()
    {
        Console.WriteLine("The first picture is shown.");
        new Thread(Listen) { IsBackground = true, Name = "Driver" }.Start();
    }

    static void Listen()
    {
        while (Console.ReadLine() is { } line)
        {
            World.Post(() =>
            {
                if (double.TryParse(line, CultureInfo.InvariantCulture, out var speed))
                    World.TimeScale = speed;
                Console.WriteLine(JsonSerializer.Serialize(Glance.Take()));
            });
        }
        World.Post(World.Quit);
    }
}
