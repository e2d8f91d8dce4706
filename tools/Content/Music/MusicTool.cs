/*
 * Renders each tune, brings it to a common loudness and saves it as Ogg Vorbis. Run takes a
 * looping tape from Band, scales it by what Meter reads and hands it to Compress. There samples go
 * into the encoder, packets come out of it into the Ogg stream, and finished pages go from there
 * to memory.
 */
using System.Globalization;
using Content.Sounds;
using OggVorbisEncoder;

namespace Content.Music;

/// <summary>Writes the music of the journeys to content/music.</summary>
internal static class MusicTool
{
    private const double Loudness = -31; // behind the softest sounds of the map
    private const float Quality = 0.3f;
    private const int SamplesAtOnce = 1024;
    private const int SamplesSwallowed = 1024; // at the beginning, by the encoder

    public static void Run()
    {
        Directory.CreateDirectory("content/music");
        foreach (Tune tune in Tune.All)
        {
            Tape tape = Band.Play(tune);
            // The gap in decibels becomes a factor: a tape measured at -19 is 12 too loud and is
            // multiplied by about 0.25.
            tape.Gain(Math.Pow(10, (Loudness - Meter.Read(tape).Loudness) / 20));
            byte[] file = Compress(tape);
            File.WriteAllBytes($"content/music/{tune.Name}.ogg", file);
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{tune.Name,-10} {tape.Seconds:0} s, peak {Meter.Read(tape).Peak:0.00}, {file.Length / 1024} KB"));
        }
    }

    private static byte[] Compress(Tape tape)
    {
        using var file = new MemoryStream();
        VorbisInfo format = VorbisInfo.InitVariableBitRate(channels: 2, Tape.Rate, Quality); // the encoder writes broken files for one
        var ogg = new OggStream(serialNumber: 1);
        ogg.PacketIn(HeaderPacketBuilder.BuildInfoPacket(format));
        ogg.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        ogg.PacketIn(HeaderPacketBuilder.BuildBooksPacket(format));
        // Flushed so that the three headers, which have to come first, end their page and the
        // sound begins on a new one.
        WritePages(flush: true);

        ProcessingState encoder = ProcessingState.Create(format);
        // The tune is a loop, so its end is put in front: the encoder swallows that instead of the
        // first notes. The tape must hold at least this many samples.
        float[] all = [.. tape.Samples[^SamplesSwallowed..], .. tape.Samples];
        foreach (float[] samples in all.Chunk(SamplesAtOnce))
        {
            // The tape has one channel, which serves as both left and right. The last chunk may be
            // shorter, hence its own length.
            encoder.WriteData([samples, samples], samples.Length);
            WritePackets();
        }
        // Only now does the encoder release what it still holds, so packets and pages are
        // collected once more.
        encoder.WriteEndOfStream();
        WritePackets();
        WritePages(flush: true);
        return file.ToArray();

        void WritePackets()
        {
            while (!ogg.Finished && encoder.PacketOut(out OggPacket packet)) ogg.PacketIn(packet);
            WritePages(flush: false);
        }

        // Without flush only full pages come out, and the rest waits for more packets.
        void WritePages(bool flush)
        {
            while (ogg.PageOut(out OggPage page, flush))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
