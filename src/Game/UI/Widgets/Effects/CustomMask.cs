namespace LumoGame;

/// <summary>Cuts what lies under its node to the shape of the picture beside it, which is not seen itself.</summary>
public sealed class CustomMask : Mask
{
    public CustomMask() => (ByPicture, ShowPicture) = (true, false);
}
