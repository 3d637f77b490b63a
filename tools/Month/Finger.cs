namespace Tools;

/// <summary>Taps what can be seen and answers.</summary>
internal sealed class Finger(PlayedGame game)
{
    private App App => game.App;

    /// <summary>The first of these that is shown and answers.</summary>
    public Node? Answering(params IEnumerable<string> names) =>
        names.SelectMany(App.AllShown).FirstOrDefault(Script.IsWithinReach);

    public static bool Reaches(Node? node) => node.Alive() && node.ActiveInTree && Script.IsWithinReach(node);

    public void Tap(Node node) => Tap(HeadlessHost.MiddleOf(node), node.Name);

    public void Tap(Vector2 pixel, string name)
    {
        game.Note($"tap {name}");
        game.Host.PushTap(pixel);
    }
}
