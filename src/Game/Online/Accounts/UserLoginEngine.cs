namespace LumoGame;

/// <summary>Signs the player in.</summary>
[NotBuilt]
public sealed class UserLoginEngine : MonoSingleton<UserLoginEngine>
{
    public void InitInstance() { }

    public void Login(int type, int sourceType, Action? action) => action?.Invoke();
}
