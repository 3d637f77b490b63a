namespace LumoGame;

/// <summary>
/// What a product holds, as icons with amounts: currencies, then tools, then times, as large as they fit.
/// </summary>
public sealed class LiveReward : Component
{
    /// <summary>Icons may get smaller than this; their amounts don't.</summary>
    private const float LegibleScale = .7f;

    /// <summary>Goods move apart where there is room, but no further than this.</summary>
    private static readonly Vector2 LoosestPitch = new(76, 84);

    public RewardItemCell rewardPrefab = null!;
    public float LargestScale = 1;

    /// <summary>The room of one good at full size. On a small card less of it makes them larger.</summary>
    public Vector2 Pitch = new(70, 68);

    private readonly List<RewardItemCell> cells = [];

    public IEnumerable<RewardItemCell> Shown => cells.Where(static cell => cell.Node.Active);

    public void RefreshUI(IEnumerable<RewardItem> rewards)
    {
        List<RewardItem> goods = [.. rewards.OrderBy(static one => one.IsCurrency() ? 0 : one.IsTimed ? 2 : 1)];
        while (cells.Count < goods.Count)
            cells.Add(GameEntry.Resource.Instantiate(rewardPrefab.Node, Node).Get<RewardItemCell>()!);
        foreach (var spare in cells.Skip(goods.Count)) spare.Node.Active = false;
        foreach (var (cell, reward) in cells.Zip(goods))
        {
            cell.RefreshUI(reward, numberOnly: true);
            if (!reward.IsCurrency()) continue;
            cell.text1.Text = reward.AmountText();
            cell.image.Sprite = ShopPictures.Heap(reward, largest: 2);
        }
        if (goods.Count > 0) Arrange(goods.Count);
    }

    private void Arrange(int count)
    {
        var columns = Enumerable.Range(1, count).Reverse().MaxBy(ScaleWith);
        var (rows, scale) = (RowsWith(columns), ScaleWith(columns));
        columns = RowsWith(rows);
        var step = Vector2.Min(LoosestPitch * scale, Node.Size / new Vector2(columns, rows));
        foreach (var (index, cell) in Shown.Index())
        {
            var (row, column) = Math.DivRem(index, columns);
            var inRow = Math.Min(columns, count - row * columns);
            cell.Node.Scale = scale;
            cell.text1.FontSize = rewardPrefab.text1.FontSize * MathF.Max(1, LegibleScale / scale);
            cell.Node.AnchoredPosition =
                new Vector2(column - (inRow - 1) / 2f, (rows - 1) / 2f - row + .06f) * step;
        }

        int RowsWith(int across) => (count + across - 1) / across;

        float ScaleWith(int across) => MathF.Min(LargestScale,
            MathF.Min(Node.Width / (across * Pitch.X), Node.Height / (RowsWith(across) * Pitch.Y)));
    }
}
