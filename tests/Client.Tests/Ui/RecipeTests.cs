/*
 * Shows the usual ways to build screens, server calls, lists and texts, and checks what each
 * promises. The nested Shop and Entry are the smallest screen and row that use them. Shop stores
 * the callbacks of its server calls instead of sending anything, so a test plays the server by
 * invoking one with the result it wants.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class RecipeTests : IDisposable
{
    private readonly TestScreens screens = new();

    private TestStage Stage => screens.Stage;

    public void Dispose() => screens.Dispose();

    [Fact]
    public void A_screen_is_built_when_it_is_first_opened_and_listens_only_while_it_is_open()
    {
        Shop shop = Screens.Get<Shop>();
        Assert.Null(shop.viewGo);

        UIManager.PresentModal(shop);
        // Presenting the open shop again must not add a second listener, which the count of 1
        // below proves.
        UIManager.PresentModal(Screens.Get<Shop>());
        shop.coins.Value = 7;
        Assert.Equal("7", shop.view.coins.Text);
        Assert.Equal(1, shop.coins.OnValueChanged.Count);

        shop.Close();
        // The value changes but the label keeps "7", since closing has ended the watch.
        shop.coins.Value = 8;
        Assert.Equal("7", shop.view.coins.Text);
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void Two_clicks_ask_the_server_once_and_a_refusal_is_told_in_its_own_words()
    {
        Shop shop = Screens.Get<Shop>();
        shop.Buy();
        shop.Buy();
        Assert.True(SpinnerViewController.Instance.IsOpen);

        // Only one callback was stored, so the second Buy was swallowed while the first waited.
        // Assert.Single returns that callback, and it is called at once with the refusal.
        Assert.Single(shop.answers)(ConnectionResult.NEED_UPDATE);
        Assert.False(SpinnerViewController.Instance.IsOpen);
        Assert.Equal(Localization.Say(LocKey.ERROR_NEED_UPDATE), Scenes.FindFirst<AlertView>()!.content.Text);
        Assert.Equal(0, shop.coins.Value);
    }

    [Fact]
    public void A_screen_that_goes_releases_the_spinner_and_still_gets_what_was_granted()
    {
        Shop shop = Screens.Get<Shop>();
        shop.Buy();
        shop.SceneObject.Destroy();
        Stage.Step();
        Assert.False(SpinnerViewController.Instance.IsOpen);

        // Now a second shop waits while the answer to the destroyed one arrives. The first shop's
        // coins still grow by 100.
        Screens.Get<Shop>().Buy();
        shop.answers[0](ConnectionResult.SUCCESS);
        Assert.Equal(100, shop.coins.Value);
        Assert.True(SpinnerViewController.Instance.IsOpen);   // another request is still waiting
    }

    [Fact]
    public void Tab_reaches_every_row_of_a_list_and_the_wheel_moves_by_one()
    {
        PooledList<Entry, int> list = Stage.Add(new PooledList<Entry, int> { Place = Place.Centre(1000, 600) });
        list.Show(Enumerable.Range(0, 12));
        Stage.Step(3);

        Stage.Input.MoveMouse(Hands.MiddleOf(list));
        Stage.Input.TurnWheel(new Vector2(0, -1));
        Stage.Step(2);
        // One notch moves by exactly one row: its height of 200, set in Entry, and the gap.
        Assert.Equal(200 + ListRow.GAP, list.scrollView.Scrolled.Y);

        foreach (Entry row in list.Items)
        {
            Stage.Press(Key.TAB);
            // Twelve rows of 200 don't fit into 600, so the list has to scroll the focused row
            // into view for it to be clickable.
            Assert.True(row.IsFocused && Stage.CanClick(row));
        }
    }

    [Theory]
    [InlineData(Language.EN, "<size=900>Bob")]
    [InlineData(Language.EN, "</noparse><b>Bob<br>")]
    [InlineData(Language.AR, "<size=900>Bob")]
    [InlineData(Language.AR, ">009=ezis<Bob")]
    public void What_a_player_wrote_is_never_markup(Language language, string name)
    {
        Localization.SelectedLanguage = language;
        // The size of the name with markup switched off is the measure. If a tag such as size=900
        // were obeyed, or swallowed, the caption's size would differ by more than 12. The last
        // case spells the tag backwards, because preparing a right-to-left text may turn it round
        // into a real one.
        Vector2 plain = new Label { Format = TextStyle.BODY with { RichText = false }, Text = name }.GetPreferredSize();

        Caption[] shown = [new() { Written = name }, new() { Text = PlayerText.Line(name) }, new() { Text = Localization.Prepare(PlayerText.Quote(name)) }];
        Assert.All(shown, caption => Assert.InRange(Vector2.Distance(plain, caption.GetPreferredSize()), 0, 12));
    }

    [Theory]
    [InlineData(Language.EN, "12,450", "adam Çağ Cem Émile Eve zoe")]
    [InlineData(Language.TR, "12.450", "adam Cem Çağ Émile Eve zoe")]
    public void Numbers_and_names_follow_the_language(Language language, string number, string names)
    {
        Localization.SelectedLanguage = language;
        Assert.Equal(number, Formats.Number(12450));
        // Both orders ignore case. English treats Ç as a kind of C, so Çağ precedes Cem by its
        // second letter; in Turkish Ç is a letter after C, so Cem comes first.
        Assert.Equal(names, string.Join(' ', "zoe Eve Çağ Émile adam Cem".Split(' ').Order(NameOrder.Current)));
    }

    private sealed class ShopView : View
    {
        public Label coins = null!;
    }

    /// <summary>
    /// The label is created and stored while the view's content is built, so view.coins is null
    /// until then.
    /// </summary>
    private sealed class Shop() : UIModalViewController<ShopView>(view => new Modal(view) { Content = [view.coins = new Label()] })
    {
        public readonly ObservableInt coins = new();
        public readonly List<Action<ConnectionResult>> answers = [];

        public override void Open()
        {
            base.Open();
            // Tied to the time the screen is open, so it needs no matching removal in a Close
            // method.
            WhileOpen.Watch(coins, amount => view.coins.Text = $"{amount}");
        }

        // Adds 100 if call.Succeeded accepts the result, otherwise 0. The callback touches only
        // coins and not the view, so it also works after the screen has gone.
        public void Buy() => CallServer(call => answers.Add(result => coins.Value += call.Succeeded(result) ? 100 : 0));
    }

    private sealed class Entry : ListRow, IPoolObject<int>
    {
        public void Initialize(int content) => Height = 200;
    }
}
