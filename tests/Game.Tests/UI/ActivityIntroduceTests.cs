/*
 * Opens the Townlet introduction twice in one game and leaves it by its button each time, so a
 * form or callback left over from the first round would spoil the second.
 */
namespace Game.Tests;

public sealed class ActivityIntroduceTests : HomeGame
{
    [Fact]
    public void An_event_is_presented_and_left_by_its_button()
    {
        var closed = 0;
        for (var round = 1; round <= 2; round++)
        {
            GameEntry.UI.OpenUIForm((int)UIFormType.ActivityIntroduceDialog,
                new ActivityIntroduceDialog.DialogData(ActivityIntroduceDialog.ActivityIntroduceEnum.Townlet,
                    () => closed++));
            Host.Run(.3f);
            var dialog = GameEntry.UI.GetForms<ActivityIntroduceDialog>().Single();
            // The button is still hidden .3 seconds in, while the picture is fading in.
            Assert.False(dialog.tapToContinueBtn.Node.ActiveInTree);
            Host.Run(1.6f);
            Assert.Equal((1f, "30763".ToLocalizedString()), (dialog.image.Alpha, dialog.nameText.Text));
            var place = dialog.tipsTrans.Node.LocalPosition.X;
            Assert.Equal(0, place, .01);
            Host.Tap(dialog.tapToContinueBtn.Node);
            Host.Run(.1f);
            // Equality with the round means one callback per opening, neither lost nor doubled.
            Assert.Equal(round, closed);
        }
    }
}
