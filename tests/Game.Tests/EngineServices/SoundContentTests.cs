/*
 * Checks the sound files that ship with the game and the hooks that play them. The content folder
 * beside the tests is read through DiskFiles and handed to a HeadlessGame, whose
 * SpiderAudioManager fills the hooks. One test goes through every hook and the raw samples of
 * every file, the other plays two hooks repeatedly and compares takes and speeds.
 */
using System.Reflection;
using System.Runtime.InteropServices;
using Engine.Files;

namespace Game.Tests.EngineServices;

public class SoundContentTests
{
    private const int HeaderLength = 44;

    private readonly DiskFiles shipped = new(Path.Combine(AppContext.BaseDirectory, "content"), Path.GetTempPath());

    [Fact]
    public void Every_moment_has_a_sound_that_neither_clicks_nor_clips()
    {
        using var game = new HeadlessGame(files: new MemoryFiles(shipped));
        SpiderAudioHooks hooks = game.Add(new SpiderAudioManager { settings = new() }).audioHooks;

        // Reflection finds the hooks, so a newly added public field is covered without a change
        // here. A field may hold one hook or an array; anything else, null included, is skipped.
        IEnumerable<KDRAudioHook> all = typeof(SpiderAudioHooks).GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Select(field => field.GetValue(hooks)).SelectMany(value => value as KDRAudioHook[] ?? (value is KDRAudioHook hook ? [hook] : []));
        Assert.All(all, hook => Assert.True(hook.clip!.Seconds > 0.05f, hook.clip.Path));
        Assert.NoErrors(game.Log.Errors);

        foreach (string path in shipped.ListContent("sounds"))
        {
            ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(shipped.ReadContent(path).AsSpan(HeaderLength));
            // A file that starts or ends far from zero makes the speaker jump, which is heard as a
            // click. The cast to int comes first because Math.Abs throws on the lowest short.
            Assert.True(Math.Abs((int)samples[0]) < 30 && Math.Abs((int)samples[^1]) < 30, $"{path} clicks");
            int peak = 0;
            foreach (short sample in samples) peak = Math.Max(peak, Math.Abs((int)sample));
            // The full range ends at 32767, so the upper bound keeps headroom, and the lower one
            // catches files that are nearly silent.
            Assert.True(peak is > 500 and < 26000, $"{path} has a peak of {peak}");
        }
    }

    /// <summary>At another speed, the knocks of a row would miss its cards.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_row_never_sounds_like_the_one_before_and_keeps_its_speed_as_a_single_card_does_not(bool isReduced)
    {
        using var game = new HeadlessGame(files: new MemoryFiles(shipped));
        SpiderAudioHooks hooks = game.Add(new SpiderAudioManager { settings = new() { isReducedAudioEnabled = isReduced } }).audioHooks;
        (string Take, float Speed)[] rows = Listen(hooks.miniDealSound), cards = Listen(hooks.dropCardSound);

        // Pairs each of the 20 plays with the next, 19 pairs in all, so a take may return later
        // but not directly.
        Assert.All([rows, cards], heard => Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.NotEqual(pair.First.Take, pair.Second.Take)));
        Assert.All(rows, row => Assert.Equal(1, row.Speed));
        Assert.True(cards.DistinctBy(card => card.Speed).Count() > 15);
        Assert.All(rows.Concat(cards), sound => Assert.Equal(isReduced, sound.Take.StartsWith("sounds/quiet/")));

        static (string Take, float Speed)[] Listen(KDRAudioHook hook) =>
            [.. Enumerable.Range(0, 20).Select(_ => hook.Play()!.usedAudioSource!).Select(source => (source.Clip!.Path, source.Pitch))];
    }
}
