/*
 * Checks that errors and exceptions reach both the game's log and the listeners of onErrorLogged,
 * while a warning reaches no listener.
 */
namespace Game.Tests.Foundation;

public class KDRLoggerTests
{
    [Fact]
    public void Errors_and_exceptions_reach_the_log_and_the_listeners()
    {
        using var game = new HeadlessGame();
        var heard = new List<string>();
        KDRLogger.onErrorLogged += heard.Add;

        // Plain text must not pass through string formatting, where the braces would be taken for
        // a missing argument.
        KDRLogger.LogError("a {0} stays a brace");
        KDRLogger.LogErrorFormat("{0} of {1}", 1, 2);
        KDRLogger.LogException("Save", "Disk full", new IOException("outer", new InvalidOperationException("inner")));
        KDRLogger.LogWarning("only a warning");

        string[] errors = [.. game.Log.Errors];
        Assert.Equal(["a {0} stays a brace", "1 of 2"], errors[..2]);
        Assert.StartsWith("[ZQException] Save: Disk full. IOException: outer. InvalidOperationException: inner.", errors[2]);
        // Listeners get each text with a tag in front, exceptions included.
        Assert.Equal(errors.Select(text => "[ZQError] " + text), heard);
    }
}
