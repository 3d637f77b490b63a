namespace LumoGame;

/// <summary>Steps of the floor at a tap, while the test mode is on.</summary>
public sealed class MergeTestButtons : Component
{
    public Button Btn_TestUpdateLevel = null!, Btn_TestFullLevel = null!;

    protected override void OnCreated()
    {
        Btn_TestUpdateLevel.Clicked.Add(ScreenCommands.Step);
        Btn_TestFullLevel.Clicked.Add(ScreenCommands.Complete);
    }

    protected override void OnEnabled() =>
        Btn_TestUpdateLevel.Node.Active = Btn_TestFullLevel.Node.Active = TestConfig.ShowTestButton;
}
