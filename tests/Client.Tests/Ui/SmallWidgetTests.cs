/*
 * Checks single widgets on a TestStage: drop-down, troop figure, friend presence, round title,
 * fill bar, rolling number, avatar, screen scaling and troop pictures. Each test adds its widget
 * to the stage, lets time pass in steps and then reads the widget's state, its text or the drawn
 * pixels. The animation tests share one theme: a newer value, or hiding the widget, has to end a
 * running animation at the right value. Every test gets its own stage, because xUnit creates the
 * class anew.
 */
namespace EmberAndOath.Client.Tests;

public sealed class SmallWidgetTests : IDisposable
{
    private readonly TestStage stage = new();

    [Fact]
    public void A_long_drop_down_opens_with_what_is_chosen_clear_of_its_fading_end()
    {
        Choice[] choices = [.. Enumerable.Range(0, 20).Select(number => new Choice($"{number}"))];
        stage.Click(stage.Add(new DropDown { Choices = choices, Value = 12, Width = 600, Place = Place.At(Spot.TOP) }));
        stage.StepSeconds(1);

        ScrollView list = Scenes.Active.Root.GetAllBelow<ScrollView>().Single();
        ListRow chosen = Scenes.Active.Root.GetAllBelow<ListRow>().Single(row => row.IsOwn);
        // Distance from the list's edge at Min.Y to the middle of the chosen row. It has to be at
        // least one row height, to stay clear of the fading, and must leave half a row at the
        // opposite edge so that the row is seen whole.
        float overTheEnd = list.ToLocal(chosen.Rect.MiddleInWorld()).Y - list.Rect.Min.Y;
        Assert.InRange(overTheEnd, chosen.Height, list.Height - chosen.Height / 2);
    }

    [Theory]
    [InlineData("CB_DE", false)]
    [InlineData("CB_OF_A_LATER_VERSION", true)]
    [InlineData(null, true)]
    public void A_troop_figure_wears_its_variant_or_else_the_first(string? variant, bool looksLikeTheFirst)
    {
        TroopFigure figure = stage.Add(new TroopFigure(2) { Size = 600, Place = Place.At(Spot.CENTRE) });
        // Both looks come from the same figure, shown twice. An unknown variant and null have to
        // give the same pixels as the first variant, and CB_DE has to give others.
        Assert.Equal(looksLikeTheFirst, Look(variant).SequenceEqual(Look(SkinType.COUNTRYBALL.GetVariants()![0])));
        Assert.Empty(stage.Errors);

        uint[] Look(string? worn)
        {
            figure.Show(SkinType.COUNTRYBALL, worn);
            using Picture picture = stage.Draw();
            // One row of pixels through the middle of the picture is enough to tell two variants
            // apart.
            return [.. Enumerable.Range(0, picture.Width).Select(x => (uint)picture[x, picture.Height / 2])];
        }
    }

    [Theory]
    [InlineData("OFFLINE", "Seen 5m ago")]
    [InlineData("RANKED_MATCH", "In a ranked battle · 5m")]
    [InlineData("MENU", "Online")]
    public void A_friend_is_shown_with_how_long_a_battle_or_an_absence_has_lasted(string state, string shown)
    {
        stage.SignIn();
        // Five minutes ago serves as both the last visit and the start of the match, so the state
        // alone decides which text appears.
        long start = ServerClock.Now - 5 * ServerClock.MINUTE;
        // With two dollar signs only double braces insert a value. The space between the last two
        // braces keeps them from being read as such a pair.
        InformationController.Instance.SetUserPresence(7,
            $$"""{"state": "{{state}}", "lastSeenDate": {{start}}, "data": {"matchStart": {{start}} } }""");
        PresenceView view = stage.Add(new PresenceView());
        view.Init(7, hideIfMissing: true);
        stage.Read(shown);
    }

    /// <summary>
    /// The limit is left out once the round has passed it, as with 16 of 15, and also when it is 0.
    /// </summary>
    [Theory]
    [InlineData(4, 15, "Round 4/15")]
    [InlineData(16, 15, "Round 16")]
    [InlineData(4, 0, "Round 4")]
    public void A_round_is_counted_up_to_the_limit_but_not_beyond_it(int round, int limit, string shown) =>
        Assert.Equal(shown, RoundTitle.Write(round, limit));

