namespace Tools;

internal sealed class Phrases : Command
{
    public override string About => "lists what a situation can say";

    public override int Run(string[] arguments)
    {
        foreach (var (form, about) in Vocabulary<SituationWordAttribute>.Help) Console.WriteLine($"  {form,-32} {about}");
        return 0;
    }
}
