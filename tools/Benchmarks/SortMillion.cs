namespace Tools;

/// <summary>The fixed loop that makes figures of different machines comparable.</summary>
internal sealed class SortMillion : Benchmark
{
    private readonly int[] numbers = new int[1_000_000];

    public override string About => "sorts a million seeded integers";

    public override void Run()
    {
        var random = new Random(1);
        for (var i = 0; i < numbers.Length; i++) numbers[i] = random.Next();
        Array.Sort(numbers);
    }
}
