/*
 * Shows desktop notifications and runs the action of the one that the user opens. Notify files
 * each action under the id that SDL gives; when Handle passes on an invoked notification,
 * OpenNotification looks the id up, tells the loop and brings the window forward. Resuming the
 * world, or the end of Play, withdraws them all.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brindlex.Engine;

// The library that we ship has notifications; its binding does not declare them yet.
public sealed unsafe partial class WindowHost
{
    const SDL_EventType NotificationActionInvoked = (SDL_EventType)0x1500;

    readonly Dictionary<uint, Action> notifications = [];

    void IHost.Notify(string title, string text, Action opened)
    {
        var id = SDL_ShowNotification(title, text, image: 0, actions: 0, actionCount: 0);
        // An id of 0 means failure: the window flashes instead, and the action is not kept.
        if (id != 0)
        {
            notifications[id] = opened;
            return;
        }
        Log.WarnOnce($"The desktop shows no notifications: {SDL_GetError()}");
        SDL_FlashWindow(surface.Window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    void OpenNotification(SDL_Event invoked)
    {
        // An id that has been withdrawn in the meantime is no longer known and does nothing.
        if (!notifications.TryGetValue(((NotificationEvent*)&invoked)->Which, out var opened))
            return;
        loop.Tell(_ => opened(), true);
        SDL_RestoreWindow(surface.Window);
        SDL_RaiseWindow(surface.Window);
    }

    void Resume()
    {
        WithdrawNotifications();
        loop.Pause(false);
    }

    void WithdrawNotifications()
    {
        foreach (var id in notifications.Keys)
            SDL_RemoveNotification(id);
        notifications.Clear();
    }

    [DllImport("SDL3")]
    static extern uint SDL_ShowNotification(
        [MarshalAs(UnmanagedType.LPUTF8Str)] string title,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string message,
        nint image,
        nint actions,
        int actionCount
    );

    [DllImport("SDL3")]
    static extern byte SDL_RemoveNotification(uint notification);

    /// <summary>
    /// SDL's events begin with a 4-byte type, 4 reserved bytes and an 8-byte time, which puts the
    /// id at 16.
    /// </summary>
    [StructLayout(LayoutKind.Explicit)]
    struct NotificationEvent
    {
        /// <summary>After the type and the time that every event begins with.</summary>
        [FieldOffset(16)]
        public uint Which;
    }
}
