using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace EmberAndOath.Client;

/// <summary>Long texts as the server packs them: compressed, then written in base64.</summary>
public static class Gzip
{
    /// <summary>Bytes after unpacking: many times the initial data of an old account, and still read within a moment.</summary>
    public const int LARGEST_TEXT = 8 << 20;

    /// <summary>An empty text. The stream would write nothing at all, which nobody could unpack.</summary>
    private const string NOTHING = "H4sIAAAAAAACAwMAAAAAAAAAAAA=";

    public static string Compress(string text)
    {
        if (text.Length == 0)
            return NOTHING;
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
            gzip.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(packed.ToArray());
    }

    /// <summary>The whole text, or none when anything of it is damaged or missing, or when it is too large.</summary>
    public static string? Decompress(string base64)
    {
        try
        {
            byte[] packed = Convert.FromBase64String(base64);
            // The last four bytes tell the length. A stream that breaks off, or goes on, is unpacked without complaint.
            if (packed.Length <= 4 || BinaryPrimitives.ReadUInt32LittleEndian(packed.AsSpan(^4..)) is not (<= LARGEST_TEXT and var length))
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
