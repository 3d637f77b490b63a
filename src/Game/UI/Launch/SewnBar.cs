namespace LumoGame;

/// <summary>A progress bar: the thread, and the needle that sews along it.</summary>
public sealed class SewnBar : Component
{
    public Node imgProcess = null!, shuazi = null!;

    /// <summary>The share that is sewn.</summary>
    public float Value
    {
        get;
        set
        {
            field = value;
            imgProcess.Width = imgProcess.Height + (imgProcess.Parent!.Width - imgProcess.Height) * value;
            shuazi.SetAnchoredPosX(imgProcess.Width - imgProcess.Height / 2);
        }
    }
}
