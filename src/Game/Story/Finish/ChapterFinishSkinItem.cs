namespace LumoGame;

public enum ChapterGiftype { Coin, Energy, Skin }

[StandsReady]
public sealed record ChapterFinishSkinCellData(string icon, string content, int size, ChapterGiftype itemType);

/// <summary>The small picture of a look that was won in a chapter.</summary>
[StandsReady]
public sealed class ChapterFinishSkinItem : Component
{
    public Image ContenImage = null!;

    public ChapterFinishSkinCellData? data { get; private set; }

    public void RefreshUI(ChapterFinishSkinCellData data)
    {
        this.data = data;
        ContenImage.Sprite = LookPictures.Find(data.icon);
    }
}
