namespace LumoGame;

/// <summary>The coins that an advertisement brings at the task list.</summary>
public sealed class TaskAddCoinProxyModel
{
    public CommonBootCoinTaskModel? ServerModel;
    public int TaskDialogAddCoinCount = 100;
}

/// <summary>Keeps the settings of the coin task.</summary>
public sealed class TaskAddCoinProxy(string proxyName) : BaseProxy<TaskAddCoinProxyModel>(proxyName)
{
    public void SetModel(CommonBootCoinTaskModel serverModel) => Change(model => model.ServerModel = serverModel);

    public void SetTaskDialogCoinCount(int count) => Change(model => model.TaskDialogAddCoinCount = count);

    public void SaveData() => Save();
}
