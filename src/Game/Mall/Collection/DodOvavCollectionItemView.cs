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
        board.Sprite = boardPicture;
        picture.Sprite = thing;
        shadow.Enabled = !isKnown;
        picture.Node.Active = !isOwed;
        present.Node.Active = isOwed;
        mark.Active = !isKnown;
        present.Interactable = true;
    }

    /// <summary>The present has been opened.</summary>
    public void Unwrap()
    {
        picture.Node.Active = true;
        present.Node.Active = false;
        picture.Node.PopIn();
    }
}
