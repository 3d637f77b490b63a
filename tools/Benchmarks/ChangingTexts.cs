/*
 * Measures text layout, painting and outlining without stepping a frame: Run calls the label's
 * layout and its outline directly on a list of quads. The counter goes on from one run to the
 * next, so the labels get 0 to 19 first and then 20 to 39.
 */
namespace Tools;

internal sealed class ChangingTexts : Benchmark
{
    private readonly List<Label> labels = [];
    private HeadlessHost host = null!;
    private int number;

    public override string About => "20 outlined labels with new numbers, set and placed";

    public override void Prepare()
    {
        host = new HeadlessHost();
        for (var i = 0; i < 20; i++)
        {
            var label = new Node("counter") { Size = new System.Numerics.Vector2(200, 40) }.Add<Label>();
            label.Node.Add<Outline>();
            labels.Add(label);
        }
    }

    public override void Run()
    {
        var quads = new QuadList();
        foreach (var label in labels)
        {
            label.Text = $"Coins {number++}";
            // The list is shared by the labels; without this, an outline would also work on the
            // quads of the labels before it.
            quads.Clear();
            label.Layout.Paint(quads, label.Color);
            label.Get<Outline>()!.Edit(quads);
        }
    }

    public override void CleanUp() => host.Dispose();
}
