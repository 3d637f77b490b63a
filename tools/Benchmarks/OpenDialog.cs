using Engine;
using LumoGame;

namespace Tools;

internal sealed class OpenDialog : Benchmark
{
    private HeadlessHost host = null!;

    public override string About => "opens and closes a dialog whose template is loaded";

    public override void Prepare()
    {
        host = new HeadlessHost();
        GameStart.Run();
    }

    public override void Run()
    {
        UICommonDialog.Ask(CommonDialogData.Create("Shall we?", "Yes", null, "No", () => { }));
        host.Step();
        GameEntry.UI.GetAllLoadedUIForms().Select(form => form.Logic).OfType<UICommonDialog>().First().OnCancel();
    }

    public override void CleanUp() => host.Dispose();
}

internal sealed class StartGame : Benchmark
{
    public override string About => "starts the game and loads everything that it needs before the first scene";

    public override void Run()
    {
        using var host = new HeadlessHost();
        GameStart.Run();
        while (!AppUtility.IsAppInitialized) host.Step();
    }
}
