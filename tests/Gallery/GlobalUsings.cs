global using Brindlex.Engine;
global using Brindlex.Ui;
global using static Brindlex.Engine.Place;
