/*
 * Checks how pages, modals, navigation stacks and tab bars open and close, above all when calls
 * overlap. Opening and closing take time, so a test steps a second to let a change finish, or only
 * a few frames to act in the middle of it. TestScreens supplies the stage, the screens and Focus,
 * which keeps track of what the back key acts on. The last test mixes all of these at random and
 * then checks that nothing is left stuck.
 */
namespace EmberAndOath.Client.Tests;

public sealed class ScreenTests : IDisposable
{
    private readonly TestScreens screens = new();

    private TestStage Stage => screens.Stage;

    [Fact]
    public void A_screen_closes_its_modals_from_the_innermost_out_before_itself()
    {
        TestPage page = screens.AddPage("Page");
        TestModal outer = screens.AddModal("Outer"), inner = screens.AddModal("Inner");
        page.Open();
        page.Present(outer);
        outer.Present(inner);
        Stage.StepSeconds(1);

        List<string> order = [];
        Watch(inner, "inner");
        Watch(outer, "outer");
        // Only the page is told to close; it has to take both modals with it, and its own callback
        // comes last.
        page.Close(() => order.Add("page"));
        Stage.StepSeconds(2);
        Assert.Equal(["inner", "outer", "page"], order);
        Assert.False(page.IsOpen());

        // The component sits in the screen's view, so it needs a view that has been built, and
        // reports the moment when that view is switched off.
        void Watch(UIViewController screen, string name) => screen.viewGo!.Add(new OnGone(() => order.Add(name)));
    }

