namespace Engine;

/// <summary>Helps whoever has misspelt a name.</summary>
public static class Spelling
{
    private const int MostGuesses = 3;
    private const double LeastLikeness = .45, NearlyAsLike = .85;

    /// <summary>The end of a sentence: "; is it "level"?", or a full stop where no known name is alike.</summary>
    public static string Guess(string wrong, IEnumerable<string> known)
    {
        (string Name, double Likeness)[] guesses =
        [
            .. known.Distinct().Select(name => (name, Likeness(wrong, name)))
                .OrderByDescending(static guess => guess.Item2).Take(MostGuesses),
        ];
        var least = Math.Max(LeastLikeness, guesses.FirstOrDefault().Likeness * NearlyAsLike);
        var good = guesses.Where(guess => guess.Likeness >= least).Select(static guess => $"\"{guess.Name}\"");
        return string.Join(" or ", good) is { Length: > 0 } names ? $"; is it {names}?" : ".";
    }

    /// <summary>The share of neighbouring letters that two names have in common, the ends counted.</summary>
    private static double Likeness(string one, string other)
    {
        var (mine, others) = (Pairs(one), Pairs(other));
        return 2.0 * mine.Intersect(others).Count() / (mine.Length + others.Length);
    }

    private static string[] Pairs(string name)
    {
        var text = $" {name.ToLowerInvariant()} ";
        return [.. text.Zip(text[1..], static (a, b) => $"{a}{b}").Distinct()];
    }
}
