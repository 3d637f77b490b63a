namespace LumoGame;

/// <summary>Cuts what lies under its node to the shape of the picture beside it, which is not seen itself.</summary>
[StandsReady]
public sealed class CustomMask : Mask
{
    public CustomMask()
    {
        ByPicture = true;
        ShowPicture = false;
    }
}

/// <summary>Stands for a mask in a layout, and goes when it has no picture to cut by.</summary>
[StandsReady]
public sealed class ExampleUIMask : Component
{
    protected override void OnStarted()
    {
        if (Get<Image>()?.Sprite is null) Node.Destroy();
    }
}
