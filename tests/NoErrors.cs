namespace Xunit;

internal static class NoErrorsAssertion
{
    extension(Assert)
    {
        /// <summary>A failure shows the whole lines, which Assert.Empty would cut.</summary>
        public static void NoErrors(IEnumerable<string> log)
        {
            string errors = string.Join('\n', log);
            Assert.True(errors.Length == 0, errors);
        }
    }
}
