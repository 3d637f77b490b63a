namespace Engine;

/// <summary>Moves by itself: with the game's time, or with real time, which never stands still.</summary>
public interface IMoving
{
    bool RealTime { get; set; }
}
