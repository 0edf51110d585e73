namespace EmberAndOath.Art;

/// <summary>Packs one picture in several sizes into an icon file, from which the system takes the size that it needs.</summary>
public static class IconWriter
{
    private const short ICON = 1, PLANES = 1, BITS = 32;
    private const int HEADER_BYTES = 6, ENTRY_BYTES = 16;

    public static void Write(IEnumerable<Sprite> sizes)
    {
        (Sprite Sprite, byte[] Data)[] pictures = [.. sizes.Select(sprite => (sprite, AtlasWriter.Draw(sprite)))];
        using var file = new BinaryWriter(File.Create(Path.Combine(Folders.Assets, pictures[0].Sprite.Name + ".ico")));
        file.Write((short)0);
        file.Write(ICON);
        file.Write((short)pictures.Length);

        int start = HEADER_BYTES + ENTRY_BYTES * pictures.Length;
        foreach ((Sprite sprite, byte[] data) in pictures)
        {
            file.Write((byte)sprite.Width);   // 256 becomes 0, which stands for it
            file.Write((byte)sprite.Height);
            file.Write((short)0);
            file.Write(PLANES);
            file.Write(BITS);
            file.Write(data.Length);
            file.Write(start);
            start += data.Length;
        }
        foreach ((_, byte[] data) in pictures)
            file.Write(data);
    }
}
