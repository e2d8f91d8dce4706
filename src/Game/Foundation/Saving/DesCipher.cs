using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Game.Foundation;

/// <summary>DES in CBC mode with PKCS #7 padding; the key is also the first block's vector. It keeps saves from being
/// edited by accident, not from an attacker. The runtime's own fails where the system has dropped old ciphers.</summary>
public sealed class DesCipher
{
    private const int BlockSize = 8;
    private const int Rounds = 16;
    private const int BytesForOneThread = 1 << 16;

    private readonly ulong vector;
    private readonly uint[] keys; // two for each round

    public DesCipher(ReadOnlySpan<byte> key)
    {
        if (key.Length != BlockSize) throw new ArgumentException($"A key of {key.Length} bytes");
        vector = BinaryPrimitives.ReadUInt64BigEndian(key);
        keys = DesTables.RoundKeys(vector);
    }

    public byte[] Encrypt(ReadOnlySpan<byte> text)
    {
        int padding = BlockSize - text.Length % BlockSize;
        var result = new byte[text.Length + padding];
        text.CopyTo(result);
        result.AsSpan(text.Length).Fill((byte)padding);

        ulong last = vector;
        for (int i = 0; i < result.Length; i += BlockSize)
        {
            Span<byte> block = result.AsSpan(i, BlockSize);
            last = Transform(BinaryPrimitives.ReadUInt64BigEndian(block) ^ last, 0, 1);
            BinaryPrimitives.WriteUInt64BigEndian(block, last);
        }
        return result;
    }

    /// <summary>Throws a <see cref="CryptographicException"/> for what this cipher did not write.</summary>
    public byte[] Decrypt(byte[] cipherText)
    {
        if (cipherText.Length == 0 || cipherText.Length % BlockSize != 0)
            throw new CryptographicException($"{cipherText.Length} bytes are no whole number of blocks");

        var result = new byte[cipherText.Length];
        // the start waits for this, and each block needs only the enciphered one before it
        Parallel.For(0, (result.Length - 1) / BytesForOneThread + 1, part => Decrypt(cipherText, result, part * BytesForOneThread));
        int padding = result[^1];
        if (padding is 0 or > BlockSize || result.AsSpan(result.Length - padding).ContainsAnyExcept((byte)padding))
            throw new CryptographicException("The padding is broken");
        return result[..^padding];
    }

    private void Decrypt(byte[] cipherText, byte[] result, int start)
    {
        ulong last = start == 0 ? vector : BinaryPrimitives.ReadUInt64BigEndian(cipherText.AsSpan(start - BlockSize));
        for (int i = start; i < Math.Min(start + BytesForOneThread, result.Length); i += BlockSize)
        {
            ulong block = BinaryPrimitives.ReadUInt64BigEndian(cipherText.AsSpan(i));
            BinaryPrimitives.WriteUInt64BigEndian(result.AsSpan(i), Transform(block, Rounds - 1, -1) ^ last);
            last = block;
        }
    }

    // The eight groups of six bits that a round takes from the right half overlap. Turned by one bit and by three, the
    // half has the even and the odd groups at the top of its four bytes.
    private ulong Transform(ulong block, int firstRound, int step)
    {
        uint left = (uint)(block >> 32), right = (uint)block;
        SwapBits(ref left, ref right, 4, 0x0F0F0F0F);
        SwapBits(ref left, ref right, 16, 0x0000FFFF);
        SwapBits(ref right, ref left, 2, 0x33333333);
        SwapBits(ref right, ref left, 8, 0x00FF00FF);
        SwapBits(ref left, ref right, 1, 0x55555555);

        ReadOnlySpan<uint> boxes = DesTables.Boxes;
        for (int i = 0, round = firstRound; i < Rounds; i++, round += step)
        {
            uint even = BitOperations.RotateRight(right, 1) ^ keys[round * 2];
            uint odd = BitOperations.RotateLeft(right, 3) ^ keys[round * 2 + 1];
            uint mixed = left
                ^ ((boxes[(int)(even >> 26)] ^ boxes[64 + (int)(odd >> 26)])
                    ^ (boxes[128 + (int)(even >> 18 & 63)] ^ boxes[192 + (int)(odd >> 18 & 63)]))
                ^ ((boxes[256 + (int)(even >> 10 & 63)] ^ boxes[320 + (int)(odd >> 10 & 63)])
                    ^ (boxes[384 + (int)(even >> 2 & 63)] ^ boxes[448 + (int)(odd >> 2 & 63)]));
            (left, right) = (right, mixed);
        }

        (left, right) = (right, left);
        SwapBits(ref left, ref right, 1, 0x55555555);
        SwapBits(ref right, ref left, 8, 0x00FF00FF);
        SwapBits(ref right, ref left, 2, 0x33333333);
        SwapBits(ref left, ref right, 16, 0x0000FFFF);
        SwapBits(ref left, ref right, 4, 0x0F0F0F0F);
        return (ulong)left << 32 | right;
    }

    private static void SwapBits(ref uint a, ref uint b, int shift, uint mask)
    {
        uint difference = (a >> shift ^ b) & mask;
        b ^= difference;
        a ^= difference << shift;
    }
}
