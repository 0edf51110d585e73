/*
 * Checks the geometry of interface boxes: canvas units against window pixels, anchored places,
 * changes of parent, and the layouts of Row and Column. A box's own size is right as soon as it is
 * set, while layouts need a pass, either through LayoutPass.ArrangeNow or by stepping a frame.
 * Expected numbers follow from a canvas of 2160 units in height at the default scale.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class RectTests
{
    [Fact]
    public void On_a_screen_canvas_a_world_unit_is_a_pixel_from_the_bottom_left()
    {
        using var stage = new TestStage(1920, 1080);
        var box = new Box { Place = Place.At(Spot.TOP_LEFT, 100, 40, 200, 60) };
        stage.Add(box);
        Span<Vector3> corners = stackalloc Vector3[4];
        // Corner 0 is the bottom left and corner 2 the top right. The box lies 40 to 100 units
        // below the top edge, which is 20 to 50 pixels.
        box.Rect.GetWorldCorners(corners);
        // 3840 × 2160 units on 1920 × 1080 pixels.
        Assert.True(Space.IsSame(new Vector3(50, 1080 - 50, 0), corners[0]), corners[0].ToString());
        Assert.True(Space.IsSame(new Vector3(150, 1080 - 20, 0), corners[2]), corners[2].ToString());
    }

    [Fact]
    public void All_canvases_follow_the_window_and_the_shared_scale()
    {
        using var stage = new TestStage(1920, 1080);
        var other = new Canvas("Other", 5);
        Scenes.Active.Root.AddChild(other);
        // The height stays at 1080 pixels, so a pixel is still 2 units and the width becomes 1440
        // × 2 = 2880.
        Screen.SetSize(1440, 1080);
        Assert.Equal(new Vector2(2880, 2160), other.Rect.Size);
        // The scale is shared by all canvases: 2880 × 1.4 = 4032 and 2160 × 1.4 = 3024 units. The
        // position stays in pixels, in the middle of the window at 720.
        ScreenScaler.ReferenceResolution = ScreenScaler.DEFAULT_RESOLUTION * 1.4f;
        Assert.Equal(4032, other.Rect.Width, 0.01);
        Assert.Equal(3024, other.Rect.Height, 0.01);
        Assert.Equal(720, other.Transform.Position.X, 0.01);
    }

    [Fact]
    public void Sizes_and_places_are_right_as_soon_as_they_are_set()
    {
        using var stage = new TestStage();
        var outer = stage.Add(new Box { Place = Place.Centre(1000, 500) });
        var inner = outer.AddChild(new Box { Place = Place.Fill(10, 20, 30, 40) });
        // The first and third margins take 10 + 30 from the width, the second and fourth 20 + 40
        // from the height.
        Assert.Equal(new Vector2(960, 440), inner.Rect.Size);

        outer.Width = 2000;
        // The margins stay when the parent grows: 2000 - 40 = 1960, without waiting for a frame.
        Assert.Equal(1960, inner.Rect.Width);
        inner.Rect.SetSize(Axis.HORIZONTAL, 300);
        Assert.Equal(300, inner.Rect.Width);
        Assert.Equal(440, inner.Rect.Height);

        // The pivot moves, the anchored position stays: so the box moves.
        var box = outer.AddChild(new Box { Place = Place.Centre(100, 100) });
        box.Rect.Pivot = new Vector2(0, 0.5f);
        Assert.Equal(Vector2.Zero, box.Rect.AnchoredPosition);
        // Min is measured from the pivot, which now lies on the left edge.
        Assert.Equal(0, box.Rect.Min.X);
    }

    [Fact]
    public void Moving_to_another_parent_keeps_the_place_in_the_world_when_asked()
    {
        using var stage = new TestStage();
        var from = stage.Add(new Box { Place = Place.At(Spot.TOP_LEFT, 100, 100, 500, 500) });
        var to = stage.Add(new Box { Place = Place.At(Spot.BOTTOM_RIGHT, 0, 0, 800, 300) });
        to.Transform.LocalScale = new Vector3(2);
        var box = from.AddChild(new Box { Place = Place.At(Spot.LEFT, 7, 0, 50, 50) });
        Vector3 before = box.Transform.Position;
        box.SceneObject.SetParent(to.SceneObject);
        Assert.True(Vector3.Distance(before, box.Transform.Position) < 0.01f);
        // The new parent is scaled by 2, so the box needs a scale of 0.5 to keep its size in the
        // world.
        Assert.Equal(0.5f, box.Transform.LocalScale.X, 0.001);
    }

    [Fact]
    public void No_scale_along_z_changes_neither_drawing_nor_touching()
    {
        using var stage = new TestStage(400, 200);
        var button = stage.Add(new Button { Place = Place.Fill() });
        button.AddChild(new Image { Place = Place.Fill(), Color = new SKColorF(1, 0, 0) });
        // A scale of 0 along z leaves a matrix that can't be inverted in three dimensions, yet
        // touches must still be found. At half size the button covers pixels 100 to 300, so 90 is
        // background.
        button.Transform.LocalScale = new Vector3(0.5f, 0.5f, 0);
        using Picture picture = stage.Draw();
        Assert.Equal(SKColors.Red, picture[200, 100]);
        Assert.Equal(SKColors.Black, picture[90, 100]);
        Assert.True(stage.CanClick(button));
    }

    [Fact]
    public void Rows_and_columns_share_their_room()
    {
        using var stage = new TestStage();
        Box a, b, c;
        var row = stage.Add(new Row
        {
            Place = Place.At(Spot.TOP_LEFT, 0, 0, 1000, 100),
            Spacing = 10,
            Padding = new Edges(20, 0),
            Children = [a = new Box { Width = 100, Height = 50 }, b = new Box { Width = 100, Height = 50, Grow = 1 }, c = new Box { Width = 100, Height = 50 }],
        });
        LayoutPass.ArrangeNow(row);
        // b takes what is left: 1000 - 2 × 20 padding - 2 × 10 spacing - 2 × 100 for the others =
        // 740.
        Assert.Equal(740, b.Rect.Width);
        Assert.Equal(50, b.Rect.Height);
        // The middle of c lies half its width inside the right padding.
        Assert.Equal(1000 - 20 - 50, c.Rect.LocalPosition.X - row.Rect.Min.X, 0.01);

        a.Active = false;
        stage.Step();
        // An inactive child takes neither width nor spacing: 1000 - 40 - 10 - 100 = 850.
        Assert.Equal(850, b.Rect.Width);
    }

    [Fact]
    public void A_row_keeps_its_room_whatever_its_children_ask_for_again()
    {
        using var stage = new TestStage();
        var box = new Box { Width = 800 };
        stage.Add(new Row { Place = Place.At(Spot.TOP_LEFT, 0, 0, 500, 100), Children = [box] });
        stage.Step();
        // Width gives the arranged size and not the 800 asked for, as the row has only 500.
        Assert.Equal(500, box.Width);

        // Asking again must not let the box outgrow the row after the next pass.
        box.Width = 800;
        stage.Step();
        Assert.Equal(500, box.Width);
    }

    [Fact]
    public void A_fitted_column_grows_with_its_children_one_frame_later()
    {
        using var stage = new TestStage();
        var column = stage.Add(new Column { Place = Place.At(Spot.TOP, 0, 0, 400, 0), Spacing = 8, FitsHeight = true, Across = Align.STRETCH });
        for (int i = 0; i < 5; i++)
            column.AddChild(new Box { Height = 98 });
        stage.Step();
        // Five children and the four gaps between them make 522, although the column was placed
        // with a height of 0.
        Assert.Equal(5 * 98 + 4 * 8, column.Rect.Height);
        Assert.Equal(400, column.SceneObject.Children[4].Rect!.Width);
    }
}
