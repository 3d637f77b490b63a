namespace LumoGame;

public partial class ProcedurePreload
{
    private const string Configuration = "GlobalConfig", Table = "AssetTable", Dictionary = "uiText_{0}";
    private const int AssetTablePriority = 50, FormPriority = 100;

    private static readonly string[] DataTableNames =
    [
        "Scene", "UIForm", "Sound", "Tasks", "Skins", "ABExp", "Characters", "DinnerSkin", "Notification", "PumkinSkin", "CharacterDirSys", "Item",
        "ItemCollection", "SpecialTaskSkin", "SpecialTaskSkeleton", "SpecialClickTaskSkin", "CollectItemTask", "CollectItemTaskReward", "StoryTaskDB",
        "StoryLine", "Shop", "PassReward", "CollectReward", "StreakWinReward", "Racing", "Avatar", "NickLib", "LevelReward", "Competition", "TownTask",
        "TownTaskWeekly", "TownCharacter", "TownLocation", "PhotoPuzzle", "PhotoPool", "CardInformation", "CardTheme", "CardVolume", "CardNew", "CardPack",
        "CardStar", "TownTheme", "SevenDays", "TotalDays", "FortuneBoost", "PayRetain", "StreakStormNickLib", "StreakStormRankReward", "StreakStormRobot",
        "StreakStormScoreReward", "UserLayer", "BabyCare", "BabyCareProps", "DodOvavMergePassReward", "DodOvavNPC", "DodOvavOrderAmountRule",
        "DodOvavOrderSetting", "DodOvavOrderSlot", "DodOvavProduct", "DodOvavFloor", "DodOvavProsperity", "DodOvavCollection", "DodOvavOrderReward",
        "BrioMergeItems", "StreakCut", "StepOffset", "ContinuePrice",
    ];

    private static readonly UIFormType[] FirstForms = [UIFormType.MainPageUI, UIFormType.GlobalToast, UIFormType.BoosterGuideDialog];

    private static readonly string[] FirstDialogs = ["DiscountStoreDlgPanel", "NewPlayerGiftDlgPanel", "PiggyBankDlgPanel", "PiggyBankTipDlgPanel"];

    /// <summary>One entry for each thing asked for; true once it has arrived.</summary>
    private readonly Dictionary<string, bool> m_LoadedFlag = [];

    private readonly List<Action> failedLoads = [];
    private float m_process;

    private void PreloadResources()
    {
        LoadConfig(Configuration);
        foreach (var name in DataTableNames) LoadDataTable(name);
        LoadDictionary(string.Format(Dictionary, GameEntry.Localization.Language));
        LoadAssetTable(Table);
        ABResourceLoader.Init();
        LevelConfigManager.CreateInstance();
        foreach (var dialog in FirstDialogs) AssetUtility.LoadGameObjectAsync("DialogPanel/" + dialog, null);
    }

    private void LoadConfig(string name) => Ask("Config." + name, () => GameEntry.Config.LoadConfig(name, false, this));

    private void LoadDataTable(string name) => Ask("DataTable." + name, () => GameEntry.DataTable.LoadDataTable(name, true, this));

    private void LoadDictionary(string name) => Ask("Dictionary." + name, () => GameEntry.Localization.LoadDictionary(name, false, this));

    private void Ask(string flag, Action load)
    {
        m_LoadedFlag[flag] = false;
        load();
        Progress(.1f);
    }

    private void Progress(float by) => EventManager.Instance.NotifyEvent(Constant.Event.LoadingProcess, m_process += by);

    private void LoadAssetTable(string name)
    {
        m_LoadedFlag["AssetTable." + name] = false;
        GameEntry.Resource.LoadAsset(AssetUtility.GetAssetTable(name), AssetTablePriority, new LoadCallbacks(
            (_, asset, _, _) =>
            {
                m_LoadedFlag["AssetTable." + name] = true;
                AssetTableXMLProvider.Init(((TextAsset)asset).Text);
                Progress(.2f);
                foreach (var form in FirstForms)
                    if (AssetTable.AssetInfoByAssetID((int)form) is not null) GameEntry.Resource.LoadAsset((int)form, FormPriority, new LoadCallbacks());
            },
            (assetName, _, error, _) => Failed("AssetTable", name, assetName, error, () => LoadAssetTable(name))));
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
        m_LoadedFlag[KindOf<T>() + "." + loaded.Name] = true;
        if (DesignDataLoaded) StartManagers();
    }

    // Words and the asset table may come later.
    private bool DesignDataLoaded =>
        m_LoadedFlag.GetValueOrDefault("Config." + Configuration) && DataTableNames.All(name => m_LoadedFlag.GetValueOrDefault("DataTable." + name));

    private void OnFailed<T>(object? sender, FrameworkEventArgs e) where T : FrameworkComponent
    {
        var failed = (LoadFailed<T>)e;
        if (failed.UserData != this) return;
        var (kind, name) = (KindOf<T>(), failed.Name);
        Failed(kind, name, failed.AssetName, failed.ErrorMessage, () =>
        {
            if (kind == "Config") LoadConfig(name);
            else if (kind == "DataTable") LoadDataTable(name);
            else LoadDictionary(name);
        });
    }

    private static string KindOf<T>() => typeof(T) == typeof(ConfigComponent) ? "Config" : typeof(T) == typeof(DataTableComponent) ? "DataTable" : "Dictionary";

    /// <summary>Tells the player once, however much is missing, and loads all of it again on request.</summary>
    private void Failed(string kind, string name, string assetName, string error, Action again)
    {
        var words = kind switch
        {
            "Config" => "config",
            "DataTable" => "data table",
            "Dictionary" => "dictionary",
            _ => kind,
        };
        Log.Error($"Can not load {words} '{name}' from '{assetName}' with error message '{error}'.");
        failedLoads.Add(again);
        if (failedLoads.Count == 1) UICommonDialog.Ask(CommonDialogData.Create(LaunchTexts.Get("missing"), LaunchTexts.Get("again"), LoadAgain));
    }

    private void LoadAgain()
    {
        var loads = failedLoads.ToArray();
        failedLoads.Clear();
        foreach (var load in loads) load();
    }

    private void OnFormOpened(object? sender, FrameworkEventArgs e)
    {
        if (((FormOpened)e).UIForm.Logic is SplashLaunchPage page) m_loadingForm = page;
    }
}