    [Fact]
    public void The_back_key_closes_what_opened_last_once_for_each_press()
    {
        TestPage page = screens.AddPage("Page");
        TestModal outer = screens.AddModal("Outer"), inner = screens.AddModal("Inner");
        page.Open();
        page.Present(outer);
        outer.Present(inner);
        Stage.StepSeconds(1);

        // The key is held down for a whole second and must close only the inner modal. The outer
        // one would go too if a held key counted again.
        Stage.Input.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.True(inner.IsOpen());
        Stage.Input.Release(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.Equal((true, false), (outer.IsOpen(), inner.IsOpen()));

        // With BackEnabled off, a fresh press does nothing.
        screens.Focus.BackEnabled = false;
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.True(outer.IsOpen());
    }

    [Fact]
    public void A_late_answer_opens_no_screen_of_a_scene_that_has_gone()
    {
        GreetingViewController greeting = screens.Add(new GreetingViewController(), "Greeting");
        greeting.SceneObject.Destroy();
        Stage.Step();
        // The call comes from code that still holds the destroyed controller, as an answer from a
        // server would. It must neither throw nor build a view.
        greeting.Show("Robin");
        Assert.Null(Scenes.FindFirst<GreetingView>());
    }

    [Fact]
    public void A_screen_that_closes_while_its_modal_is_closing_still_closes()
    {
        TestPage page = screens.AddPage("Page");
        TestModal modal = screens.AddModal("Modal");
        page.Open();
        page.Present(modal);
        Stage.StepSeconds(1);

        bool isClosed = false;
        modal.Close(null);
        // Three frames are too few for the modal to finish closing, so the page has to wait for a
        // closing that it didn't start, and must still run its callback.
        Stage.Step(3);
        page.Close(() => isClosed = true);
        Stage.StepSeconds(1);
        Assert.True(isClosed);
    }

    [Fact]
    public void A_modal_opened_again_while_it_closes_stays_open_and_forgets_who_asked()
    {
        TestPage page = screens.AddPage("Page");
        TestModal modal = screens.AddModal("Modal");
        page.Present(modal);
        Stage.StepSeconds(1);

        bool isClosed = false;
        modal.Close(() => isClosed = true);
        Stage.Step(3);
        // Reopening cancels the closing. The earlier callback must never run, as the modal did not
        // close, and the back key must work for it again.
        page.Present(modal);
        Stage.StepSeconds(1);
        Assert.Equal((true, false), (modal.IsOpen(), isClosed));
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.False(modal.IsOpen());
    }

    [Fact]
    public void A_modal_opened_again_while_the_one_over_it_closes_stays_open()
    {
        TestModal outer = screens.AddModal("Outer"), inner = screens.AddModal("Inner");
        outer.Open();
        outer.Present(inner);
        Stage.StepSeconds(1);
        outer.Close(null);
        Stage.Step(3);
        // The outer modal was still waiting for the inner one to go. Reopening it saves only the
        // outer; the inner one finishes closing.
        outer.Open();
        Stage.StepSeconds(1);
        Assert.Equal((true, false), (outer.IsOpen(), inner.IsOpen()));
    }

    [Fact]
    public void A_double_click_on_the_close_button_closes_one_modal()
    {
        TestModal outer = screens.AddModal("Outer"), inner = screens.AddModal("Inner");
        outer.Open();
        outer.Present(inner);
        Stage.StepSeconds(1);
        RoundButton close = inner.viewGo!.GetBelow<RoundButton>()!;
        Stage.Click(close);
        // The second click must neither close the modal beneath nor count twice.
        Stage.Click(close);
        Stage.StepSeconds(1);
        Assert.Equal((true, false), (outer.IsOpen(), inner.IsOpen()));
        inner.Open();
        // Opened again, the same button must become clickable once more; a guard against double
        // clicks that was never reset would fail here.
        Stage.StepUntil(() => Stage.CanClick(close), seconds: 1);
    }

    [Fact]
    public void A_stack_leads_there_and_back()
    {
        UINavigationController stack = screens.Add(new UINavigationController(), "Stack");
        TestPage list = screens.AddPage("List"), detail = screens.AddPage("Detail");
        List<UIViewController> tops = [];
        stack.OnActiveControllerChange += tops.Add;
        int popped = 0;

        // The stack is still empty, so this callback is not run; that is why three calls to Pop
        // give a count of 2.
        stack.Pop(() => popped++);
        stack.Push(list);
        Assert.True(list.IsOpen());
        stack.Push(detail);
        stack.Push(detail);   // a double click
        Stage.StepSeconds(1);
        Assert.Equal((2, false, true), (stack.StackSize, list.IsOpen(), detail.IsOpen()));

        stack.Pop(() => popped++);
        Stage.StepSeconds(1);
        stack.Pop(() => popped++);
        Stage.StepSeconds(1);
        Assert.Equal((0, 2), (stack.StackSize, popped));
        // The repeated push of detail adds no entry, and neither does the last Pop, which leaves
        // no screen on top.
        Assert.Equal([list, detail, list], tops);
    }

    [Fact]
    public void A_bar_shows_one_tab_and_its_signs()
    {
        UITabBarController bar = AddBar(out TestPage[] pages, out SceneObject[] signs);
        var section = new TabSection { viewControllers = [pages[0], pages[1]], sectionSelected = SceneObject.WithRect("Section") };
        bar.sections.Add(section);
        // The first tab counts as the chosen one even before the bar is opened.
        Assert.True(bar.IsTabOpen(0));

        bar.Open();
        Assert.Equal([true, false, false], signs.Select(sign => sign.Active));
        Assert.True(section.sectionSelected!.Active);
        bar.Open(2);
        // The switch to the third tab is still running, so this request is dropped and not queued.
        bar.Open(pages[1]);   // too early
        Stage.StepSeconds(1);
        Assert.Equal([false, false, true], pages.Select(page => page.IsOpen()));
        Assert.Equal([false, false, true], signs.Select(sign => sign.Active));
        // The section holds only the first two pages, so its sign goes out with the third tab.
        Assert.False(section.sectionSelected.Active);
    }

    [Fact]
    public void A_bar_that_closes_during_a_switch_closes_whole_and_opens_again()
    {
        UITabBarController bar = AddBar(out TestPage[] pages, out _);
        bar.Open();
        Stage.StepSeconds(1);
        bool isClosed = false;
        bar.Open(1);
        Stage.Step(2);
        // Two frames into the switch one page is leaving and another arriving; closing must catch
        // both and still report the end.
        bar.Close(() => isClosed = true);
        Stage.StepSeconds(1);
        Assert.True(isClosed);
        Assert.DoesNotContain(pages, page => page.IsOpen());

        bar.Open(2);
        Assert.True(pages[2].IsOpen());
    }

    [Fact]
    public void Tabs_that_are_pressed_too_fast_show_where_the_player_is()
    {
        UITabBarController bar = screens.Add(new UITabBarController(), "Bar");
        bar.viewControllers.AddRange([screens.AddPage("One"), screens.AddPage("Two"), screens.AddPage("Three")]);
        BarTab[] tabs = [new(), new(), new()];
        Stage.Add(new TabBar { Tabs = tabs });
        bar.UseTabs(tabs);
        bar.Open();
        Stage.StepSeconds(1);

        Stage.Click(tabs[1]);
        Stage.Click(tabs[2]);
        // The second click came during the switch and was refused, so the pressed tab must not
        // stay lit: the lit tab has to match the page that is opening.
        Assert.Equal([false, true, false], tabs.Select(tab => tab.IsOn));
        Stage.StepSeconds(1);
        Assert.True(bar.IsTabOpen(1));
        Stage.Click(tabs[2]);
        Stage.StepSeconds(1);
        Assert.Equal((true, true), (bar.IsTabOpen(2), tabs[2].IsOn));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void However_fast_the_player_is_nothing_gets_stuck(int seed)
    {
        // A fixed seed repeats the same sequence of choices, so a failing case can be run again.
        var random = new Random(seed);
        UITabBarController bar = AddBar(out TestPage[] pages, out _);
        UINavigationController stack = screens.Add(new UINavigationController(), "Stack");
        TestPage[] deeper = [screens.AddPage("Deeper 1"), screens.AddPage("Deeper 2")];
        TestModal[] modals = [screens.AddModal("Modal 1"), screens.AddModal("Modal 2"), screens.AddModal("Modal 3")];

        for (int i = 0; i < 3000; i++)
        {
            // Only screens with no modal of their own on top may present one, as a player can
            // reach no others.
            UIViewController[] open = [.. pages.Concat<UIViewController>(modals).Where(screen => screen.IsOpen() && !screen.IsPresentingModal())];
            TestModal modal = modals[random.Next(modals.Length)];
            switch (random.Next(8))
            {
                case 0: bar.Open(random.Next(3)); break;
                case 1: bar.Open(); break;
                case 2 when random.Next(4) == 0: bar.Close(null); break;
                // A modal may not be presented by itself or by a screen that it carries, directly
                // or through others, since the chain of presenters would then run in a circle. If
                // a condition fails, this round does nothing.
                case 3 when open.Length > 0 && open[random.Next(open.Length)] is var below && below != modal && !IsAbove(modal, below): below.Present(modal); break;
                case 4: modal.Close(null); break;
                case 5: Stage.Press(Key.ESCAPE); break;
                case 6: stack.Push(deeper[random.Next(2)]); break;
                case 7: stack.Pop(null); break;
            }

            // Steps 0 to 11 frames, so actions fall into the same frame or into the middle of an
            // animation.
            Stage.Step(random.Next(12));
        }

        // Whatever is open now can be left by the back key alone, and everything can be opened afresh.
        for (int i = 0; i < modals.Length; i++)
        {
            // A press could be lost while a screen is still moving, so each one waits for the last
            // to settle. One press for each modal is enough.
            Stage.StepSeconds(1);
            Stage.Press(Key.ESCAPE);
        }

        Stage.StepSeconds(1);
        Assert.Null(screens.Focus.GetLastNavigatable());
        Assert.DoesNotContain(UIManager.Instance.modalUI.SceneObject.Children.ToArray(), view => view.Active);

        bool isClosed = false;
        bar.Close(() => isClosed = true);
        Stage.StepSeconds(1);
        Assert.True(isClosed);
        bar.Open(1);
        Stage.StepSeconds(1);
        Assert.Equal([false, true, false], pages.Select(page => page.IsOpen()));

        while (stack.StackSize > 0)
        {
            int size = stack.StackSize;
            stack.Pop(null);
            Stage.StepSeconds(1);
            // Each Pop must take off exactly one screen; if one were stuck, this would fail
            // instead of looping for ever.
            Assert.Equal(size - 1, stack.StackSize);
        }
    }

    public void Dispose() => screens.Dispose();

    /// <summary>
    /// Tells whether modal presents below, directly or through others. If modal 1 presents 2 and 2
    /// presents 3, then for modal 1 and below 3 the walk goes from 3 to 2 to 1 and returns true. It
    /// ends at a screen that is no modal or has no presenter.
    /// </summary>
    private static bool IsAbove(UIModalViewController modal, UIViewController below)
    {
        for (UIViewController? at = below; at is UIModalViewController { Presenter: { } presenter }; at = presenter)
        {
            if (presenter == modal)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Pages and signs are matched by position, so both arrays must keep the same order and length.
    /// </summary>
    private UITabBarController AddBar(out TestPage[] pages, out SceneObject[] signs)
    {
        UITabBarController bar = screens.Add(new UITabBarController(), "Bar");
        pages = [screens.AddPage("One"), screens.AddPage("Two"), screens.AddPage("Three")];
        signs = [SceneObject.WithRect("1"), SceneObject.WithRect("2"), SceneObject.WithRect("3")];
        bar.viewControllers.AddRange(pages);
        bar.tabIconsSelected.AddRange(signs);
        return bar;
    }

    private sealed class OnGone(Action action) : Component
    {
        protected override void OnDisable() => action();
    }
}
