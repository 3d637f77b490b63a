namespace MatchGame.Common;

/// <summary>The lights that lie behind a piece, kept just under its picture as that changes rows.</summary>
internal readonly struct Glow(Node? part)
{
    private const int Below = 2;

    private readonly Graphic[] lights = part.Alive() ? [.. part.FindAll<Graphic>(withHidden: true)] : [];

    public void PutBehind(int order)
    {
        foreach (var light in lights ?? []) light.Order = order - Below;
    }
}
