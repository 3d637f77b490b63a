global using System.Numerics;
global using Engine;
global using Framework;
global using LumoGame;
global using MatchGame.Common;
global using MatchGame.Core;
global using MatchGame.Scenes;
global using MatchGame.UI;
