namespace LumoGame;

/// <summary>Announces special customers.</summary>
[NotBuilt]
public sealed class DodOvavGetNewNPCDialog : BaseDialog
{
    /// <param name="closeCallBack">Told whether the player wants to go to the mall.</param>
    public sealed record Data(List<int> npcIds, Action<bool> closeCallBack);
}
