namespace Engine;

/// <summary>Cuts everything under its node to the node's rectangle, or to the shape of the picture on it.</summary>
public class Mask : Component
{
    /// <summary>Cut to the picture's shape instead of the rectangle.</summary>
    public bool ByPicture
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    }

    /// <summary>Whether the picture that gives the shape is drawn itself.</summary>
    public bool ShowPicture
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    } = true;

    /// <summary>The picture that gives the shape, if one does.</summary>
    internal Graphic? Shape => ByPicture ? Node.Get<Graphic>() : null;
}
