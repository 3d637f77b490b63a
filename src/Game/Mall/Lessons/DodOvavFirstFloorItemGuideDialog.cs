/*
 * Presents the coming goods in a fixed order: title, firework, items, talk, then the button. Each
 * opening resets the parts to nothing and plays one timeline, and the button's handler hands over
 * to the base dialog's answer only once that timeline has set the flag.
 */
namespace LumoGame;

/// <summary>What the reception is about to get.</summary>
public sealed class DodOvavFirstFloorItemGuideDialog : LessonDialog
{
    private const float PartTime = .24f, Pause = .08f;

    public Button Btn_Continue = null!;
    public Node Title = null!, Items = null!, Talk = null!, Firework = null!;
    public Image Face = null!;

    private bool canContinue;

    public sealed record DialogData(Action? OnConfirm) : LessonData(OnConfirm);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Continue.Clicked.Add(() =>
        {
            if (canContinue) Answer();
        });
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        DodOvavSound.Play(DodOvavSound.GuideRewardPopup);
        Face.Sprite = MallArt.Portrait(MallFigures.KeeperOf(DodOvavManager.ReceptionFloorId)?.Avatar ?? "");
        // Also needed on a second opening, when the flag and the firework may still be on from the
        // last one.
        canContinue = Firework.Active = false;
        Title.Scale = Items.Scale = Talk.Scale = Btn_Continue.Node.Scale = 0;
        // Taps count from just before the button starts to grow, not from when it has its full
        // size.
        Timeline().Append(Pop(Title)).Wait(Pause).Call(() => Firework.Active = true)
            .Append(Pop(Items)).Append(Pop(Talk)).Wait(Pause).Call(() => canContinue = true)
            .Append(Pop(Btn_Continue.Node));
    }

    private static Tween Pop(Node part) => part.ScaleTo(1, PartTime).Ease(Ease.OutBack);
}
