using System.Reflection;
using System.Runtime.InteropServices;
using Engine.Files;

namespace Game.Tests.EngineServices;

public class SoundContentTests
{
    private const int HeaderLength = 44;

    [Fact]
    public void Every_moment_has_a_sound_that_neither_clicks_nor_clips()
    {
        var shipped = new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), Path.GetTempPath());
        using var game = new HeadlessGame(files: new MemoryFiles(shipped));
        SpiderAudioHooks hooks = game.Add(new SpiderAudioManager { settings = new() }).audioHooks;

        IEnumerable<KDRAudioHook> all = typeof(SpiderAudioHooks).GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Select(field => field.GetValue(hooks)).SelectMany(value => value as KDRAudioHook[] ?? (value is KDRAudioHook hook ? [hook] : []));
        Assert.All(all, hook => Assert.True(hook.clip!.Seconds > 0.05f, hook.clip.Path));
        Assert.Empty(game.Log.Errors);

        foreach (string path in shipped.ListContent("sounds"))
        {
            ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(shipped.ReadContent(path).AsSpan(HeaderLength));
            Assert.True(Math.Abs((int)samples[0]) < 30 && Math.Abs((int)samples[^1]) < 30, $"{path} clicks");
            int peak = 0;
            foreach (short sample in samples) peak = Math.Max(peak, Math.Abs((int)sample));
            Assert.True(peak is > 500 and < 26000, $"{path} has a peak of {peak}");
        }
    }
}
