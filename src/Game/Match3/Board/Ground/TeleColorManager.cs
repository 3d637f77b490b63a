namespace MatchGame.Common;

public enum TeleColorType { Blue, Green, Orange, Purple, Red, Yellow, LightBlue, DeepBlue, DeepPurple, Pink }

/// <summary>Gives the two ends of each teleport one colour, in the order in which the board meets them.</summary>
public sealed class TeleColorManager
{
    private static readonly string[] Tones =
        ["blue", "green", "orange", "purple", "red", "yellow", "aqua", "navy", "violet", "rose"];

    // By the index of the receiving cell.
    private readonly Dictionary<int, TeleColorType> ChacheTeleport = [];

    public void ClearCache() => ChacheTeleport.Clear();

    /// <summary>The colour of the pair that ends in that cell.</summary>
    public TeleColorType GetColor(int receiver)
    {
        ChacheTeleport.TryAdd(receiver, (TeleColorType)(ChacheTeleport.Count % Tones.Length));
        return ChacheTeleport[receiver];
    }

    public Sprite GetTileTeleportSprite(int receiver, bool sends) =>
        App.Current.Sprites.Get($"art/pieces/Teleport-{(sends ? "from" : "to")}:{Tones[(int)GetColor(receiver)]}");
}
