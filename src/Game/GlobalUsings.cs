// Every subsystem sees the others: they call each other both ways.
global using Brindlex.Engine;
global using Brindlex.Core;
global using Brindlex.Util;
global using Brindlex.Data;
global using Brindlex.RefData;
global using Brindlex.Match;
global using Brindlex.Ui;
global using Brindlex.App;
global using Brindlex.MatchScene;
global using Brindlex.MatchViews;
global using Brindlex.Lobby;
global using Brindlex.Progression;
global using Brindlex.Shop;
global using Brindlex.Events;
global using Brindlex.Clubs;
global using Brindlex.Social;
global using Brindlex.Inbox;
global using Brindlex.GameAnalytics;
global using Brindlex.Services;
// The game's own log, which also reports handled errors, hides the engine's.
global using Log = Brindlex.App.Log;
// At, FromBottom, Fill, Centre and the other places that looks are written with.
global using static Brindlex.Engine.Place;
