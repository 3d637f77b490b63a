/*
 * Times the fetch of a dialog's layout by a Templates that Run makes anew, so none read earlier
 * can serve.
 */
namespace Tools;

internal sealed class ReadLayout : Benchmark
{
    private HeadlessHost host = null!;

    public override string About => "the first use of a dialog: its layout read and bound";

    public override void Prepare() => host = new HeadlessHost();

    public override void Run() => new Templates(host.App).Get("gallery/dialog");

    public override void CleanUp() => host.Dispose();
}
