using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace EmberAndOath.Client;

/// <summary>Packs and unpacks long texts as the server does: compressed with gzip, then encoded in base64.</summary>
public static class Gzip
{
    /// <summary>Bytes after unpacking. This is many times the initial data of an old account, the longest text there is.</summary>
    public const int LARGEST_TEXT = 8 << 20;

    /// <summary>The packed empty text. <see cref="GZipStream"/> writes no bytes for it, which can't be unpacked.</summary>
    private const string EMPTY_TEXT = "H4sIAAAAAAACAwMAAAAAAAAAAAA=";

    public static string Compress(string text)
    {
        if (text.Length == 0)
            return EMPTY_TEXT;
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
            gzip.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(packed.ToArray());
    }

    /// <summary>Gives null when the text is damaged, incomplete or too large.</summary>
    public static string? Decompress(string base64)
    {
        try
        {
            byte[] packed = Convert.FromBase64String(base64);
            if (packed.Length <= 4)
                return null;

            // The last four bytes are the text's length. It is compared with what was read, because GZipStream unpacks data that is
            // cut off or too long without an error.
            uint length = BinaryPrimitives.ReadUInt32LittleEndian(packed.AsSpan(^4..));
            if (length > LARGEST_TEXT)
                return null;

            using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
            byte[] text = new byte[length + 1];
            int read = gzip.ReadAtLeast(text, text.Length, throwOnEndOfStream: false);
            return read == length ? Encoding.UTF8.GetString(text, 0, read) : null;
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            return null;
        }
    }
}
