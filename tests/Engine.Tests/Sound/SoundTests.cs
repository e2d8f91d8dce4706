/*
 * Plays generated and compressed clips through a Stage and checks the samples that come out, along
 * with the state of their sources. Ramp puts a wave file into the memory files and returns a
 * source for it. Speaker keeps the callback that the engine passes to its Start, and its Play
 * calls that to get the next samples. Sound therefore moves on only when a test asks for samples,
 * and no real time is involved.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Files;
using Engine.Machine;
using Engine.Scene;
using Engine.Sound;

namespace Engine.Tests.Sound;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// One sample lasts a millisecond, so 100 samples are 0.1 seconds and an index in the output is
    /// a time in milliseconds.
    /// </summary>
    private const int Rate = 1000;

    private readonly MemoryFiles files = new();
    private readonly MemoryLog log = new();
    private readonly Speaker speaker = new();
    private readonly Stage stage;

    public SoundTests() => stage = new(new Platform(new HeadlessWindow(new(100, 100)), new HeadlessGraphics(), speaker,
        files, new ManualClock(), log, new SystemFacts()));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_clip_plays_its_samples_once_at_its_speed()
    {
        SoundSource source = Ramp(100);
        Assert.Equal(0.1f, source.Clip!.Seconds);
        // The length is known without the samples being loaded.
        Assert.False(source.Clip.IsLoaded);

        source.Play();
        Vector2[] heard = speaker.Play(50);
        Assert.Equal(0.02f, heard[20].X, 0.0001f);
        Assert.Equal(50, source.SamplePosition);
        Assert.True(source.IsPlaying);
        // 50 of the 100 samples are left, so index 49 is the clip's last sample, 99 * 0.001, and
        // index 50 is already silent.
        heard = speaker.Play(60);
        Assert.Equal(0.099f, heard[49].X, 0.0001f);
        Assert.Equal(Vector2.Zero, heard[50]);
        Assert.False(source.IsPlaying);

        // At double pitch, output 20 is the clip's sample 40, and all 100 samples are over after
        // 50.
        source.Pitch = 2;
        source.Play();
        Assert.Equal(0.04f, speaker.Play(50)[20].X, 0.0001f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_prepared_clip_is_open_when_it_plays()
    {
        SoundSource source = Ramp(100);
        source.Clip!.Prepare();
        Assert.Equal(0.1f, source.Clip.Seconds); // waits for it
        source.Clip.Unload();
        // The file is empty from here on, so the sound that follows can only come from what
        // Prepare has opened; Unload may not throw that away.
        files.AddContent(source.Clip.Path, []);
        source.Play();
        Assert.Equal(0.02f, speaker.Play(50)[20].X, 0.0001f);
        Assert.NoErrors(log.Errors);
    }

    [Fact]
    public void Switched_off_a_loop_ends_with_the_running_pass()
    {
        SoundSource source = Ramp(100);
        source.Loop = true;
        source.Play();
        // That is two full passes and half of the third. The 49 samples after it leave exactly one
        // to play, and the source must end with that one.
        speaker.Play(250);
        source.Loop = false;
        speaker.Play(49);
        Assert.True(source.IsPlaying);
        speaker.Play(1);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_source_starts_exactly_at_its_time()
    {
        speaker.Play(30);
        SoundSource source = Ramp(100, start: 0.5f);
        speaker.Play(70);
        // 0.123 seconds are 123 samples: 100 pass in the next call, so the sound begins at index
        // 23 of the one after. The source counts as playing while it still waits.
        source.PlayAt(Mixer.Current.Seconds + 0.123);
        Assert.True(source.IsPlaying);
        speaker.Play(100);
        Vector2[] heard = speaker.Play(50);
        Assert.Equal(0, heard[22].X);
        Assert.Equal(0.5f, heard[23].X, 0.001f);
    }

    [Fact]
    public void Pausing_and_stopping_fade_so_quickly_that_nothing_clicks()
    {
        // The level is a constant 0.5, so any change in the output comes from a fade.
        SoundSource source = Ramp(1000, start: 0.5f, rise: 0);
        source.Play();
        speaker.Play(10);
        source.Pause();
        Vector2[] heard = speaker.Play(100);
        Assert.InRange(heard[0].X, 0.3f, 0.49f);
        Assert.Equal(0, heard[60].X);
        // The place is read after the fade has ended; from then on a paused source may not move.
        long place = source.SamplePosition;
        speaker.Play(100);
        Assert.Equal(place, source.SamplePosition);
        Assert.False(source.IsPlaying);

        source.Resume();
        Assert.Equal(0.5f, speaker.Play(100)[60].X, 0.001f);
        source.Stop();
        Assert.False(source.IsPlaying);
        // Stop ends IsPlaying at once, but the fade is still heard at the first sample and is over
        // 100 samples later.
        Assert.NotEqual(0, speaker.Play(100)[0].X);
        Assert.Equal(0, speaker.Play(1)[0].X);
    }

    [Fact]
    public void Many_loud_sounds_stay_within_the_outputs_range()
    {
        // Simply added up, these would reach 40 * 0.9 = 36. The output must stay at 1 or below
        // without getting quieter than a single sound.
        for (int i = 0; i < 40; i++) Ramp(100, start: 0.9f, rise: 0).Play();
        Assert.All(speaker.Play(50), sample => Assert.InRange(sample.X, 0.9f, 1));
    }

    [Fact]
    public void Compressed_sound_is_decoded_from_any_place()
    {
        using Stream stream = typeof(SoundTests).Assembly.GetManifestResourceStream("tone.ogg")!;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        files.AddContent("tone.ogg", bytes);
        var source = new SoundSource { Clip = new("tone.ogg") };
        Assert.Equal(1, source.Clip.Seconds, 0.01f);

        // the tone sounds on the left for half a second, then on the right
        source.Play();
        Vector2[] heard = speaker.Play(400);
        Assert.InRange(heard.Max(sample => sample.X), 0.3f, 0.45f);
        Assert.InRange(heard.Max(sample => sample.Y), 0, 0.05f);
        source.Seconds = 0.7f;
        heard = speaker.Play(200);
        // Remains of the old place may still be heard on the left just after the jump, so the
        // first 50 samples don't count.
        Assert.InRange(heard.Skip(50).Max(sample => sample.X), 0, 0.05f);
        Assert.InRange(heard.Max(sample => sample.Y), 0.3f, 0.45f);
    }

    [Theory]
    [InlineData("missing.wav", "there is no such file")]
    [InlineData("broken.wav", "cut off")]
    [InlineData("broken.ogg", "")]
    public void A_bad_file_is_logged_once_and_plays_nothing(string path, string reason)
    {
        byte[] wave = Wave(100, _ => 0);
        // The header promises 200 bytes of samples, but only 56 are left behind its 44 bytes.
        files.AddContent("broken.wav", wave[..100]);
        // A wave file under the name of a compressed one. Its row has an empty reason, which
        // matches any text, so only the path is checked.
        files.AddContent("broken.ogg", wave);
        var source = new SoundSource { Clip = new(path) };
        source.Play();
        // The second attempt may not log the error again, as Assert.Single below wants exactly
        // one.
        source.Play();
        Assert.False(source.IsPlaying);
        Assert.Equal(0, source.Clip.Seconds);
        Assert.Single(log.Errors, text => text.Contains(path) && text.Contains(reason));
    }

    /// <summary>
    /// The path is the same for each call, so sources that play together in a test should use the
    /// same samples.
    /// </summary>
    private SoundSource Ramp(int samples, float start = 0, float rise = 0.001f)
    {
        files.AddContent("ramp.wav", Wave(samples, i => start + i * rise));
        return new() { Clip = new("ramp.wav") };
    }

    private static byte[] Wave(int samples, Func<int, float> at)
    {
        // A header of 44 bytes and then 16-bit samples, one channel, uncompressed. The total size,
        // the bytes per second and the block size stay 0, so the tests rely on a reader that does
        // without them.
        var file = new byte[44 + samples * 2];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(20), 1);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(22), 1);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), Rate);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(34), 16);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), samples * 2);
        // A value from -1 to 1 fits into 16 bits once multiplied by 32767; a larger one would not.
        for (int i = 0; i < samples; i++) BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * 2), (short)(at(i) * 32767));
        return file;
    }

    /// <summary>Hands out what would be heard.</summary>
    private sealed class Speaker : ISoundOutput
    {
        private FillSamples? fill;

        public int SamplesPerSecond => Rate;

        public void Start(FillSamples fill) => this.fill = fill;

        public void Advance(double seconds) { }

        public Vector2[] Play(int samples)
        {
            var heard = new Vector2[samples];
            // A Vector2 is two floats, left and right, so the callback writes straight into the
            // array. Before Start there is no callback, and the result is silence.
            fill?.Invoke(MemoryMarshal.Cast<Vector2, float>(heard.AsSpan()));
            return heard;
        }

        public void Dispose() { }
    }
}
