/*
 * Lays out one artificial territory and one chip again and again in a grid, each time with another
 * look or another stage of an effect, so that they can be compared in one picture. All adds the
 * camera, the sea and the pieces; its local functions Add and AddChip build a piece and Place puts
 * it into its cell by index. The land pieces share the outline COAST, which the border and the
 * glow use too, so these fit the land exactly.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>All looks of a territory and of a chip, side by side.</summary>
public static class MapLookSamples
{
    private const float SIZE = 260, STEP = 330;
    /// <summary>
    /// A circle of 48 points, 7.5 degrees apart, with two waves that make it uneven like a coast.
    /// The radius stays between 116 and 144, so a piece is less than 288 wide and fits into a STEP
    /// of 330. The first point isn't repeated at the end.
    /// </summary>
    private static readonly Vector2[] COAST = [.. Enumerable.Range(0, 48).Select(i => i * MathF.Tau / 48)
        .Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (SIZE / 2 + 9 * MathF.Sin(angle * 5) + 5 * MathF.Sin(angle * 11)))];

    [Sample]
    public static void All(TestStage stage)
    {
        // Looks at the middle of the grid: five columns from 0 to 4 * STEP and three rows from 0
        // to -2 * STEP. More columns or rows need another position, and perhaps a greater height.
        Scenes.Add(new SceneObject("Camera", new Camera { FlatHeight = 1080 })).Transform.LocalPosition = new Vector3(STEP * 2, -STEP, -100);
        Scenes.Add(new SceneObject("Sea", new MeshRenderer(new Material(Looks.PLAIN), Mesh.GenerateQuad(5000, 5000))
        {
            Color = new SKColorF(0.11f, 0.31f, 0.4f), SortingLayer = SortingLayer.BACKGROUND,
        }));
        SKImage red = ColorType.RED.GetTexture2D()!, blue = ColorType.BLUE.GetTexture2D()!;
        // The index is the cell, counted by rows of five. Looks that change over time appear at
        // two moments, such as CONQUEST with a FillTime of 0.25 and 0.65.
        Add(0, Looks.TERRITORY, _ => { });
        Add(1, Looks.TERRITORY, values => values.Light = 0.5f);
        Add(2, Looks.TERRITORY, values => values.Glow = 0.6f);
        Add(3, Looks.CONQUEST, values => values.FillTime = 0.25f);
        Add(4, Looks.CONQUEST, values => values.FillTime = 0.65f);
        Add(5, Looks.HACKED, values => values.Fade = 0.5f);
        Add(6, Looks.HACKED, values => values.Fade = 1);
        Add(7, Looks.PLAIN, values => values.Color = new SKColorF(0.61f, 0.72f, 0.6f));
        Add(8, Looks.TERRITORY, _ => { }).AddChild(Border());
        Add(9, Looks.TERRITORY, _ => { }).AddChild(new SceneObject("Glow", new OutlineRenderer
        {
            Outlines = [COAST], Width = 0, Softness = 60, Color = new SKColorF(1, 0.42f, 0.29f), SortingLayer = SortingLayer.OVERLAY,
        }));
        AddChip(10, Looks.PICTURE, new SKColorF(0.34f, 0.78f, 1));
        AddChip(11, Looks.TEXTURED_CHIP, new SKColorF(1, 1, 1));

        SceneObject Add(int index, Look look, Action<MaterialValues> change)
        {
            var land = new MeshRenderer(new Material(look), Mesh.FromOutline(COAST)) { SortingLayer = SortingLayer.TERRITORIES };
            land.Values.Texture = red;
            land.Values.NextTexture = blue;
            land.Values.Tiling = 0.01f;
            land.Values.NextTiling = 0.01f;
            land.Values.ConquestStart = new Vector2(1, 0.5f);
            // Comes after the common values, so that a caller can replace any of them.
            change(land.Values);
            var coast = new OutlineRenderer
            {
                Outlines = [COAST], Width = 7, Softness = 2, Color = new SKColorF(0.07f, 0.05f, 0.035f),
                SortingLayer = SortingLayer.OVERLAY, SortingOrder = 1,
            };
            return Place(index, new SceneObject("Land", land, coast));
        }

        void AddChip(int index, Look look, SKColorF color)
        {
            var chip = new SpriteRenderer(new Sprite("chip", Disc())) { Material = new Material(look), Color = color, Size = new Vector2(SIZE) };
            chip.Values.NextTexture = blue;
            chip.Values.NextTiling = 1.5f;
            Place(index, new SceneObject("Chip", chip));
        }
    }

    private static SceneObject Place(int index, SceneObject piece)
    {
        // Both index operations are whole-number ones, done before STEP is multiplied. Index 7
        // gives column 2 and row -1, so the place is (660, -330).
        Scenes.Add(piece).Transform.LocalPosition = new Vector3(index % 5 * STEP, -index / 5 * STEP, 0);
        return piece;
    }

    private static SKImage Disc()
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(256, 256));
        // A white disc on a slightly larger black one leaves a dark rim of 126 - 114 = 12 pixels.
        // The 2 pixels left free outside keep the smoothed edge within the picture.
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black };
        surface.Canvas.DrawCircle(128, 128, 126, paint);
        paint.Color = SKColors.White;
        surface.Canvas.DrawCircle(128, 128, 114, paint);
        return surface.Snapshot();
    }

    /// <summary>
    /// Builds a closed band along the inside of the coast. The outer ring has the points 0 to 47,
    /// the inner ring the same points at 80 % as 48 to 95, and the texture runs from 0 outside to 1
    /// inside. Shrinking towards the origin works because the coast surrounds it. Two triangles
    /// fill the gap between neighbouring points, and the remainder closes the ring: for i = 47 they
    /// are (47, 0, 95) and (0, 48, 95).
    /// </summary>
    private static SceneObject Border()
    {
        int corners = COAST.Length;
        var strip = new Mesh
        {
            Positions = [.. COAST.Select(point => new Vector3(point, 0)), .. COAST.Select(point => new Vector3(point * 0.8f, 0))],
            TexCoords = [.. COAST.Select(_ => Vector2.Zero), .. COAST.Select(_ => Vector2.UnitX)],
            Triangles = [.. Enumerable.Range(0, corners).SelectMany(i =>
                (int[])[i, (i + 1) % corners, corners + i, (i + 1) % corners, corners + (i + 1) % corners, corners + i])
                .Select(index => (ushort)index)],
        };
        return new SceneObject("Border", new MeshRenderer(new Material(Looks.BORDER), strip)
        {
            Color = new SKColorF(1, 0.68f, 0.27f), SortingLayer = SortingLayer.OVERLAY,
        });
    }
}
