namespace LumoGame;

/// <summary>A shop's little film. The events of its clips are the names of sounds, but for the punch line.</summary>
public sealed class Advert : Component
{
    private const string PunchLine = "punch";

    public Figure Keeper = null!;

    public void Greet()
    {
        Keeper.Play("wave");
        Keeper.Queue("idle");
    }

    protected override void OnStarted()
    {
        foreach (var animator in Node.FindAll<Animator>()) animator.Marked += OnMarked;
    }

    private void OnMarked(string mark)
    {
        if (mark == PunchLine) Keeper.Face = "happy";
        else SoundManager.instance.PlaySound(mark);
    }
}
