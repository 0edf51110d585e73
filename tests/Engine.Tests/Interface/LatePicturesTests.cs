/*
 * Checks what is drawn while an atlas picture is still being read. PictureFile builds a zip in
 * memory and SlowFile puts a gate before its reads, so the test decides when the data arrives. The
 * gate must be open while the Atlas is constructed and is closed before a sprite is first drawn.
 */
using System.IO.Compression;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class LatePicturesTests
{
    [Fact]
    public void What_comes_in_is_shown_before_its_picture_is_unpacked_and_what_stands_there_waits_for_the_next()
    {
        using var stage = new TestStage(40, 40);
        using var surface = SKSurface.Create(new SKImageInfo(40, 40));
        var file = new SlowFile(PictureFile());
        using var atlas = new Atlas("Colours", file);
        file.MayBeRead.Reset();
        Image image = stage.Add(new Image { Sprite = atlas.Find("red"), Place = Place.Fill() });
        Assert.Equal(SKColors.Black, Draw());
        // The missing picture keeps a redraw pending, so it can appear without a further change.
        Assert.True(GameLoop.NeedsDrawing);

        file.MayBeRead.Set();
        // Reading may finish at any later frame, so frames are drawn until red shows or ten
        // seconds are over.
        Assert.True(SpinWait.SpinUntil(() => Draw() == SKColors.Red, TimeSpan.FromSeconds(10)));

        file.MayBeRead.Reset();
        image.Sprite = atlas.Find("blue");
        // Opens the gate from another thread while Draw is under way. This time a single Draw must
        // return blue, so it has to wait for the picture.
        Task.Delay(50).ContinueWith(_ => file.MayBeRead.Set());
        Assert.Equal(SKColors.Blue, Draw());

        SKColor Draw()
        {
            stage.Step();
            GameLoop.Draw(surface.Canvas, canFollow: true);
            using SKImage drawn = surface.Snapshot();
            using SKBitmap pixels = SKBitmap.FromImage(drawn);
            return pixels.GetPixel(20, 20);
        }
    }

    private static byte[] PictureFile()
    {
        var file = new MemoryStream();
        // The archive writes its directory when disposed, so this block must end before ToArray.
        using (var zip = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            // In Create mode one entry must be closed before the next is opened, hence the inner
            // using.
            using (var index = new StreamWriter(zip.CreateEntry("index.json").Open()))
                index.Write("""{ "red": [4, 4], "blue": [4, 4] }""");
            foreach ((string name, SKColor color) in new[] { ("red", SKColors.Red), ("blue", SKColors.Blue) })
            {
                using var picture = new SKBitmap(4, 4);
                picture.Erase(color);
                using Stream entry = zip.CreateEntry(name + ".png").Open();
                picture.Encode(entry, SKEncodedImageFormat.Png, 100);
            }
        }

        return file.ToArray();
    }

    private sealed class SlowFile(byte[] content) : MemoryStream(content)
    {
        public ManualResetEventSlim MayBeRead { get; } = new(true);

        public override int Read(byte[] buffer, int offset, int count)
        {
            MayBeRead.Wait();
            return base.Read(buffer, offset, count);
        }

        /// <summary>
        /// Both overloads wait at the gate, so a reader can't pass it by choosing the other one.
        /// </summary>
        public override int Read(Span<byte> buffer)
        {
            MayBeRead.Wait();
            return base.Read(buffer);
        }
    }
}
