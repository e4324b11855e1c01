global using Brindlex.App;
global using Brindlex.Core;
global using Brindlex.Engine;
global using Brindlex.Services;
global using Brindlex.Util;
// The game's own log, which also reports handled errors, hides the engine's.
global using Log = Brindlex.App.Log;