    [Fact]
    public void A_bar_counts_up_and_never_runs_over()
    {
        ProgressBar bar = stage.Add(new ProgressBar { Width = 400 });
        RectTransformFillBar fill = bar.SceneObject.Add(new RectTransformFillBar());
        fill.Animate(0, 10, 10, 1, null);
        stage.StepSeconds(0.5);
        Assert.InRange(bar.Share, 0.4f, 0.6f);
        stage.StepSeconds(1);
        Assert.Equal((1f, "10 / 10"), (bar.Share, bar.Text));
        // The animation from 0 to 5 is still running after five steps. Hiding the bar has to put
        // it at its end at once, 5 / 10 = 0.5, because nobody will see the rest.
        fill.Animate(0, 5, 10, 1, null);
        stage.Step(5);
        bar.Active = false;   // the player looks at another page
        Assert.Equal((0.5f, "5 / 10"), (bar.Share, bar.Text));
        // A ceiling of 0 gives no share to calculate: the bar is full and the text shows the
        // amount alone, even though the ceiling is asked for.
        fill.FillAmount(3, 0, showCeiling: true);
        Assert.Equal((1f, "3"), (bar.Share, bar.Text));
    }

    [Fact]
    public void A_number_rolls_to_exactly_its_new_value()
    {
        Label label = stage.Add(new Label());
        NumericLabelAnimator number = label.SceneObject.Add(new NumericLabelAnimator { label = label });
        number.SetValue(10);
        number.Animate(0, null, 1);
        stage.StepSeconds(0.5);
        Assert.InRange(number.CurrentValue, 1, 9);
        stage.StepSeconds(1);
        Assert.Equal("0", label.Text);
    }

    [Fact]
    public void The_last_value_that_a_number_was_given_is_the_one_that_stays()
    {
        Label label = stage.Add(new Label());
        NumericLabelAnimator number = label.SceneObject.Add(new NumericLabelAnimator { label = label });
        number.Animate(0, 500, null, 2);
        stage.StepSeconds(0.5);
        // This starts while the roll to 500 still has 1.5 seconds to go. The wait of 3 seconds
        // outlasts both, so a first roll that went on would leave 500 behind.
        number.Animate(350, null, 0.5f);
        stage.StepSeconds(3);
        Assert.Equal(("350", 350), (label.Text, number.CurrentValue));

        number.Animate(500, null, 1);
        // A value that is set directly has to stop the roll to 500, which would otherwise
        // overwrite it within the next second.
        number.SetValue(20);
        stage.StepSeconds(2);
        Assert.Equal("20", label.Text);

        number.Animate(500, null, 1);
        stage.Step(5);
        label.Active = false;
        Assert.Equal("500", label.Text);
    }

    [Fact]
    public void Only_avatars_that_are_alive_move_also_in_a_row_that_showed_one()
    {
        AvatarView avatar = stage.Add(new AvatarView { supportsAnimation = true, Avatar = AvatarType.ZOMBIE });
        Image picture = avatar.SceneObject.GetBelow<Image>()!;
        stage.StepSeconds(1);
        Assert.NotEqual(1, picture.Transform.LocalScale.X);

        avatar.Active = false;
        // The avatar changes while the view is hidden, as in a list row that is used again. The
        // scale left by the zombie's movement has to return to 1.
        avatar.Avatar = AvatarType.BULL;
        avatar.Active = true;
        stage.StepSeconds(1);
        Assert.Equal(1, picture.Transform.LocalScale.X);
    }

    [Theory]
    [InlineData(1920, 1080, 1.0)]
    [InlineData(1600, 1200, 1.4)]
    [InlineData(1500, 1000, 1.25)]
    public void Narrow_windows_show_everything_smaller_however_often_they_change(int width, int height, double factor)
    {
        stage.Root.Add(new ScreenResolutionAdapter());
        // The first size is as narrow as 4:3 and already changes the scale. The second has to
        // start from 2160 again: 1500 x 1000 gives 2160 * 1.25 = 2700, not a product of both
        // factors.
        Screen.SetSize(1280, 960);
        Screen.SetSize(width, height);
        Assert.Equal(2160 * factor, ScreenScaler.ReferenceResolution.Y, 0.5);
    }

    [Fact]
    public void Every_skin_has_a_picture_for_every_size_of_troops_and_for_its_plane()
    {
        foreach (SkinType skin in Enum.GetValues<SkinType>().Where(skin => skin.GetSpriteAtlas() is not null))
        {
            // The plane has the highest troop number, so the loop includes it. Skins without a
            // sprite atlas were filtered out above.
            for (int troop = 1; troop <= TroopImageView.PLANE_TROOP_ID; troop++)
            {
                TroopImageView view = stage.Add(TroopImageView.GetTroopImageObject(skin));
                view.SetTroop(skin, "CB_DE", troop);
                Assert.True(view.SceneObject.GetBelow<Image>()!.Sprite is not null, $"{skin} {troop}");
                view.SceneObject.Destroy();
            }
        }

        stage.Step();
        Assert.Empty(stage.Errors);
    }

    public void Dispose() => stage.Dispose();
}
