using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace EmberAndOath.Client;

/// <summary>Long texts as the server packs them: compressed, then written in base64.</summary>
public static class Gzip
{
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

    /// <summary>The whole text, or none when anything of it is damaged or missing.</summary>
    public static string? Decompress(string base64)
    {
        try
        {
            byte[] packed = Convert.FromBase64String(base64);
            using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
            using var text = new MemoryStream();
            gzip.CopyTo(text);
            // A stream that breaks off is unpacked without complaint, but its last four bytes tell the length.
            bool isWhole = packed.Length > 4 && BinaryPrimitives.ReadUInt32LittleEndian(packed.AsSpan(^4..)) == (uint)text.Length;
            return isWhole ? Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length) : null;
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            return null;
        }
    }
}
