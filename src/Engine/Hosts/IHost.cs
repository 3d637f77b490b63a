namespace Engine;

public enum PointerAct { Press, Move, Release }

/// <summary>What a script needs of whoever runs a game, with a window or without.</summary>
public interface IHost
{
    App App { get; }

    /// <summary>The next frame finds a tap on that pixel.</summary>
    void PushTap(Vector2 pixel);

    /// <summary>A part of a drag, which may lead out of the picture.</summary>
    void PushPointer(PointerAct act, Vector2 pixel);

    /// <summary>The next frame finds that key struck.</summary>
    void PushKey(Key key);

    /// <summary>Saves the next picture, and tells whether it shows anything.</summary>
    void Shoot(string path, Action<bool> done);
}
