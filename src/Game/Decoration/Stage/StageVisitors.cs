namespace LumoGame;

/// <summary>People who come by to say something, and stand beside whoever is on the stage.</summary>
public static class StageVisitors
{
    private const float Distance = 1.3f;

    private static readonly PerGame<List<MixAndMatchSkinBaseManager>> present = new(() => []);

    /// <summary>
    /// Finds somebody of the cast on the stage, or brings her on: as she is dressed now, or in a look of the cast. None
    /// for those who have no figure, and where there is no stage.
    /// </summary>
    public static MixAndMatchSkinBaseManager? Call(string person, string look)
    {
        if (DressUpHelper.OnStage is { } main && main.person == person) return main;
        var visitors = present.Value;
        visitors.RemoveAll(static visitor => !visitor.Alive());
        if (visitors.Find(visitor => visitor.person == person) is { } known) return known;
        if (HomeBg.Instance is not { } home || StoryCast.RowOf($"Figures/{person}") is not { } row) return null;
        var visitor = home.Node.App.Templates.Make(row.PrefabPath, home.Wings).Get<MixAndMatchSkinBaseManager>()!;
        Dress(visitor, look);
        var side = visitors.Count % 2 == 0 ? -Distance : Distance;
        DressUpHelper.PutOnStage(visitor);
        DressUpHelper.Place(visitor, row.PrefabPos + new Vector3(side, 0, 0), row.PrefabScale);
        visitor.SetOnStage(false, atOnce: true);
        visitor.SetOnStage(true);
        visitors.Add(visitor);
        // Whoever is there stands around the middle.
        CameraManager.Instance?.LeanTo(visitors.Count % 2 == 0 ? 0 : side / 2);
        return visitor;
    }

    public static void Leave()
    {
        foreach (var visitor in present.Value.Where(static visitor => visitor.Alive()))
        {
            visitor.SetOnStage(false);
            visitor.After(MixAndMatchSkinBaseManager.EntranceTime, visitor.Node.Destroy);
        }
        present.Value.Clear();
        CameraManager.Instance?.LeanTo(0);
    }

    private static void Dress(MixAndMatchSkinBaseManager visitor, string look)
    {
        var cast = new StoryCast(static fault => Log.Error(fault));
        var (character, status) = cast.Appear(visitor.person, look, "neutral", "idle");
        StoryActor.Wear(visitor, character.FindStatus(status), look: null, baseSkin: null);
    }
}
