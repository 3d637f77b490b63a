/*
 * Adds the advertisement's row to the list and, when ClickCell passes a tap on it here, shows the
 * video and pays the coins.
 */
namespace LumoGame;

// The cell that gives coins for an advertisement, under a task that the player can't pay.
public sealed partial class TaskDialog
{
    private static TaskAdCoinHelper AdCoins => TaskAdCoinHelper.Instance;

    private void InsertAdCoinCell()
    {
        // Judges the list as it stands, so the open tasks must be in it already.
        if (!AdCoins.CanInsertAdTaskCell(TaskDataList)) return;
        TaskDataList.Add(new()
        {
            type = DressUpTaskType.DressUpTaskTypeAd, AdCoinCount = AdCoins.GetAdTaskCellCoinCount()
        });
        TLog.love_task_coinlist("show");
        AdCoins.AddTaskCellShowTimeCount();
    }

    private void WatchForCoins(DressUpSectionModel entry) =>
        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_task_list_coin, () =>
        {
            // The coins are added here by hand, hence the empty list of rewards.
            AdCoins.AddWatchAdCount();
            Player.AddCoin(entry.AdCoinCount, notify: false);
            return [];
        }, _ =>
        {
            CommonRewardDialog.Show(new(0, entry.AdCoinCount, "task_list"));
            // Rebuilds the rows, because the new coins may change whether an advertisement is
            // still offered.
            if (Usable) ShowCells();
            return true;
        });
}
