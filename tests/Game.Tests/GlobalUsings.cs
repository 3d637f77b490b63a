global using System.Numerics;
global using Engine;
global using Framework;
global using LumoGame;
