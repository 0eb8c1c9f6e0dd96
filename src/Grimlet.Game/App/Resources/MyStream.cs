namespace Grimlet.Game;

/// <summary>
/// A bundle's file, which is scrambled block by block as it is written and restored as it is read. Single bytes pass as they are.
/// </summary>
public sealed class MyStream : FileStream
{
    public MyStream(string path, FileMode mode, FileAccess access = FileAccess.ReadWrite)
        : base(path, mode, access)
    {
    }

    public MyStream(string path, FileMode mode, FileAccess access, FileShare share, int bufferSize, bool useAsync)
        : base(path, mode, access, share, bufferSize, useAsync)
    {
    }

    public override int Read(byte[] buffer, int offset, int count)
    {
        long start = Position;
        int read = base.Read(buffer, offset, count);
        Scramble(buffer.AsSpan(offset, read), start);
        return read;
    }

    public override void Write(byte[] buffer, int offset, int count)
    {
        byte[] block = buffer[offset..(offset + count)];
        Scramble(block, Position);
        base.Write(block, 0, count);
    }

    /// <summary>Hides the content from a casual look. It is its own inverse.</summary>
    private static void Scramble(Span<byte> bytes, long position)
    {
        for (int i = 0; i < bytes.Length; i++)
            bytes[i] ^= (byte)((position + i) * 31 + 0x3B);
    }
}
