namespace Game.Tests;

public sealed class ActivityIntroduceTests : IDisposable
{
    private readonly GameHost game = new GameHost().GoHome();

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_event_is_presented_and_left_by_its_button()
    {
        var closed = 0;
        for (var round = 1; round <= 2; round++)
        {
            GameEntry.UI.OpenUIForm((int)UIFormType.ActivityIntroduceDialog, new ActivityIntroduceDialog.DialogData(ActivityIntroduceDialog.ActivityIntroduceEnum.Townlet, () => closed++));
            game.Host.Run(.3f);
            var dialog = GameEntry.UI.GetAllLoadedUIForms().Select(static form => form.Logic).OfType<ActivityIntroduceDialog>().Single();
            Assert.False(dialog.tapToContinueBtn.Node.ActiveInTree);
            game.Host.Run(1.6f);
            Assert.Equal((1f, "30763".ToLocalizedString()), (dialog.image.Alpha, dialog.nameText.Text));
            var place = dialog.tipsTrans.Node.LocalPosition.X;
            Assert.Equal(0, place, .01);
            game.Host.Tap(dialog.tapToContinueBtn.Node);
            game.Host.Run(.1f);
            Assert.Equal(round, closed);
        }
    }
}
