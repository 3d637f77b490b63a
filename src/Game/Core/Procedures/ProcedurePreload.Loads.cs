/*
 * Asks for the config, the data tables, the texts and the templates, and keeps a flag for each in
 * m_LoadedFlag; OnUpdate goes no further while one of them is false. The config, tables and
 * dictionary answer through events, which SubscribeLoads must have connected before
 * PreloadResources runs; the asset table and templates answer through callbacks. Once the config
 * and all data tables are in, StartManagers runs, even if texts or templates are still on their
 * way. A flagged load that fails keeps its flag at false and gives LoadFailures an action that
 * tries it again.
 */
using System.Text.Json;

namespace LumoGame;

public partial class ProcedurePreload
{
    /// <summary>
    /// The dictionary's name takes in the language by its enum name, as in uiText_English.
    /// </summary>
    private const string Configuration = "GlobalConfig", Table = "AssetTable", Dictionary = "uiText_{0}";
    private const int AssetTablePriority = 50, FormPriority = 100;

    /// <summary>
    /// A name added here is loaded, waited for by OnUpdate, and needed before the managers start.
    /// If its table can't be loaded, the game stays on the launch page.
    /// </summary>
    private static readonly string[] DataTableNames =
    [
        "Scene", "UIForm", "Sound", "Tasks", "Skins", "ABExp", "Characters", "DinnerSkin", "Notification",
        "PumkinSkin", "CharacterDirSys", "Item", "ItemCollection", "SpecialTaskSkin", "SpecialTaskSkeleton",
        "SpecialClickTaskSkin",
        "CollectItemTask", "CollectItemTaskReward", "StoryTaskDB", "StoryLine", "Shop", "PassReward", "CollectReward",
        "StreakWinReward", "Racing", "Avatar", "NickLib", "LevelReward", "Competition", "TownTask", "TownTaskWeekly",
        "TownCharacter", "TownLocation", "PhotoPuzzle", "PhotoPool", "CardInformation", "CardTheme", "CardVolume",
        "CardNew", "CardPack", "CardStar", "TownTheme", "SevenDays", "TotalDays", "FortuneBoost", "PayRetain",
        "StreakStormNickLib", "StreakStormRankReward", "StreakStormRobot", "StreakStormScoreReward", "UserLayer",
        "BabyCare", "BabyCareProps", "DodOvavMergePassReward", "DodOvavNPC", "DodOvavOrderAmountRule",
        "DodOvavOrderSetting", "DodOvavOrderSlot", "DodOvavProduct", "DodOvavFloor", "DodOvavProsperity",
        "DodOvavCollection", "DodOvavOrderReward", "BrioMergeItems", "StreakCut", "StepOffset",
        "ContinuePrice", "Booster",
    ];

    private static readonly string[] FirstDialogs =
        ["DiscountStoreDlgPanel", "NewPlayerGiftDlgPanel", "PiggyBankDlgPanel", "PiggyBankTipDlgPanel"];

    /// <summary>One entry for each thing asked for; true once it has arrived.</summary>
    private readonly Dictionary<string, bool> m_LoadedFlag = [];

    /// <summary>
    /// A running sum, not a share of 1: ten requests at .1 already reach 1, and retries add to it
    /// again.
    /// </summary>
    private float m_process;

    private void PreloadResources()
    {
        LoadConfig(Configuration);
        foreach (var name in DataTableNames) LoadDataTable(name);
        LoadDictionary(string.Format(Dictionary, GameEntry.Localization.Language));
        LoadAssetTable(Table);
        LoadLaunchTexts();
        LoadCast();
        foreach (var cover in (string[])[SceneTransition.Curtain, SceneTransition.Black])
            LoadTemplate(AssetUtility.GetUIPrefab(cover));
        LoadTemplate(AssetUtility.GetAsset(ABResourceLoader.CandyGame + ".prefab"));
        ABResourceLoader.Init();
        LevelConfigManager.CreateInstance();
        // These have no flag and no callback, so the first scene doesn't wait for them.
        foreach (var dialog in FirstDialogs) AssetUtility.LoadGameObjectAsync("DialogPanel/" + dialog, null);
    }

