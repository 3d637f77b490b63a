/*
 * Runs the command named by the first argument, or help without one, and exits with its result, or
 * with 2 for an unknown name or wrong usage.
 */
using Tools;

var name = args.FirstOrDefault("help");
if (Command.All.FirstOrDefault(command => command.Name == name) is not { } command)
{
    Console.Error.WriteLine(
        $"There is no command \"{name}\"{Spelling.Guess(name, Command.All.Select(static known => known.Name))} "
            + "\"help\" lists them all.");
    return 2;
}
try
{
    return command.Run(args.Length > 0 ? args[1..] : []);
}
catch (Exception usage) when (usage is Usage or FormatException)
{
    Console.Error.WriteLine($"{usage.Message}\nUsage: tools {command.Name} {command.Arguments}");
    return 2;
}
