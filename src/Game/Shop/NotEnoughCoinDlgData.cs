namespace LumoGame;

/// <summary>What the dialog for an empty purse is told.</summary>
public sealed class NotEnoughCoinDlgData
{
    public Action? OnClickStartBtn;
    public bool isShowBottom = true;
}
