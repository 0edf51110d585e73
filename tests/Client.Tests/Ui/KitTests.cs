/*
 * Checks small, independent interface helpers: slider arrows, blinking, shortcut bars, text
 * sizing, paging, visibility rules and some line geometry. Each test attaches a helper to an
 * element on the shared stage, steps the frames it needs, and reads the outcome from the element
 * itself. The stage belongs to one test instance and is disposed after it. Several expected
 * numbers follow from the sizes chosen in the test, so the two must be changed together.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class KitTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Arrows_move_a_slider_to_its_end_and_the_label_follows()
    {
        Slider slider = stage.Add(new Slider { Min = 0, Max = 15 });
        Label label = stage.Add(new Label());
        label.SceneObject.Add(new SliderLabel { slider = slider, label = label });
        Button up = stage.Add(new Button { Behaviours = [new SliderArrow { slider = slider }] });
        Button down = stage.Add(new Button { Behaviours = [new SliderArrow { slider = slider, increment = -10 }] });
        // Gives the helpers a frame to take over the slider's state: at 0 the label reads "0" and
        // the way down is shut.
        stage.Step();
        Assert.Equal(("0", true, false), (label.Text, up.Interactable, down.Interactable));

        // No frame is stepped after the presses, so label and arrows must follow the value at
        // once. The result may not pass Max, which also shuts the way up.
        up.Submit();
        up.Submit();
        Assert.Equal(("15", false, true), (label.Text, up.Interactable, down.Interactable));
    }

    [Fact]
    public void A_blink_is_gone_after_half_a_second_and_back_after_another()
    {
        Box box = stage.Add(new Box { Behaviours = [new SmoothBlink()] });
        // Four steps of 0.125 are exactly 0.5 in binary, so alpha can be compared with 0 and 1
        // without a tolerance.
        stage.Step(4, 0.125);
        Assert.Equal(0, box.SceneObject.Get<Group>()!.Alpha);
        stage.Step(4, 0.125);
        Assert.Equal(1, box.SceneObject.Get<Group>()!.Alpha);
    }

    [Fact]
    public void Shortcuts_scroll_to_their_places_and_follow_the_scrolling()
    {
        // The places lie at 0, 1000 and 2000 in a content 3000 wide. Seen through a view of 600,
        // it can scroll by 2400.
        Box[] places = [.. Enumerable.Range(0, 3).Select(i => new Box { Place = Place.At(Spot.LEFT, i * 1000, 0, 10, 10) })];
        ScrollView list = stage.Add(new ScrollView
        {
            Horizontal = true, Vertical = false, Place = Place.Centre(600, 200), Content = new Box { Width = 3000, Children = places },
        });
        var group = new ToggleGroup();
        Toggle[] toggles = [.. places.Select(_ => stage.Add(new Toggle { Group = group }))];
        list.SceneObject.Add(new ShortcutBarView { scrollRect = list, pivots = [.. places.Select(place => place.Rect)], toggles = toggles });
        stage.Step(2);
        Assert.True(toggles[0].IsOn);

        toggles[2].Submit();
        // Brings the place at 2000 to the middle of the view: 2000 - 300 = 1700.
        Assert.Equal(1700, list.Scrolled.X);
        // Half of 2400 is 1200. The toggle must follow the scrolling without pulling the list to
        // its own place, which would be 1000 - 300 = 700.
        list.HorizontalPosition = 0.5f;
        stage.Step();
        Assert.Equal((true, 1200), (toggles[1].IsOn, list.Scrolled.X));
    }

    [Fact]
    public void A_list_glides_until_an_item_can_be_seen()
    {
        var rows = new Column { FitsHeight = true, Children = [.. Enumerable.Range(0, 30).Select(_ => new Box { Height = 100 })] };
        ScrollView list = stage.Add(new ScrollView { Place = Place.Centre(600, 600), Content = rows });
        stage.Step();
        list.SceneObject.Add(new CenterVerticalScrollOnItem()).Center(15, 1);
        stage.StepSeconds(1);
        // Row 15 spans 1500 to 1600, so the view of 600 shows it whole for offsets from 1000 to
        // 1500; the bounds leave 50 to spare at both ends, and exact centring would give 1250.
        Assert.InRange(list.Scrolled.Y, 1050, 1450);
    }

    [Fact]
    public void A_box_grows_with_its_text_up_to_its_limits()
    {
        Box box = stage.Add(new Box { Place = Place.Centre(100, 100) });
        Label label = box.AddChild(new Label { Text = "Attack" });
        box.SceneObject.Add(new TextSizer { Text = label, Padding = new Vector2(20, 10), MaxSize = new Vector2(600, float.PositiveInfinity) });
        stage.Step();
        float narrow = box.Width;
        // The horizontal padding is added once in all, not once for each side.
        Assert.Equal(label.GetPreferredSize().X + 20, narrow, 1);
        label.Text = string.Join(' ', Enumerable.Repeat("Attack", 30));
        stage.Step();
        // The text may be 600 wide and the padding adds 20, which makes 620. The height has no
        // limit, so the rest wraps into further lines instead of being cut off.
        Assert.InRange(box.Width, narrow + 1, 620);
        Assert.False(label.IsCutOff);
    }

    [Fact]
    public void Labels_share_the_size_of_the_longest_and_grow_again_with_shorter_words()
    {
        Label[] labels = [.. Enumerable.Range(0, 2).Select(_ => stage.Add(new Label { Text = "Attack", Format = TextStyle.LABEL, Place = Place.Centre(300, 80) }))];
        Box group = stage.Add(new Box { Behaviours = [new UniformFontGroup { labels = labels }] });
        labels[1].Text = "Reinforcements";
        Reopen();
        Assert.True(labels[0].FontSize < TextStyle.LABEL.Size);
        Assert.Equal(labels[1].FontSize, labels[0].FontSize);

        // Growing back works only if the group measures from the style's size; measured from the
        // size already reduced, labels could only shrink.
        labels[1].Text = "Move";
        Reopen();
        Assert.Equal(TextStyle.LABEL.Size, labels[0].FontSize);

        // Sizes are worked out anew when the group is enabled, so a changed text alone is not
        // enough here.
        void Reopen()
        {
            group.Active = false;
            group.Active = true;
            stage.Step(2);
        }
    }

    [Fact]
    public void A_mail_for_help_names_the_account_and_keeps_its_text_whole()
    {
        Uri? opened = null;
        // Catches the page instead of opening it, and has to be in place before the click.
        PlatformServices.Browser = new SystemBrowser(page => opened = page);
        ServiceSettings.Current = new ServiceSettings { SUPPORT_ADDRESS = "help@example.com" };
        Button button = stage.Add(new Button());
        stage.SignIn();
        button.SceneObject.Add(new ContactUsButton());
        stage.Click(button);

        string query = opened!.Query;
        // A raw # would end the query and move the rest of the mail's text into the fragment.
        // Hence it must be escaped, and the fragment must be empty.
        Assert.DoesNotContain(' ', query);
        Assert.DoesNotContain('#', query);
        Assert.StartsWith("?body=User ID: #", Uri.UnescapeDataString(query), StringComparison.Ordinal);
        Assert.Equal("", opened.Fragment);
    }

    [Fact]
    public void A_label_follows_a_field_and_keeps_passwords()
    {
        var field = stage.Add(new TextField { Text = "Al" });
        var copy = new CopyInputFieldValue { inputField = field };
        var label = stage.Add(new Label { Behaviours = [copy] });
        Assert.Equal("Al", label.Text);
        field.Text = "Aldric";
        Assert.Equal("Aldric", label.Text);
        // Set before the text changes, so the label never receives the readable password; its
        // eight characters become eight asterisks.
        field.IsSecret = true;
        field.Text = "sesame12";
        Assert.Equal("********", label.Text);
        // The source goes before its follower, which must then let go of it without an error.
        field.SceneObject.Destroy();
        label.SceneObject.Destroy();
        stage.Step();
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 3)]
    public void A_paged_list_opens_at_its_first_or_last_page(bool first, int page)
    {
        // Five pages of 1000 in a view of the same width. With one spacer the last page to open at
        // is index 3, not 4, so the offset is 3000; the first page is not shifted.
        var row = new Row { FitsWidth = true, Children = [.. Enumerable.Range(0, 5).Select(_ => new Box { Width = 1000, Height = 300 })] };
        var pages = new PageSnap();
        ScrollView view = stage.Add(new ScrollView
        {
            Horizontal = true, Vertical = false, Place = Place.Centre(1000, 300), Content = row,
            Behaviours = [pages, new ResetScrollPositionOnEnable { first = first, spacers = 1 }],
        });
        stage.Step(5);
        Assert.Equal((page, page * 1000), (pages.CurrentPage, view.Scrolled.X));
    }

    [Fact]
    public void What_belongs_to_other_editions_or_to_administrators_is_hidden()
    {
        // Both objects name IOS, so the other flag decides: the test runs as ANDROID, and
        // STANDALONE does not match.
        SceneObject phone = Add(new EnableInPlatform { platforms = Platform.ANDROID | Platform.IOS });
        SceneObject desktop = Add(new EnableInPlatform { platforms = Platform.IOS | Platform.STANDALONE });
        Assert.True(phone.Active);
        Assert.False(desktop.Active);

        Assert.False(Add(new EnableForAdmin()).Active);
        // The rule is tested on a new object after signing in, not on the one that was hidden
        // before.
        stage.SignIn("admin");
        Assert.True(Add(new EnableForAdmin()).Active);

        SceneObject Add(Component component) => stage.Root.AddChild(new SceneObject("Thing", component));
    }

    [Fact]
    public void Two_lines_meet_once_or_never()
    {
        // Each pair of points gives a line: y = x and y = 2 - x meet at (1, 1).
        Assert.Equal(new Vector2(1, 1), LineUtils.CalculateIntersection(Vector2.Zero, new(2, 2), new(0, 2), new(2, 0)));
        // Parallel lines give zero, so a caller can't tell this from a meeting at the origin.
        Assert.Equal(Vector2.Zero, LineUtils.CalculateIntersection(new(0, 1), new(1, 1), new(0, 2), new(1, 2)));
    }
}
