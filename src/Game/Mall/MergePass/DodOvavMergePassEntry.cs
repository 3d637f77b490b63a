namespace LumoGame;

/// <summary>The pass's button in the mall and on the merge board. It hides while the floor has no pass.</summary>
[NotBuilt]
public sealed class DodOvavMergePassEntry : Component
{
    public void Refresh(int floorId) { }

    public void SetInteractionAllowed(bool allowed) { }

    public void SetLayoutScale(float scale) => Node.Scale = scale;
}
