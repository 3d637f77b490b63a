using static LumoGame.DressUpManager.RoomType;

namespace LumoGame;

/// <summary>
/// The bursts of a room: one when a part is tried, a richer one when it is kept. They are the templates "stage/room".
/// </summary>
public sealed partial class HouseParticleManager : Component
{
    private const float RoleScale = .8f;

    private readonly Dictionary<string, Node> effects = [];

    private RoomDecor Room => field ??= Node.FindUp<RoomDecor>()!;

    public void PlayParticle(int sectionType, int skinType, bool isEnd)
    {
        if (new SkinKind(sectionType, skinType).IsRoom && Enum.IsDefined((RoomType)skinType))
            PlayParticle((RoomType)skinType, isEnd);
    }

    public void PlayParticle(RoomType type, bool isEnd)
    {
        if (type == Role && isEnd)
        {
            if (ParticlesManager.Instance is not { } particles) return;
            if (GetChildTrans(type) is { } role) particles.PlayDressUpEndParticle(role, RoleScale);
            else particles.PlayDressUpEndParticle(RoleScale);
        }
        else if (FamilyOf(type) is { } family)
        {
            var effect = Effect(isEnd ? family + "End" : family);
            if (family is not ("Floor" or "Wall")) effect.WorldPosition = GetPos((int)type);
            effect.PlayEffect();
            if (isEnd && Room.Part(type) is { } part) part.Flash();
        }
    }

    /// <summary>The whole room is done.</summary>
    public void PlayEndParticle() => Effect("End").PlayEffect();

    /// <summary>The middle of a part, in the world of the stage; the origin when the room has no such part.</summary>
    public Vector2 GetPos(int roomType) => Room.Part((RoomType)roomType) is { } part ? part.Middle : default;

    public Node? GetChildTrans(RoomType roomType) => Room.Part(roomType) is { } part ? part.Content : null;

    private static string? FamilyOf(RoomType type) => type switch
    {
        RoomDirty or RoomType.Floor or YogaMat or SetUpLighting or LakeDirty or StepFlooring => "Floor",
        Wall or Rack or Balustrade => "Wall",
        Door or Bed or BackDrop or BalconyDoor => "Chair",
        Fireplace => "Pendant",
        Carpet => "Carpet",
        Light or Background or Awning or GreeneryShelf or Window2 or Mannequin2 => "Lamp",
        YogaBall or Celling => null,
        _ => "Painting",
    };

    private Node Effect(string name)
    {
        if (effects.TryGetValue(name, out var known)) return known;
        var effect = effects[name] = Node.App.Templates.Make("stage/room/" + name, Node);
        // The stage hides during a level, and comes back without celebrating the last task again.
        foreach (var particles in effect.FindAll<Particles>()) particles.PlaysWhenShown = false;
        return effect;
    }
}
