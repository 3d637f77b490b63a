namespace LumoGame;

/// <summary>Makes its button sign the player in, and shows it only while nobody is.</summary>
public sealed class FbLoginCell : Component
{
    /// <summary>Where the button stands, for analytics.</summary>
    public int SourceType = UserLoginEngine.FromCell;

    /// <summary>Shown in the button's place for a player who is signed in.</summary>
    public Node? SignedIn;

    protected override void OnCreated() =>
        EventManager.Instance.AddEventListener(Constant.Event.UserLoginStatusChanged, OnStatusChanged);

    protected override void OnStarted()
    {
        Get<Button>()!.Clicked.Add(() =>
            UserLoginEngine.Instance.Login(LoginEngineType.LoginEngineTypeFaceBook, SourceType, Refresh));
        Refresh();
    }

    protected override void OnDestroyed() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.UserLoginStatusChanged, OnStatusChanged);

    private void OnStatusChanged(object?[]? args) => Refresh();

    private void Refresh()
    {
        if (!this.Alive()) return;
        Node.Active = ProxyManager.userProxy is not { IsLoginUser: true };
        if (SignedIn.Alive()) SignedIn.Active = !Node.Active;
        if (Node.ActiveInTree) TLog.login_impression(FacebookLoginManager.TypeText, SourceType);
    }
}
