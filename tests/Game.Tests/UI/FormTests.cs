/*
 * Tests the life of forms: queueing, reuse, depth, fading, timed overlays and the callbacks they
 * give. The constructor registers plain dialogs as templates for three form types and a table that
 * knows those three, then goes home, so the queue tests run on dialogs without behaviour of their
 * own. Requests go through UI or UIManager, and time passes only when the host is stepped or run.
 * The Open property tells which of the three are showing.
 */
namespace Game.Tests;

/// <summary>
/// Opening by id, waiting, closing and depth. The exclusive forms are built here, on rows of the real table.
/// </summary>
public sealed class FormTests : IDisposable
{
    private const string IsOver = "It is over.";

    private const UIFormType First = UIFormType.QuitGameDialog, Second = UIFormType.ActivityRewardDialog,
        Third = UIFormType.LevelGoalDialog;

    private readonly GameHost game;

    /// <summary>
    /// xUnit creates the class anew for each test case, so each starts with its own game and an
    /// empty queue.
    /// </summary>
    public FormTests()
    {
        game = new GameHost();
        foreach (var form in (UIFormType[])[First, Second, Third])
        {
            var prefab = AssetUtility.GetUIPrefab(form.ToString());
            // Templates are keyed by the path without its leading "Assets/GameMain/" and trailing
            // ".prefab", hence the slice.
            game.App.Templates.Register(prefab["Assets/GameMain/".Length..^".prefab".Length],
                node => node.Add<PlainDialog>());
        }
        AssetTable.RegisterProvider(new Forms());
        game.GoHome();
    }

    private static UIComponent UI => GameEntry.UI;

    /// <summary>
    /// Records what it was opened with and how many frames it has lived, and can be told to fail.
    /// </summary>
    private sealed class PlainDialog : BaseDialog
    {
        public object? Data { get; private set; }

        public bool Fails { get; set; }

        public int Frames { get; private set; }

        protected override void OnOpen(object? userData)
        {
            Data = userData;
            base.OnOpen(userData);
            // Closes while it is still being opened, like a dialog that finds it has nothing to
            // show.
            if (userData is IsOver) Close(ignoreFade: true);
        }

        protected override void OnUpdate(float elapseSeconds, float realElapseSeconds)
        {
            // Throws before counting, so a failing frame is not included in Frames.
            if (Fails) throw new InvalidOperationException("broken");
            Frames++;
        }
    }

    private sealed class Forms : IAssetTableProvider
    {
        /// <summary>
        /// Other ids get null, which makes them forms without a row.
        /// </summary>
        public AssetInfo? AssetInfoByAssetID(int id) => (UIFormType)id is First or Second or Third
            ? new AssetInfo(id, ((UIFormType)id).ToString(), "", "", "Assets/GameMain/Resources/Prefabs/UI",
                AssetExtension.prefab)
            : null;

        public int CountOfAssetInfo() => 3;

        public void Reload() { }
    }

    /// <summary>
    /// Ignores other forms that home may have opened, so the tests can compare exact text.
    /// </summary>
    private static string Open =>
        string.Join(" ", UI.ShowedUIInfo.Select(i => (UIFormType)i.uiType).Where(t => t is First or Second or Third));

    // What waits opens at the end of the frame.
    private void Close(UIFormType form)
    {
        UI.CloseUIForm(form);
        game.Host.Step();
    }

    [Fact]
    public void Exclusive_dialogs_wait_for_one_another()
    {
        Assert.True(UI.OpenUIForm(First) > 0);
        // -1 means the dialog was not opened now but has to wait for First.
        Assert.Equal(-1, UI.OpenUIForm(Second, "second"));
        // The repeated request neither queues Second again nor replaces its data: it later opens
        // with "second", and nothing follows once it is closed.
        Assert.Equal(-1, UI.OpenUIForm(Second));
        // Third was asked for last but opens before Second.
        Assert.Equal(-1, UI.OpenUIForm(Third, jumpTheQueue: true));
        Assert.Equal($"{First}", Open);
        Close(First);
        Assert.Equal($"{Third}", Open);
        Close(Third);
        Assert.Equal($"{Second}", Open);
        Assert.Equal("second", ((PlainDialog)UI.GetUIForm(Second)!).Data);
        UI.CloseUIForm(Second);
        Assert.Empty(Open);
        Assert.True(UIManager.HasNoCacheUIForm());
    }

    [Fact]
    public void A_refused_dialog_does_not_hold_up_the_next()
    {
        UI.OpenUIForm(First);
        // Placed in the queue by hand, this id has no row in the table. Closing First must pass
        // over it and reach Second in the same step.
        UI.CacheUIInfo.Add(new SingleUIInfo((int)UIFormType.Max, null));
        UI.OpenUIForm(Second);
        Close(First);
        Assert.Equal($"{Second}", Open);
    }

