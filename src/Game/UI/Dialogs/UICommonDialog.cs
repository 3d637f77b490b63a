/*
 * Puts a question with a confirm button and an optional cancel button to the player. A caller
 * fills a pooled CommonDialogData through Create and passes it to Ask, which opens the form with
 * it as user data. OnOpen writes its texts to the labels, and either button ends in Answer, which
 * runs the callback, closes the form and gives the data back to the pool. The data thus serves one
 * question, and the caller must not use it afterwards. DialogParams is a separate carrier, read by
 * UIExtension.
 */
namespace LumoGame;

/// <summary>What a common dialog says and does.</summary>
public sealed class CommonDialogData : IReference
{
    public string? Context { get; private set; }

    public string? Confirm { get; private set; }

    public string? Cancel { get; private set; }

    public Action? ConfirmEvent { get; private set; }

    public Action? CancelEvent { get; private set; }

    public static CommonDialogData Create(string context, string confirm, Action? confirmEvent, string? cancel = null,
        Action? cancelEvent = null)
    {
        // A pooled instance may have served before, so all five properties are set here, the
        // optional ones to null if left out.
        var data = ReferencePool.Acquire<CommonDialogData>();
        data.Context = context;
        data.Confirm = confirm;
        data.ConfirmEvent = confirmEvent;
        data.Cancel = cancel;
        data.CancelEvent = cancelEvent;
        return data;
    }

    public void Clear()
    {
        Context = Confirm = Cancel = null;
        ConfirmEvent = CancelEvent = null;
    }
}

/// <summary>A question with one or two answers.</summary>
public sealed class UICommonDialog : GuiForm
{
    public const string AssetName = "UICommonDialog";

    public Label m_ContextText = null!, m_ConfirmText = null!, m_CancelText = null!;
    public Button m_ConfirmGo = null!, m_CancelGo = null!;
    private CommonDialogData? m_DialogData;

    /// <summary>False when its own layout is among what can't be loaded.</summary>
    public static bool CanAsk => App.Current.Templates.IsSound(AssetUtility.GetUIPrefab(AssetName));

    /// <summary>Asks above everything else; it needs no table, so it can ask while the game starts.</summary>
    public static void Ask(CommonDialogData data) =>
        GameEntry.UI.OpenUIForm(AssetUtility.GetUIPrefab(AssetName), UIGroups.Over, userData: data);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        m_ConfirmGo.Clicked.Add(OnConfirm);
        m_CancelGo.Clicked.Add(OnCancel);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        m_DialogData = (CommonDialogData?)userData;
        if (m_DialogData is null)
        {
            Log.Error("UICommonDialog Open Fail data is null");
            GameEntry.UI.CloseUIForm(this);
            return;
        }
        m_ContextText.Text = m_DialogData.Context ?? "";
        m_ConfirmText.Text = m_DialogData.Confirm ?? "";
        // The callback decides, not the text: a Cancel text without a CancelEvent leaves one
        // button.
        m_CancelGo.Node.Active = m_DialogData.CancelEvent is not null;
        if (m_CancelGo.Node.Active) m_CancelText.Text = m_DialogData.Cancel ?? "";
    }

    public void OnConfirm() => Answer(m_DialogData?.ConfirmEvent);

    public void OnCancel() => Answer(m_DialogData?.CancelEvent);

    /// <summary>
    /// The callback runs while the form is still open and its data still held. Closing goes
    /// straight to the UI component, without the fade of GuiForm.Close. With the field cleared, a
    /// later click finds no callback and releases nothing, so the data goes back to the pool once.
    /// </summary>
    private void Answer(Action? answer)
    {
        answer?.Invoke();
        GameEntry.UI.CloseUIForm(this);
        if (m_DialogData is { } data) ReferencePool.Release(data);
        m_DialogData = null;
    }
}

/// <summary>What a question to the player looks like, and what its buttons do.</summary>
public sealed class DialogParams
{
    public int Mode { get; set; }
    public string Title { get; set; } = "";
    public string Message { get; set; } = "";
    public bool PauseGame { get; set; }
    public string ConfirmText { get; set; } = "";
    public Action<object?>? OnClickConfirm { get; set; }
    public string CancelText { get; set; } = "";
    public Action<object?>? OnClickCancel { get; set; }
    public string OtherText { get; set; } = "";
    public Action<object?>? OnClickOther { get; set; }
    /// <summary>
    /// OpenNativeDialog passes this to OnClickConfirm.
    /// </summary>
    public string UserData { get; set; } = "";
}
