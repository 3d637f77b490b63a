namespace LumoGame;

/// <summary>A tab of the dress-up mode; what it is called depends on whether a person or a room is dressed.</summary>
public sealed class HomeTabBarBtn : Component
{
    public Image Icon = null!;
    public Label Title = null!;
    public Node BgImage = null!;
    public Sprite HumanSprite = null!, RoomSprite = null!;
    public string HumanText = "", RoomText = "";
    public Color SelectedColor, DeselectColor;

    public void Selected(bool isSelect, bool isHuman)
    {
        BgImage.Active = isSelect;
        Title.Color = isSelect ? SelectedColor : DeselectColor;
        (Icon.Sprite, Title.TextKey) = isHuman ? (HumanSprite, HumanText) : (RoomSprite, RoomText);
    }
}
