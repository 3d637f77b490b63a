/*
 * Prints the errors of the named asset sections, or of all sections when none is named, and then
 * their count. A single error is enough for exit code 1.
 */
namespace Tools;

internal sealed class Check : Command
{
    public override string Arguments => "[section …]";

    public override string About => "finds what is wrong in assets/, one line an error";

    public override int Run(string[] arguments)
    {
        var sections = arguments.Length == 0 ? CheckSection.All : [.. arguments.Select(CheckSection.Named)];
        var errors = 0;
        foreach (var error in sections.SelectMany(section => section.Errors()))
        {
            Console.WriteLine(error);
            errors++;
        }
        Console.WriteLine($"{errors} errors");
        return errors == 0 ? 0 : 1;
    }
}
