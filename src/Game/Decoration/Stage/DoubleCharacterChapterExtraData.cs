/*
 * Holds a fixed table of the pairs that have a side-by-side placement. DressUpHelper finds a row
 * by both ids in their order, so 1010 with 1007 matches and 1007 with 1010 does not. It adds the
 * offsets to the PrefabPos of each character and lets the scales multiply their SecondPrefabScale.
 */
namespace LumoGame;

/// <summary>How two people who are dressed in one chapter stand side by side: the main one on the right.</summary>
public sealed record DoubleCharacterChapterExtraData(
    int CharacterID, int SecondCharaterID, Vector3 RightCharacterPosOffset, Vector3 LeftCharacterPosOffset,
    Vector3 RightCharacterMakeUpCameraPos, Vector3 LeftCharacterMakeUpCameraPos, bool LeftNeedMirroring,
    float RightCharacterScale = 1, float LeftCharacterScale = 1)
{
    internal static readonly DoubleCharacterChapterExtraData[] All =
    [
        new(1, 33, new(.95f, 0, 0), new(-1.05f, 0, 0), new(.95f, -.35f, .1f), new(-1.05f, -.35f, .1f), true),
        new(1010, 1007, new(.94f, 0, 0), new(-.83f, 0, 0), new(.97f, -.55f, .1f), new(-.93f, 0, .5f), false, 1, 1.52f),
        new(1008, 1007, new(.82f, 0, 0), new(-1.1f, 0, 0), new(.7f, 0, 0), new(-1.2f, -1.2f, 2), false),
        new(1009, 1007, new(.82f, 0, 0), new(-1.1f, 0, 0), new(.85f, -.55f, .1f), new(-1.2f, -1.2f, 2), false),
        new(1009, 1004, new(.95f, 0, 0), new(-1.35f, 0, 0), new(.85f, -.55f, .1f), new(-.85f, -.3f, .1f), true),
        new(1003, 1011, new(.89f, .06f, 0), new(-1.06f, .1f, 0), new(.89f, 0, 0), new(-.9f, -1.2f, 2), true),
        new(1006, 1011, new(.89f, .2f, 0), new(-1.06f, .11f, 0), new(.89f, 0, 0), new(-.9f, -1.2f, 2), true),
    ];

    /// <summary>
    /// Mirroring turns only x: an own scale of (1, 1, 1) becomes (-1, 1, 1) for 33, and (1.52,
    /// 1.52, 1.52) for 1007 beside 1010.
    /// </summary>
    public Vector3 LeftScale(Vector3 own) => own * LeftCharacterScale * new Vector3(LeftNeedMirroring ? -1 : 1, 1, 1);
}
