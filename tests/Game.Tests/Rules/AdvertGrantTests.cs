using System.Reflection;
using System.Text.RegularExpressions;
using Game.Tests.Ads;

namespace Game.Tests.Rules;

/// <summary>
/// What a film pays is granted wherever the player is by then, so a grant may not ask whether its screen still stands.
/// </summary>
public sealed partial class AdvertGrantTests
{
    /// <summary>
    /// The coins' pack is offered only to whoever has bought, and she gets no such gifts any more; scripts ask for the
    /// other.
    /// </summary>
    private static readonly string[] NeverOffered =
        [nameof(AdsTuKey.AD_coin_pack_free), nameof(AdsTuKey.AD_bonus_coin)];

    /// <summary>Its moves are for the level that waits beneath the dialog, which can't be left before.</summary>
    private static readonly string[] NeverElsewhere = [nameof(AdsTuKey.AD_level_get_step)];

    private static readonly IReadOnlyList<string> Sources =
        [.. Code.Files.Where(static file => file.Contains("/Game/")).Select(File.ReadAllText)];

    [Fact]
    public void No_grant_hangs_on_an_open_form()
    {
        var grants = Sources.SelectMany(static code => Grants(code)).ToList();
        Assert.InRange(grants.Count, 20, 100);
        Assert.DoesNotContain(grants, static grant => FormState().IsMatch(grant));
    }

    [Theory]
    [InlineData("ads.ShowRewardedAD(Key, WhileOpen(() => Pay()))", true)]
    [InlineData("price.AskAd(Key, () => { if (!Usable) return []; return Pay(2); })", true)]
    [InlineData("price.AskAd(Key, Pay, InOpenForm(Close)); List<RewardItem> Pay() { return Usable ? [] : []; }", true)]
    [InlineData("price.AskAd(Key, Pay, InOpenForm(Close)); List<RewardItem> Pay() => Give(a, b);", false)]
    public void The_check_reads_the_grant_and_not_the_showing(string code, bool refused) =>
        Assert.Equal(refused, FormState().IsMatch(Grants(code).Single()));

    [Fact]
    public void Every_placement_is_watched_to_its_end_on_another_page()
    {
        var tried = typeof(FilmsElsewhereTests).GetMethods()
            .SelectMany(static test => test.GetCustomAttributes<InlineDataAttribute>())
            .Select(static row => row.GetData(null!).Single()[0]).ToHashSet();
        var offered = Sources.Where(static code => Asked().IsMatch(code))
            .SelectMany(static code => Placement().Matches(code)).Select(static match => match.Groups[1].Value)
            .Except([.. NeverOffered, .. NeverElsewhere]);
        Assert.All(offered, name => Assert.Contains(typeof(AdsTuKey).GetField(name)!.GetValue(null)!, tried));
    }

    /// <summary>The second argument of each request; where that is a method's name, the method too.</summary>
    private static IEnumerable<string> Grants(string code) => Asked().Matches(code)
        .Select(match => Arguments(code, match.Index + match.Length)).Where(static arguments => arguments.Count > 1)
        .Select(arguments => arguments[1].Trim())
        .Select(grant => grant + Regex.Match(code, $@"List<RewardItem> {Regex.Escape(grant)}\(.*?(\n    }}|;\n|$)",
            RegexOptions.Singleline).Value);

    private static List<string> Arguments(string code, int from)
    {
        var (depth, start, arguments) = (0, from, new List<string>());
        for (var at = from; depth >= 0; at++)
        {
            if ("([{".Contains(code[at])) depth++;
            else if (")]}".Contains(code[at])) depth--;
            if (depth > 0 || (depth == 0 && code[at] != ',')) continue;
            arguments.Add(code[start..at]);
            start = at + 1;
        }
        return arguments;
    }

    [GeneratedRegex(@"\.(ShowRewardedAD|AskAd|SetTuAndLisenter)\(")]
    private static partial Regex Asked();

    [GeneratedRegex(@"\b(WhileOpen|InOpenForm|Usable|Available|ActiveAndEnabled|ActiveInTree)\b|\bAlive\(")]
    private static partial Regex FormState();

    [GeneratedRegex(@"AdsTuKey\.(AD_[a-z]\w*)")]
    private static partial Regex Placement();
}
