/*
 * Gathers the numbers and texts that different parts of the game must agree on, from configuration
 * keys and loading priorities to layers, prop ids and scene types. Nearly all are constants, which
 * the compiler copies into the code that uses them, so a changed value reaches that code only when
 * it is built again. The exception is BaseUILayerId, which asks Layers whenever it is read. There
 * is no state here and no order of calls to keep.
 */
namespace LumoGame;

/// <summary>Ids, keys and fixed texts that the whole game shares.</summary>
public static partial class Constant
{
    /// <summary>
    /// Keys of the configuration, and the maker's addresses. The documents behind them are shown inside the game.
    /// </summary>
    public static class Config
    {
        public const string
            GameId = "Game.Id",
            CandyScene = "Scene.CandyGameScene",
            DressUpScene = "Scene.DressUpScene",
            MakeUpScene = "Scene.MakeUpScene",
            StoryScene = "Scene.StoryScene",
            ChapterFinishScene = "Scene.ChapterFinishScene",
            URL_Privacy_Policy = "https://readybyfriday.example/privacy",
            URL_User_Agreement = "https://readybyfriday.example/licence",
            URL_Subscription_Terms = "https://readybyfriday.example/subscriptions",
            URL_Terms_Of_Use = "https://readybyfriday.example/terms",
            URL_Feedback = "",
            APPStoreURL = "",
            FeedBack_Email = "help@readybyfriday.example";
    }

    /// <summary>What loads first; higher before lower.</summary>
    public static class AssetPriority
    {
        /// <summary>
        /// Equal numbers set no order between their kinds: configuration, data tables and
        /// dictionaries share 100, so none of them may count on another being there.
        /// </summary>
        public const int
            ConfigAsset = 100,
            DataTableAsset = 100,
            DictionaryAsset = 100,
            ActorAsset = 90,
            HairAsset = 80,
            PropAsset = 70,
            FontAsset = 50,
            UIFormAsset = 50,
            SoundAsset = 30,
            UISoundAsset = 30,
            MusicAsset = 20,
            SceneAsset = 0;
    }

    /// <summary>What the procedures tell one another.</summary>
    public static class ProcedureData
    {
        public const string
            UpdatableList = "UpdatableList",
            NextSceneId = "NextSceneId",
            GameMode = "GameMode",
            GameLevelId = "GameLevelId",
            IsHomePage = "IsHomePage",
            AutoShowTaskDialog = "AutoShowTaskDialog",
            LastSceneId = "LastSceneId",
            ReplayChapterId = "ReplayChapterId";
    }

    public static class Layer
    {
        public const string DefaultLayerName = "Default", UILayerName = "UI", BaseUILayer = "BaseUI";

        public const int DefaultLayerId = Layers.Default, UILayerId = Layers.UI;

        /// <summary>
        /// A property and not a constant, because Layers.BaseUI is looked up by name at run time;
        /// unlike the two ids above, it can't serve as a case label or an attribute argument.
        /// </summary>
        public static int BaseUILayerId => Layers.BaseUI;
    }

    public static class ProxyName
    {
        public const string PLAYER_PROXY = "player-proxy";
    }
}

/// <summary>Props of the small games.</summary>
public static class ItemPropId
{
    public const int Coin = 1, Diamond = 2, Ring = 3, LargeRing = 4, SkipProp = 5, Shake = 6, Wall = 7,
        PusherCoin = 8, Dice = 9;
}

public static class ThemeName
{
    public const string Scene = "Scene";
}

/// <summary>Sets of sprites by asset id.</summary>
public static class AtlasID
{
    public const int
        AtlaMain = 40000,
        AtlasStore = 40001,
        AtlasTaskListIcon = 40002,
        AtlasLuckySpinIcon = 40004,
        AtlasFantasyPass = 40005,
        AtlasDirsystem = 40006,
        AtlasHomeUI = 40007,
        AtlasHomeEntry = 40008;
}

/// <summary>
/// Counting starts at 1, so CandyGameScene is 2 and ChapterFinishScene 6, and the default value 0
/// names no scene. A member put in the middle shifts the numbers after it.
/// </summary>
public enum SceneType { CircleScene = 1, CandyGameScene, DressUpScene, MakeUpScene, StoryScene, ChapterFinishScene }
