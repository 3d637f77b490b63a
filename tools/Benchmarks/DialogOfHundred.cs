/*
 * Registers a dialog template in Prepare, then has Run make a copy of it and step one frame. The
 * count of 100 is the dialog itself plus 11 rows of one line node, four icons and four names: 1 +
 * 11 * 9.
 */
namespace Tools;

internal sealed class DialogOfHundred : Benchmark
{
    private HeadlessHost host = null!;
    private Node parent = null!;

    public override string About => "a dialog of 100 objects from its template to its first frame";

    public override void Prepare()
    {
        host = new HeadlessHost();
        parent = new Node("parent") { Size = new System.Numerics.Vector2(375, 812) };
        host.App.Templates.Register("dialog", static dialog =>
        {
            for (var row = 0; row < 11; row++)
            {
                var line = new Node("line", dialog);
                line.Add<HorizontalGroup>();
                for (var cell = 0; cell < 4; cell++)
                {
                    new Node("icon", line).Add<Image>().Color = Color.Black;
                    new Node("name", line).Add<Label>().Text = "Gift";
                }
            }
        });
    }

    public override void Run()
    {
        // Removes the copy of the run before; otherwise the dialogs would pile up and each frame
        // would have more to do.
        parent.DestroyChildren();
        host.App.Templates.Make("dialog", parent);
        host.Step();
    }

    public override void CleanUp() => host.Dispose();
}
