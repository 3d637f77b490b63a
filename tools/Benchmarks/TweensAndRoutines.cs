/*
 * Measures one Step of a host that is loaded with tweens and routines. Prepare creates them after
 * the host and starts them all, so that Run is nothing but the step.
 */
namespace Tools;

internal sealed class TweensAndRoutines : Benchmark
{
    private HeadlessHost host = null!;

    public override string About => "a frame with 10,000 tweens and 5,000 routines";

    public override void Prepare()
    {
        host = new HeadlessHost();
        var owner = new Node("owner").Add<Owner>();
        for (var i = 0; i < 10_000; i++) new Node("moved").MoveTo(new System.Numerics.Vector2(1, 1), 1000);
        for (var i = 0; i < 5_000; i++) owner.Run(Forever());
    }

    public override void Run() => host.Step();

    public override void CleanUp() => host.Dispose();

    /// <summary>
    /// Yields without end, so the number of routines stays the same from Run to Run.
    /// </summary>
    private static IEnumerator<Wait> Forever()
    {
        while (true) yield return Wait.Frame;
    }

    private sealed class Owner : Component;
}
