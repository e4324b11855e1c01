// The folders of the game see each other without further usings.
global using Brindlex.App;
global using Brindlex.Clubs;
global using Brindlex.Core;
global using Brindlex.Data;
global using Brindlex.Engine;
// At, FromBottom, Fill, Centre and the other places that looks are written with.
global using static Brindlex.Engine.Place;
global using Brindlex.Events;
global using Brindlex.GameAnalytics;
global using Brindlex.Inbox;
global using Brindlex.Launch;
global using Brindlex.Lobby;
global using Brindlex.Match;
global using Brindlex.MatchScene;
global using Brindlex.MatchViews;
global using Brindlex.Progression;
global using Brindlex.RefData;
global using Brindlex.Services;
global using Brindlex.Shop;
global using Brindlex.Social;
global using Brindlex.Ui;
global using Brindlex.Util;
