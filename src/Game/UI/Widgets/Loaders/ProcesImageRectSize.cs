namespace LumoGame;

/// <summary>How large a progress picture is at a value, when its steps stand at uneven distances.</summary>
[StandsReady]
public sealed class ProcesImageRectSize : ISettingGroup
{
    /// <summary>For each step the size up to it (x, y) and from behind it on (z, w).</summary>
    public List<Vector4> Sizes = [];

    public Vector2 GetSize(IReadOnlyList<int>? splits, int target, bool ProcesWidth, bool ProcesHeight)
    {
        if (splits is null or { Count: 0 } || Sizes.Count < splits.Count || target < 0) return Vector2.Zero;
        if (target <= splits[0]) return new Vector2(Sizes[0].X, Sizes[0].Y);
        for (var i = 0; i < splits.Count - 1; i++)
        {
            if (target <= splits[i] || target > splits[i + 1]) continue;
            var (share, from, to) = ((float)(target - splits[i]) / (splits[i + 1] - splits[i]), Sizes[i], Sizes[i + 1]);
            return new Vector2(
                ProcesWidth ? float.Lerp(from.Z, to.X, share) : from.X,
                ProcesHeight ? float.Lerp(from.W, to.Y, share) : from.Y);
        }
        return new Vector2(Sizes[^1].Z, Sizes[^1].W);
    }
}
