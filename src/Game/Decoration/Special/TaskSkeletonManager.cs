namespace LumoGame;

/// <summary>Dresses and plays the figure that is the whole scene of a task.</summary>
public abstract class TaskSkeletonManager : Component
{
    protected const int TaskTrack = 0, IdleTrack = 1;

    private const string Idle = "idle";

    public Figure skeletonGraphic = null!;

    /// <summary>The look is given by the story, and not taken from the player's record.</summary>
    public bool isStoryMode;

    /// <summary>The task's own animation has ended; the idle loop never counts.</summary>
    [RuntimeOnly]
    public Action? SkeletonAniamtionCompletionAction { get; set; }

    /// <summary>The skins that make up the scene, from below.</summary>
    public IReadOnlyList<string> Shown { get; private set; } = [];

    protected static UserProxy Player => ProxyManager.userProxy;

    protected static CharacterModel Saved => Player.Model.CurrentCharacter;

    public void ShowSkeletonObj(bool show) => skeletonGraphic.Node.Active = show;

    /// <summary>Without such an animation the task ends at once.</summary>
    public void StartAnimation(string animationName, string animationSkinPath)
    {
        Show([.. Shown, animationSkinPath]);
        skeletonGraphic.Play(animationName, loop: false, TaskTrack, SkeletonAnimationCompletion);
    }

    /// <summary>Takes back what earlier animations have left.</summary>
    public void Rewind()
    {
        skeletonGraphic.ClearTracks();
        skeletonGraphic.Play(Idle, loop: true, IdleTrack);
    }

    protected virtual void SkeletonAnimationCompletion() => SkeletonAniamtionCompletionAction?.Invoke();

    /// <summary>Names that the figure lacks are left out.</summary>
    protected void Show(IEnumerable<string?> skins)
    {
        if (skeletonGraphic.Data is not { } data) return;
        Shown = [.. skins.OfType<string>().Where(name => data.FindSkin(name) is not null)];
        skeletonGraphic.Skin = data.Combine(Shown);
    }
}

/// <summary>A scene whose figure is named by a row of the table.</summary>
public abstract class SpecialSkeletonManager : TaskSkeletonManager
{
    protected string DefaultSkin { get; private set; } = "";

    public virtual void Init(int SpecialSkeletonId)
    {
        var row = GameEntry.DataTable.Row<DRSpecialTaskSkeleton>(SpecialSkeletonId);
        skeletonGraphic.Data = row is null ? null : Node.App.Figures.Find($"art/{row.SkeletonAssetName}");
        if (row is null || skeletonGraphic.Data is null)
        {
            Log.Error($"The scene {SpecialSkeletonId} of a special task has no figure.");
            return;
        }
        ShowSkeletonObj(true);
        Rewind();
        Show([DefaultSkin = row.DefaultSkin]);
        skeletonGraphic.Play(row.DefaultAnimation, loop: false, TaskTrack);
        var figure = skeletonGraphic.Node;
        (figure.AnchoredPosition, figure.LocalScale) = (row.Position.AsVector2(), row.Scale.AsVector2());
    }
}
