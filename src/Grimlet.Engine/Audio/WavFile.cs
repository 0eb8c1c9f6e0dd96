/*
 * Writes a header and then the frames, left sample before right. The sizes come from the frame
 * count, so the header is complete before any sample is written.
 */
namespace Grimlet.Engine;

/// <summary>Saves rendered sound as a 16-bit stereo WAV file.</summary>
public static class WavFile
{
    private const short Channels = 2;
    private const short BytesPerFrame = Channels * sizeof(short);
    private const short Uncompressed = 1;
    private const int FormatBytes = 16;
    private const int HeaderBytes = 36;

    public static void Write(string path, ReadOnlySpan<Vector2> frames)
    {
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // This size leaves out the 8 bytes of the tag and the size itself.
        file.Write(HeaderBytes + frames.Length * BytesPerFrame);
        file.Write("WAVEfmt "u8);
        file.Write(FormatBytes);
        file.Write(Uncompressed);
        file.Write(Channels);
        file.Write(Sound.SampleRate);
        file.Write(Sound.SampleRate * BytesPerFrame);
        file.Write(BytesPerFrame);
        file.Write((short)(8 * sizeof(short)));
        file.Write("data"u8);
        file.Write(frames.Length * BytesPerFrame);
        foreach (var frame in frames)
        {
            // Samples need to lie within -1 to 1 to fit; 1 becomes 32767, and fractions are cut
            // off.
            file.Write((short)(frame.X * short.MaxValue));
            file.Write((short)(frame.Y * short.MaxValue));
        }
    }
}
