/*
 * Prints three vocabularies, each under its own title: the words of situations, the acts of
 * scripts and the commands of the console.
 */
namespace Tools;

internal sealed class Phrases : Command
{
    public override string About => "lists the words of a situation and the acts of a script";

    public override int Run(string[] arguments)
    {
        List<SituationWordAttribute>("A situation, and a script too, can say:");
        List<ActAttribute>("A script can:");
        List<CommandAttribute>("The console knows the words of a situation, and:");
        return 0;
    }

    /// <summary>
    /// The attribute type given as TMark chooses which vocabulary is listed.
    /// </summary>
    private static void List<TMark>(string title) where TMark : WordAttribute
    {
        Console.WriteLine(title);
        foreach (var (form, about) in Vocabulary<TMark>.Help) Console.WriteLine($"  {form,-32} {about}");
    }
}
