/*
 * Draws a map into an array of pixels and packs it as a PNG. Draw scales each territory's outline
 * to a fixed width, Paint fills it and traces its border, and Encode compresses the rows and wraps
 * them in the chunks of the format. Colours are red, green, blue and alpha from the highest byte
 * down, so untouched pixels, being 0, stay transparent.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Numerics;
using System.Text;

namespace EmberAndOath.Server;

/// <summary>Paints a map's land by continents, as a PNG file. It does so without a library, because the server draws nothing else.</summary>
public static class MapThumbnail
{
    private const int WIDTH = 960;
    private const uint BORDER = 0x1B130EFF;

    /// <summary>
    /// Used again from the start when there are more continents than colours.
    /// </summary>
    private static readonly uint[] LANDS = [0xC9B679FF, 0x9CB98AFF, 0xD39A86FF, 0xA995C2FF, 0x8FB2C9FF];

    public static byte[] Draw(MapData map)
    {
        // Map units for each pixel: a map 1855 wide and 1187.5 high has a unit of about 1.93 and
        // becomes 614 pixels high.
        float unit = map.width / WIDTH;
        int height = (int)(map.height / unit);
        uint[] pixels = new uint[WIDTH * height];
        foreach ((int index, RegionData region) in map.regions.Index())
        {
            // Y is flipped, since it points up on the map and down in the picture.
            foreach (Spline spline in region.territoryIds.SelectMany(id => map.GetTerritoryData(id)!.splines))
                Paint(pixels, spline.points.ConvertAll(point => new Vector2(point.X, map.height - point.Y) / unit), LANDS[index % LANDS.Length]);
        }
        return Encode(pixels, height);
    }

    private static void Paint(uint[] pixels, List<Vector2> outline, uint land)
    {
        // Each point is paired with the next and the last with the first, which closes the
        // outline.
        List<(Vector2 From, Vector2 To)> sides = [.. outline.Zip([.. outline.Skip(1), outline[0]])];
        for (int y = 0; y < pixels.Length / WIDTH; y++)
        {
            // A side crosses the row when just one end is at or above it. A shared corner thus
            // isn't counted twice by a line passing through, the crossings come in pairs, and
            // level sides, which would divide by zero, drop out.
            IEnumerable<int> crossings = sides.Where(side => side.From.Y <= y != side.To.Y <= y)
                .Select(side => (int)float.Lerp(side.From.X, side.To.X, (y - side.From.Y) / (side.To.Y - side.From.Y)));
            foreach (int[] span in crossings.Order().Chunk(2))
                Array.Fill(pixels, land, y * WIDTH + span[0], span[1] - span[0]);
        }

        // Traced after the fill, so that the border lies on top: 20 dots a side, each three pixels
        // square. Outlines must keep clear of the top and bottom edges, as Fill throws outside the
        // array.
        foreach (Vector2 point in sides.SelectMany(side => Enumerable.Range(0, 20).Select(step => Vector2.Lerp(side.From, side.To, step / 20f))))
        {
            for (int y = -1; y <= 1; y++)
                Array.Fill(pixels, BORDER, ((int)point.Y + y) * WIDTH + (int)point.X - 1, 3);
        }
    }

    private static byte[] Encode(uint[] pixels, int height)
    {
        using var packed = new MemoryStream();
        // Disposing the stream writes the last compressed bytes and the checksum, so it must end
        // before packed is read.
        using (var rows = new ZLibStream(packed, CompressionLevel.Fastest))
        {
            foreach (uint[] row in pixels.Chunk(WIDTH))
                rows.Write([0, .. row.SelectMany(BigEndian)]);   // no filter
        }

        byte[] header = [.. BigEndian(WIDTH), .. BigEndian((uint)height), 8, 6, 0, 0, 0];   // eight bits each of red, green, blue and alpha
        // 0x89 stands apart because a u8 string would encode it as two bytes.
        return [0x89, .. "PNG\r\n\x1A\n"u8, .. Chunk("IHDR", header), .. Chunk("IDAT", packed.ToArray()), .. Chunk("IEND", [])];
    }

    private static byte[] Chunk(string name, byte[] content)
    {
        byte[] named = [.. Encoding.ASCII.GetBytes(name), .. content];
        // The checksum is the CRC-32 of name and content, without the length. It starts with all
        // bits set and is inverted at the end; each step applies the polynomial only if the lowest
        // bit was 1.
        uint checksum = uint.MaxValue;
        foreach (byte next in named)
        {
            checksum ^= next;
            for (int bit = 0; bit < 8; bit++)
                checksum = (checksum >> 1) ^ ((checksum & 1) * 0xEDB88320);
        }
        return [.. BigEndian((uint)content.Length), .. named, .. BigEndian(~checksum)];
    }

    /// <summary>
    /// The format wants the highest byte first, whatever the machine's own order.
    /// </summary>
    private static byte[] BigEndian(uint value)
    {
        byte[] bytes = new byte[sizeof(uint)];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, value);
        return bytes;
    }
}
