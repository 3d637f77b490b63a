/*
 * Switches nodes on by their index: UpdateNum shows the first num of mItemList, UpdatePos only the
 * one at pos in mStatelist. A pos outside the list hides them all but is still kept in curPos.
 */
namespace LumoGame;

/// <summary>A row of dots with a count and a present place.</summary>
public sealed class PointUI : Component
{
    public Node[]? mStatelist, mItemList;

    [RuntimeOnly] public int curPos { get; private set; }

    public void UpdateNum(int num) => Show(mItemList, i => i < num);

    public void UpdatePos(int pos)
    {
        if (mStatelist is null) return;
        curPos = pos;
        Show(mStatelist, i => i == pos);
    }

    private static void Show(Node[]? nodes, Func<int, bool> shown)
    {
        for (var i = 0; i < nodes?.Length; i++) nodes[i].Active = shown(i);
    }
}
