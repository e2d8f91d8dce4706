/*
 * Checks DesCipher against a fixed ciphertext, by round trips and with damaged input. The fixed
 * text guards the stored format: a change that still round-trips would fail there.
 */
using System.Security.Cryptography;
using System.Text;

namespace Game.Tests.Foundation;

public class DesCipherTests
{
    private readonly DesCipher cipher = new("12345678"u8);

    [Fact]
    public void Writes_what_the_standard_says()
    {
        Assert.Equal("BncIEcQaBeL4zSpIsyCTeb9bm2tbHD6x", Convert.ToBase64String(cipher.Encrypt("a : 3 : System.Int32"u8)));
    }

    [Fact]
    public void Every_length_comes_back()
    {
        // 0 to 39 covers every remainder of the 8-byte block, including the full ones.
        foreach (int length in (int[])[.. Enumerable.Range(0, 40), 65_535, 65_536, 200_000]) // the long ones are shared among threads
        {
            byte[] text = Encoding.ASCII.GetBytes(new string('x', length));
            Assert.Equal(text, cipher.Decrypt(cipher.Encrypt(text)));
        }
    }

    [Fact]
    public void Refuses_what_it_did_not_write()
    {
        byte[] good = cipher.Encrypt("a game in progress"u8);
        Assert.Throws<CryptographicException>(() => cipher.Decrypt([]));
        Assert.Throws<CryptographicException>(() => cipher.Decrypt(good[..10]));
        // 18 bytes are padded to 24. Cutting at 16 leaves whole blocks, so only the padding can
        // show that the end is missing; the cut at 10 already fails on its length.
        Assert.Throws<CryptographicException>(() => cipher.Decrypt(good[..16]));
    }
}
