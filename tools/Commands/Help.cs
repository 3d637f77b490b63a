/*
 * Prints a line for each command in Command.All, with its arguments and its purpose.
 */
namespace Tools;

internal sealed class Help : Command
{
    public override string About => "lists the commands";

    public override int Run(string[] arguments)
    {
        foreach (var command in All) Console.WriteLine($"{$"{command.Name} {command.Arguments}",-44} {command.About}");
        return 0;
    }
}
