using GameNet;

namespace LumoGame;

public static class CommonDefine
{
    public static string GetToken() => NetManager.GetToken();

    /// <summary>
    /// Gives every later post a cookie; those of <see cref="NetManager"/> put their own in its place.
    /// </summary>
    public static void SetToken() => GameEntry.WebRequest.DefaultHeaders["Cookie"] = "auth_token=" + GetToken();
}
