namespace MatchGame.Common;

/// <summary>An object with a picture for each of its layers.</summary>
public abstract class StagedBox : MultiTile
{
    /// <summary>Its picture after each number of hits.</summary>
    public Sprite[] changeSprites = [];

    protected sealed override void PostProcess() => Layers = changeSprites.Length;

    protected sealed override void UpdateUI() => sprite.Sprite = changeSprites[HitsTaken];
}

public sealed class SafeBox : StagedBox;

/// <summary>Monsters live in it, and take the cells around when it breaks.</summary>
public sealed class Bush : StagedBox
{
    /// <summary>Long enough for the explosion that broke it to be over, which would hit the monsters too.</summary>
    private const float BubbleTime = .01f;

    private const float MonsterDelay = 1;

    protected override void OnBroken()
    {
        base.OnBroken();
        scene.fxPool["bushBubblePool"].Play(Node.WorldPosition);
        if (parts is not [var first, _, _, var last, ..]) return;
        var (start, end, center) = (new Cell(first.x - 1, first.y - 1), new Cell(last.x + 1, last.y + 1),
            new Vector2(first.x + .5f, first.y + .5f));
        scene.attempt.After(BubbleTime,
            () => scene.CreateMonster(start, end, center, MonsterDelay, Node.WorldPosition));
    }
}

/// <summary>Once broken, it floats open over the board until that is quiet enough for what it throws.</summary>
public abstract class ThrowingBox : StagedBox
{
    /// <summary>Above all pieces and curtains, and under what it throws.</summary>
    private const int FloatingOrder = 94;

    protected sealed override void OnBroken()
    {
        for (var count = 0; count < Worth; count++) scene.gameState.AddSpecialBlock(type);
        var goal = scene.gameUi.goalUi.GetGoalUiElement(type);
        if (goal.Alive()) goal.Await(scene.gameState, Worth);
        scene.AddFlagCount(Flag.UpdateGoals);
        scene.fxPool[hitEffects[^1]].Play(Node.WorldPosition);
        SetOrder(FloatingOrder);
        Play("Rise");
        Throw(() =>
        {
            Vanish();
            if (goal.Alive()) goal.Receive(Worth);
            scene.EndGoalFlight();
        });
    }

    protected abstract void Throw(Action thrown);
}

public sealed class PearlBox : ThrowingBox
{
    protected override void Throw(Action thrown) => scene.SpawnMultiPearlAsync(Node.WorldPosition, thrown);
}

public sealed class PlushtoyBox : ThrowingBox
{
    protected override int Worth => 2;

    protected override Sprite? FlyingPicture => sprite.Sprite;

    protected override void Throw(Action thrown) => scene.SpawnPlushToys(parts, thrown);
}
