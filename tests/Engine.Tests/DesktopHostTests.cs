using Engine.Desktop;

namespace Engine.Tests;

public class DesktopHostTests
{
    [Fact]
    public void A_program_that_was_taken_out_of_its_folder_doesnt_start_with_nameless_buttons()
    {
        string data = Path.Combine(typeof(DesktopHostTests).Assembly.Location, "data"); // below a file none can be made
        Assert.Equal(2, DesktopHost.Run("Spider", ["--no-window", "--data", data], _ => Assert.Fail("It has started"))); // no content lies beside the tests
    }
}
