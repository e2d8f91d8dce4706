global using Engine.Drawing;
global using Engine.Layout;
global using Engine.Machine;
global using Engine.Scene;
global using System.Numerics;
global using Game.Foundation;
global using Game.EngineServices;
