namespace LumoGame;

/// <summary>A scene in a reward popup's layout that plays before the rewards appear.</summary>
public abstract class RewardPrelude : Component
{
    public abstract void Play(Action done);
}
