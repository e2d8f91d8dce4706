/*
 * Tests that a ConsoleLog survives a console that throws: Console.Error is replaced by a writer
 * that fails, and the log must neither pass the exception on nor forget to count the error.
 */
using Engine.Desktop;
using Engine.Machine;

namespace Engine.Tests;

/// <summary>The console belongs to the whole process, so this test runs alone.</summary>
[Collection(nameof(SdlWindowTests))]
public class ConsoleLogTests
{
    [Fact]
    public void A_console_that_cannot_be_written_stops_nothing()
    {
        TextWriter console = Console.Error;
        var log = new ConsoleLog();
        try
        {
            foreach (Exception error in (Exception[])[new IOException(), new UnauthorizedAccessException()])
            {
                Console.SetError(new Broken(error));
                log.Write(LogLevel.Error, "still counted");
            }
        }
        finally
        {
            // The replacement holds for the whole process, so the old writer returns even when the
            // test fails.
            Console.SetError(console);
        }
        Assert.Equal(2, log.Errors);
    }

    private sealed class Broken(Exception error) : StringWriter
    {
        public override void WriteLine(string? text) => throw error;
    }
}
