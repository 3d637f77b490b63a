namespace LumoGame;

[NotBuilt]
public sealed class TownletManager : MonoSingleton<TownletManager>
{
    public void Init() { }

    public void UnlockTheme(int id) { }

    public bool TryGetNewPlayerGuide(out int step)
    {
        step = 0;
        return false;
    }

    public void FinishNewPlayerGuide(int step) { }
}
