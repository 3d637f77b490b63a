namespace Engine;

/// <summary>
/// A component that tells layouts how large its node wants to be. A negative answer says nothing.
/// Widths are asked first; when heights are asked, the node's width is final.
/// </summary>
public interface ILayoutElement
{
    /// <summary>The least size that it can live with.</summary>
    float MinSize(Axis axis) => -1;

    float PreferredSize(Axis axis) => -1;

    /// <summary>Its share of the room that is left over.</summary>
    float FlexibleSize(Axis axis) => -1;

    /// <summary>
    /// Of several components on one node the highest rank with an answer counts; among equals the largest answer.
    /// </summary>
    int LayoutRank => 0;
}
