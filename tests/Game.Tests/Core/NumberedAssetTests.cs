/*
 * Checks that the numbers in AtlasID each lead to a sprite atlas, that a sprite is found in its
 * atlas by name, and that an effect number gives an effect that plays.
 */
namespace Game.Tests;

public sealed class NumberedAssetTests : HomeGame
{
    [Fact]
    public void Atlases_and_effects_are_found_by_their_numbers()
    {
        var atlases = SpriteAtlasManager.Instance;
        Assert.All(typeof(AtlasID).GetFields(), id => Assert.NotNull(atlases.GetSpriteAtlas((int)id.GetValue(null)!)));
        Assert.NotNull(atlases.GetSprite(AtlasID.AtlasHomeEntry, "ui_entry_icon_sales_coin"));
        Assert.NotNull(atlases.GetSprite(AtlasID.AtlasHomeEntry, "piggy"));
        // An unknown sprite name gives null, not an exception.
        Assert.Null(atlases.GetSprite(AtlasID.AtlasHomeEntry, "nothing"));
        var loader = new Node("effect", Host.Named(GameStart.MainCanvasName)).Add<UIEffectLoader>();
        loader.ChangeEffect(41000);
        Assert.True(loader.MainPartical!.IsEffectPlaying());
    }
}
