namespace Engine;

/// <summary>Brightens the graphic beside it: adds a colour wherever it shows anything.</summary>
public sealed class Highlight : QuadEffect
{
    /// <summary>Black adds nothing.</summary>
    public Color LightColor { get; set => Set(ref field, value); } = new(.3f, .3f, .3f);

    public override void Edit(QuadList quads)
    {
        if (LightColor.Light * LightColor.A <= 0) return;
        for (int i = 0, count = quads.Face.Length; i < count; i++)
            quads.Quads.Add(quads.Face[i].Filled(LightColor) with { Glows = true });
    }
}
