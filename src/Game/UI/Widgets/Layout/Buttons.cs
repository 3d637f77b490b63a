namespace LumoGame
{
    /// <summary>A button that lets taps through where its picture is clear.</summary>
    [StandsReady]
    public sealed class TransparentButton : Button
    {
        /// <summary>How opaque the picture must be to be pressed.</summary>
        public float alpha = .5f;

        protected override void OnCreated()
        {
            if (Get<Image>() is { } image) image.TouchAlpha = alpha;
        }
    }

    /// <summary>Fits an effect that wipes over the screen to the canvas's height.</summary>
    [StandsReady]
    public sealed class WipesAdapter : Component
    {
        private Vector2 _DefaultLocalScale;

        protected override void OnEnabled()
        {
            if (_DefaultLocalScale == Vector2.Zero) _DefaultLocalScale = Node.LocalScale;
            if (Node.FindUp<Canvas>() is { } canvas)
                Node.LocalScale = _DefaultLocalScale * Screen.ReferenceHeight / canvas.Topmost.Node.Height;
        }
    }
}

namespace Common
{
    /// <summary>Lets the button beside it shrink while it is pressed.</summary>
    [StandsReady]
    public sealed class ButtonScale : Component
    {
        protected override void OnStarted()
        {
            if (Get<Button>() is { } button) button.PressLook = PressLook.Shrink;
        }
    }
}
