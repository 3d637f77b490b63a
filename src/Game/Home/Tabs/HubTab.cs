namespace LumoGame;

/// <summary>
/// What lies behind a tab of the hub. A feature derives from it in its own folder, and the bar finds it.
/// </summary>
public abstract class HubTab(MainPageUI.BottomIconIndex index, UIFormType page)
{
    public MainPageUI.BottomIconIndex Index => index;

    /// <summary>Without its page, the tab wears a lock.</summary>
    public virtual bool Exists => AssetTable.AssetInfoByAssetID((int)page) is not null;

    public virtual bool HasRedHint => false;

    public virtual void Open() => GameEntry.UI.OpenUIForm(page);

    public virtual void Close() => GameEntry.UI.CloseUIForm(page);

    /// <summary>Any tab has been asked for or chosen, or the hub's panels have come or gone.</summary>
    public virtual void OnBarChanged(HubTabs bar) { }
}
