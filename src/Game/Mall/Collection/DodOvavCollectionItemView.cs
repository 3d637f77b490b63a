namespace LumoGame;

/// <summary>A thing in the book: its shadow until it is made, then a present, and at last itself.</summary>
public sealed class DodOvavCollectionItemView : Component
{
    public Image board = null!, picture = null!;
    public Silhouette shadow = null!;
    public Node mark = null!;
    public Button present = null!;

    public void Show(Sprite? boardPicture, Sprite? thing, bool isKnown, bool isOwed)
    {
        (board.Sprite, picture.Sprite, shadow.Enabled) = (boardPicture, thing, !isKnown);
        (picture.Node.Active, present.Node.Active, mark.Active) = (!isOwed, isOwed, !isKnown);
        present.Interactable = true;
    }

    /// <summary>The present has been opened.</summary>
    public void Unwrap()
    {
        (picture.Node.Active, present.Node.Active) = (true, false);
        picture.Node.PopIn();
    }
}