    private void LoadConfig(string name) => Ask("Config." + name, () => GameEntry.Config.LoadConfig(name, false, this));

    private void LoadDataTable(string name, bool remake = false) =>
        Ask("DataTable." + name, () => GameEntry.DataTable.LoadDataTable(name, true, this, remake));

    private void LoadDictionary(string name) =>
        Ask("Dictionary." + name, () => GameEntry.Localization.LoadDictionary(name, false, this));

    /// <summary>
    /// The flag is lowered before the load begins, so an answer that comes during the call isn't
    /// overwritten. Progress moves when a thing is asked for, not when it arrives.
    /// </summary>
    private void Ask(string flag, Action load)
    {
        m_LoadedFlag[flag] = false;
        load();
        Progress(.1f);
    }

    private void Progress(float by) =>
        EventManager.Instance.NotifyEvent(Constant.Event.LoadingProcess, m_process += by);

    private void LoadAssetTable(string name, bool remake = false)
    {
        var (flag, assetName) = ("AssetTable." + name, AssetUtility.GetAssetTable(name));
        m_LoadedFlag[flag] = false;
        // If the refresh throws, the asset is not asked for at all; Fail has then already offered
        // a retry, which calls this method with remake set.
        if (Attempt(() => AssetTableBuild.Refresh(App.Current.Files, remake)))
            GameEntry.Resource.LoadAsset(assetName, AssetTablePriority,
                new LoadCallbacks(Arrived, (_, _, error, _) => Fail(error)));

        void Arrived(string _, object asset, float duration, object? userData)
        {
            if (!Attempt(() => AssetTableXMLProvider.Init(((TextAsset)asset).Text))) return;
            m_LoadedFlag[flag] = true;
            Progress(.2f);
            // Only now can the forms be asked for, because PreLoadUI looks up their paths in the
            // table that has just been read.
            PreLoadUI();
        }

        // Turns an exception into a reported failure and false, so the caller only has to stop.
        bool Attempt(Action step)
        {
            try
            {
                step();
                return true;
            }
            catch (Exception e)
            {
                Fail(e.Message);
                return false;
            }
        }

        void Fail(string error) =>
            Failed("AssetTable", name, assetName, error, () => LoadAssetTable(name, remake: true));
    }

    private void PreLoadUI()
    {
        // A form without a row in the asset table is looked for under its own name.
        foreach (var form in AssetTableBuild.NeededForms)
            LoadTemplate(AssetTable.AssetInfoByAssetID((int)form)?.ProjectPath ?? AssetUtility.GetUIPrefab($"{form}"));
        // Asked for without callbacks or a flag, so neither its arrival nor its failure holds up
        // the start.
        if (AssetTable.AssetInfoByAssetID((int)UIFormType.BoosterGuideDialog) is { } guide)
            GameEntry.Resource.LoadAsset(guide.ProjectPath, FormPriority, null);
    }

    private void LoadTemplate(string assetName)
    {
        // The flag uses the bare file name, so UI/Curtain.prefab becomes Template.Curtain. Two
        // templates with the same file name in different folders would share one flag, and the
        // first to arrive would count for both.
        var name = Path.GetFileNameWithoutExtension(assetName);
        m_LoadedFlag["Template." + name] = false;
        GameEntry.Resource.LoadAsset(assetName, FormPriority, new LoadCallbacks(
            (_, _, _, _) => m_LoadedFlag["Template." + name] = true,
            (_, _, error, _) => Failed("template", name, assetName, error, () => LoadTemplate(assetName))));
    }

    private void LoadLaunchTexts()
    {
        // The assignment stores the result as the flag and tests it in one step; false holds the
        // start back until a retry succeeds.
        if (m_LoadedFlag["Dictionary.launch"] = LaunchTexts.Load()) return;
        Failed("Dictionary", "launch", LaunchTexts.File, "It is missing or holds no English texts.", LoadLaunchTexts);
    }

