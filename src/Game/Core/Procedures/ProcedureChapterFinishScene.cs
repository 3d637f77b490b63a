/*
 * Entering hides the launch background, and IsStarted stays false until StartGame is called;
 * nothing here resets it.
 */
namespace LumoGame;

/// <summary>The scene that ends a chapter.</summary>
public sealed class ProcedureChapterFinishScene : ProcedureBase
{
    public bool IsStarted { get; private set; }

    public void StartGame() => IsStarted = true;

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        LaunchUI.Instance.HideLanuchBg();
    }
}