    [Fact]
    public void Closing_everything_opens_nothing()
    {
        UI.OpenUIForm(First);
        UI.OpenUIForm(Second);
        // Second is still waiting here; closing everything has to drop it too, rather than open it
        // in the freed place.
        UI.CloseAllLoadedUIForms();
        Assert.Empty(UI.GetAllLoadedUIForms());
        Assert.Empty(UI.ShowedUIInfo);
    }

    [Fact]
    public void An_instance_is_used_again_and_a_faded_form_shows_again()
    {
        UI.OpenUIForm(First);
        var form = UI.GetUIForm(First)!;
        form.Close();
        game.Host.Run(.5f);
        Assert.Null(UI.GetUIForm(First));
        UI.OpenUIForm(First);
        // The closed form is kept and handed out again, so its faded alpha must be back at 1.
        Assert.Same(form, UI.GetUIForm(First));
        Assert.Equal(1, form.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void What_dims_the_screen_lies_behind_the_dialog_every_time()
    {
        // The second round covers a form that is reused, where the order of siblings could have
        // changed.
        for (var i = 0; i < 2; i++)
        {
            UI.OpenUIForm(First);
            var form = UI.GetUIForm(First)!.Node;
            // The backdrop must be the sibling directly before the form, and Single also fails if
            // there are two.
            Assert.Equal(form.SiblingIndex - 1,
                form.Parent!.Children.Single(n => n.Get<Backdrop>().Alive()).SiblingIndex);
            UI.CloseUIForm(First);
        }
    }

    [Fact]
    public void What_comes_only_once_counts_as_met_when_it_was_answered()
    {
        var answers = 0;
        // First is asked for twice but is one dialog, so closing it counts one answer, not two.
        UI.OpenUIForm(First, answered: () => answers++);
        UI.OpenUIForm(First, answered: () => answers++);
        UI.OpenUIForm(Second, answered: () => answers++);
        UI.OpenUIForm(Second, answered: () => answers++);
        Assert.Equal(0, answers);
        Close(First);
        Assert.Equal(($"{Second}", 1), (Open, answers));
        // Being swept away is no answer, so Second leaves the count at 1.
        UI.CloseAllLoadedUIForms();
        // Third closes itself while opening; that does not count as answered either.
        UI.OpenUIForm(Third, IsOver, answered: () => answers++);
        Assert.Equal(("", 1), (Open, answers));
    }

    [Fact]
    public void Inner_canvases_keep_their_distance()
    {
        UI.OpenUIForm(First);
        var form = UI.GetUIForm(First)!;
        var lifted = new Node("Lifted", form.Node).Add<UIDepth>();
        lifted.order = 7;
        game.Host.Step();
        Assert.Equal(20100, form.Depth);
        // An inner canvas is drawn at the form's depth plus its own order: 20100 + 7. After the
        // refocus the form moves to 20200 and the canvas follows to 20207.
        Assert.Equal(20107, lifted.Get<Canvas>()!.Order);
        // Without queueing, Second opens above First although First is still there.
        UI.OpenUIForm(Second, isEnQueue: false);
        UI.RefocusUIForm(form.UIForm!);
        Assert.Equal(20200, form.Depth);
        Assert.Equal(20207, lifted.Get<Canvas>()!.Order);
    }

    [Fact]
    public void A_form_that_fails_does_not_stop_those_below_it()
    {
        UI.OpenUIForm(First);
        UI.OpenUIForm(Second, isEnQueue: false);
        game.App.Log.Printed = LogLevel.Off;
        ((PlainDialog)UI.GetUIForm(Second)!).Fails = true;
        game.Host.Step();
        // First lies below the failing form and still gets its one frame; the failure is logged
        // once.
        Assert.Equal((1, 1), (((PlainDialog)UI.GetUIForm(First)!).Frames, game.App.Log.Errors));
    }

    [Fact]
    public void A_dialog_pops_in_and_shrinks_away_once()
    {
        UI.OpenUIForm(First);
        var dialog = (PlainDialog)UI.GetUIForm(First)!;
        Assert.False(dialog.AnimationFinish);
        game.Host.Run(.4f);
        Assert.True(dialog.AnimationFinish);
        Assert.Equal(1, dialog.Node.Scale, 3);
        dialog.AnimaClose();
        game.Host.Run(.1f);
        // A second request in the middle of shrinking must not start the closing again.
        dialog.AnimaClose();
        game.Host.Run(.3f);
        Assert.Empty(Open);
        // The scale is restored after shrinking, since the same instance is opened again below.
        Assert.Equal(1, dialog.Node.Scale, 3);
        UI.OpenUIForm(First);
        // Closed at once while popping in; the animation must not run on and report itself
        // finished on a closed dialog.
        dialog.Close(true);
        game.Host.Run(.4f);
        Assert.False(dialog.AnimationFinish);
    }

    /// <summary>
    /// The rows fit thirteen letters a second with a minimum of two seconds: 65 / 13 = 5, while 2
    /// letters still get 2.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(26, 2)]
    [InlineData(65, 5)]
    public void A_toast_stays_until_it_is_read(int letters, int seconds)
    {
        UIManager.Toast(new string('a', letters));
        // Looks .1 seconds before the end and then .1 seconds after it.
        game.Host.Run(seconds - .1f);
        Assert.NotNull(UI.GetUIForm(UIFormType.GlobalToast));
        game.Host.Run(.2f);
        Assert.Null(UI.GetUIForm(UIFormType.GlobalToast));
    }

    [Fact]
    public void A_toast_fits_its_text()
    {
        UIManager.Toast("Hi");
        var toast = (GlobalToast)UI.GetUIForm(UIFormType.GlobalToast)!;
        Assert.Equal(toast.MinSize.X + toast.MaskLayout.Padding.Sum(Axis.Horizontal), toast.MaskTransform.Width);
    }

    [Fact]
    public void The_veil_goes_after_its_time_only()
    {
        var late = 0;
        // Closed before its second is over, this veil must not call back or lift the next one. At
        // 1.5 seconds its time would have passed, yet the second veil still stands; a final count
        // of 11 would show that both had called.
        UIManager.ShowLoading(true, 1, () => late++);
        UIManager.CloseLoading();
        UIManager.ShowLoading(false, 2, () => late += 10);
        game.Host.Run(1.5f);
        Assert.Equal((true, 0), (UIManager.IsLoading, late));
        game.Host.Run(1);
        Assert.Equal((false, 10), (UIManager.IsLoading, late));
    }

    [Fact]
    public void A_form_that_is_closed_or_without_a_row_holds_nobody_up()
    {
        // An entry without a row waits in front, and Second must still open once First is closed.
        UI.AddUIInfo((int)UIFormType.Max, null);
        UI.OpenUIForm(First);
        UI.OpenUIForm(Second);
        UI.CloseUIForm(First);
        game.Host.Step();
        Assert.Equal($"{Second}", Open);
    }

    private sealed class Question : BaseQuestionDialog;

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_question_can_be_closed_once_its_parts_stand(int parts)
    {
        game.App.Templates.Register("Question", node =>
        {
            var panel = new Node("Panel", node.Add<Question>().Node);
            for (var i = 0; i < parts; i++) _ = new Node("Part", panel);
        });
        // Opened by name and group instead of by id, so no row is needed.
        UI.OpenUIForm("Question", UIGroups.Dialog);
        var question = (Question)UI.GetUIForm("Question")!.Logic;
        // Asked to close right after opening. With three parts the form must still stand and be
        // interactable a second later; with none it must be gone or not interactable.
        question.AnimaClose();
        game.Host.Run(1);
        Assert.Equal(parts > 0, UI.HasUIForm("Question") && question.Get<CanvasGroup>()!.Interactable);
        // Closing at once works in both cases, even where the animated request was not followed.
        question.Close(true);
        Assert.False(UI.HasUIForm("Question"));
    }

    [Fact]
    public void An_input_block_that_was_closed_early_leaves_the_next_one_alone()
    {
        var ended = "";
        UIManager.BlockUser(1, () => ended += "first");
        // Closes the first block before its second is over. Its timer would end at 1, so at 1.5
        // the second block must still be there, and the first callback must never be heard.
        UI.CloseUIForm(UIFormType.BlockUserDialog);
        UIManager.BlockUser(2, () => ended += "second");
        game.Host.Run(1.5f);
        Assert.True(UI.HasUIForm(UIFormType.BlockUserDialog));
        game.Host.Run(1);
        Assert.Equal("second", ended);
    }

    [Fact]
    public void The_apology_answers_its_button_through_the_counter_above_it()
    {
        var closed = 0;
        UI.OpenUIForm(UIFormType.OppsRewardDialog, new OopsRewardDialogData(() => closed++));
        // The counter is opened after the dialog and lies above it, so the tap on ClaimButton also
        // shows that it lets input through.
        UI.OpenUIForm(UIFormType.SimpleValueAreaUI, new SimpleValueAreaUI.Data(SimpleValueAreaUI.ShowCellType.Diamond));
        var cells = game.Await<SimpleValueAreaUI>();
        Assert.Equal((false, true), (cells.CoinCurrentCell.Active, cells.DiamondCurrentCell.Active));
        game.Host.Tap("ClaimButton");
        Assert.Equal((1, false), (closed, UI.HasUIForm(UIFormType.OppsRewardDialog)));
    }

    public void Dispose() => game.Dispose();
}
