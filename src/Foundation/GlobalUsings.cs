global using Brindlex.Engine;
global using Brindlex.Util;
