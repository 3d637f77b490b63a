namespace LumoGame;

/// <summary>The buttons around the building.</summary>
[NotBuilt]
public sealed class MallHeader : MallPart
{
    public void RefreshHeader() { }

    public void RefreshOrderEntry() { }
}
