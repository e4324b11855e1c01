global using Brindlex.Engine;
global using static Brindlex.Engine.Place;
global using Brindlex.Ui;