    private void LoadCast()
    {
        const string flag = "Cast";
        m_LoadedFlag[flag] = false;
        try
        {
            // Reading the property is what brings the file in. Broken JSON and file errors lead to
            // a retry; any other exception passes through.
            _ = Cast.People;
            m_LoadedFlag[flag] = true;
        }
        catch (Exception e) when (e is JsonException or IOException)
        {
            Failed(flag, "people", Cast.File, e.Message, LoadCast);
        }
    }

    private void SubscribeLoads(bool on)
    {
        var events = GameEntry.Event;
        Action<int, EventHandler<FrameworkEventArgs>> change = on ? events.Subscribe : events.Unsubscribe;
        change(LoadSucceeded<ConfigComponent>.EventId, OnLoaded<ConfigComponent>);
        change(LoadFailed<ConfigComponent>.EventId, OnFailed<ConfigComponent>);
        change(LoadSucceeded<DataTableComponent>.EventId, OnLoaded<DataTableComponent>);
        change(LoadFailed<DataTableComponent>.EventId, OnFailed<DataTableComponent>);
        change(LoadSucceeded<LocalizationComponent>.EventId, OnLoaded<LocalizationComponent>);
        change(LoadFailed<LocalizationComponent>.EventId, OnFailed<LocalizationComponent>);
        change(FormOpened.EventId, OnFormOpened);
    }

    private void OnLoaded<T>(object? sender, FrameworkEventArgs e) where T : FrameworkComponent
    {
        var loaded = (LoadSucceeded<T>)e;
        if (loaded.UserData != this) return;
        // The key must be the one that Ask has set, such as DataTable.Scene, or the old entry
        // would stay false.
        m_LoadedFlag[KindOf<T>() + "." + loaded.Name] = true;
        // A table asked for later has no flag yet and counts as not loaded, so an early answer
        // can't start the managers too soon. A dictionary that arrives last makes this true once
        // more, but StartManagers returns at once when it has already run.
        if (DesignDataLoaded) StartManagers();
    }

    // Words and the asset table may come later.
    private bool DesignDataLoaded =>
        m_LoadedFlag.GetValueOrDefault("Config." + Configuration)
            && DataTableNames.All(name => m_LoadedFlag.GetValueOrDefault("DataTable." + name));

    private void OnFailed<T>(object? sender, FrameworkEventArgs e) where T : FrameworkComponent
    {
        var failed = (LoadFailed<T>)e;
        if (failed.UserData != this) return;
        var (kind, name) = (KindOf<T>(), failed.Name);
        Failed(kind, name, failed.AssetName, failed.ErrorMessage, () =>
        {
            // Only a data table is remade on a retry; the config and dictionary are simply asked
            // for again.
            if (kind == "Config") LoadConfig(name);
            else if (kind == "DataTable") LoadDataTable(name, remake: true);
            else LoadDictionary(name);
        });
    }

    /// <summary>
    /// These words are also the first part of the flag keys, so they must match the prefixes used
    /// by the Load methods.
    /// </summary>
    private static string KindOf<T>() => typeof(T) == typeof(ConfigComponent)
        ? "Config"
        : typeof(T) == typeof(DataTableComponent) ? "DataTable" : "Dictionary";

    /// <summary>
    /// Leaves the flags alone: the entry stays false, which keeps OnUpdate waiting until the retry
    /// brings the thing in.
    /// </summary>
    private static void Failed(string kind, string name, string assetName, string error, Action again)
    {
        var words = kind switch
        {
            "Config" => "config",
            "DataTable" => "data table",
            "Dictionary" => "dictionary",
            _ => kind,
        };
        Log.Error($"Can not load {words} '{name}' from '{assetName}' with error message '{error}'.");
        LoadFailures.Tell(again);
    }

    private void OnFormOpened(object? sender, FrameworkEventArgs e)
    {
        // The page is known by its logic class and kept so that OnLeave can close it.
        if (((FormOpened)e).UIForm.Logic is SplashLaunchPage page) m_loadingForm = page;
    }
}
