/*
 * Adds named layers to Layers through an extension block, so that callers need no text; each
 * property asks Layers.Of again whenever it is read.
 */
namespace LumoGame;

/// <summary>The layers of "layouts/layers.txt" that code asks for, as in <c>Layers.Board</c>.</summary>
public static class GameLayers
{
    extension(Layers)
    {
        public static int BaseUI => Layers.Of("BaseUI");

        // The text must match the layout file; the property may be called otherwise, as here and
        // for Merge.
        public static int HighLight => Layers.Of("HighLightLayer");

        public static int UIHighLight => Layers.Of("UIHighLightLayer");

        public static int Merge => Layers.Of("BrioMerge");

        public static int Board => Layers.Of("Board");

        public static int Stage => Layers.Of("Stage");

        public static int StoryFigures => Layers.Of("StoryFigures");

        public static int Portrait => Layers.Of("Portrait");

        public static int StoryRooms => Layers.Of("StoryRooms");
    }
}
