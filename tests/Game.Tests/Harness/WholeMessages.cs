namespace Xunit;

/// <summary>Assertions that tell every message whole; the library's own cut each after 50 letters.</summary>
internal static class WholeMessages
{
    extension(Assert)
    {
        /// <summary>There is nothing to complain of.</summary>
        public static void None<T>(IEnumerable<T> complaints) =>
            Assert.Errors(0, [.. complaints.Select(static complaint => $"{complaint}")]);

        /// <summary>So many errors were announced, and no other number came.</summary>
        public static void Errors(int expected, IReadOnlyCollection<string> errors)
        {
            if (errors.Count != expected)
                Assert.Fail($"{errors.Count} messages instead of {expected}:\n{string.Join('\n', errors)}");
        }
    }
}
