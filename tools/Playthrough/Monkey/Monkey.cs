using System.Numerics;

namespace EmberAndOath.Playthrough;

/// <summary>
/// Clicks on everything that can be clicked, beginning with what it has tried least. It also types, drags, goes back and resizes the window.
/// </summary>
internal sealed class Monkey(LiveGame game, Random chance)
{
    private const double FRAME = 0.1;

    /// <summary>Buttons that leave the account or the game start with so many counted clicks, so that others come first.</summary>
    private const int RELUCTANCE = 6;

    private static readonly (int Width, int Height)[] WINDOWS = [(1920, 1080), (1280, 720), (1440, 1080), (2560, 1080)];
    private static readonly Key[] KEYS = [Key.TAB, Key.ENTER, Key.SPACE, Key.BACKSPACE, Key.DOWN];
    private static readonly LocKey[] FAREWELLS = [LocKey.SIGN_OUT, LocKey.ACCOUNT_DELETE, LocKey.GRAPHICS_SETTINGS_QUIT];

    private static readonly string[] WORDS =
    [
        "Anna", "an", "12", "99999999999", "-1", " ", "<b><size=900>{0}</size>", "سلام Anna", "한글 😀", "../../x", new('W', 300),
    ];

    private readonly Dictionary<string, int> clicks = [];

    private Input Input => game.Input;

    private Vector2 Anywhere => new(chance.Next(Screen.Width), chance.Next(Screen.Height));

    /// <param name="tell">Called with a description of each action.</param>
    /// <returns>False once the program shall end.</returns>
    public bool TryStep(Action<string> tell)
    {
        IEnumerable<string?> action = chance.Next(100) switch
        {
            < 60 when Pointers.Focused is { TakesText: true } && chance.Next(2) == 0 => Type(),
            < 30 when Scenes.FindFirst<GameViewController>()?.mapViewController is { } map && Camera.Main is { } camera => TapLand(map, camera),
            < 76 => ClickControl(),
            < 82 => Click("somewhere", Anywhere),
            < 87 => Drag(),
            < 90 => Scroll(),
            < 96 => Press(Key.ESCAPE),
            < 99 => Press(Pick(KEYS)),
            _ => Resize(),
        };

        // Each part of an action gets a frame. Mostly a few frames follow for animations, and sometimes the next click comes at once.
        foreach (string? words in action.Concat(new string?[chance.Next(5) == 0 ? 0 : chance.Next(2, 7)]))
        {
            if (words != null)
                tell(words);
            if (!game.TryStep(FRAME))
                return false;
        }

        return true;
    }

    private IEnumerable<string?> ClickControl()
    {
        // CanReach takes long, so it comes last and only runs until the first widget is found.
        var tried = Eyes.All<Widget>().Where(widget => widget is IClickHandler and not Control { CanBeUsed: false } && IsOnScreen(widget))
            .Select(widget => (Widget: widget, Name: NameOf(widget)))
            .OrderBy(control => (ClicksOn(control.Name) + 1) * (0.2 + chance.NextDouble()))
            .FirstOrDefault(control => Pointers.CanReach(control.Widget.SceneObject, Hands.MiddleOf(control.Widget)));
        if (tried.Widget is null)
            return Click("somewhere", Anywhere);

        clicks[tried.Name] = ClicksOn(tried.Name) + 1;
        IEnumerable<string?> click = Click(tried.Name, Hands.MiddleOf(tried.Widget));
        return chance.Next(8) == 0 ? click.Concat(Click("again", Hands.MiddleOf(tried.Widget))) : click;
    }

    private IEnumerable<string?> TapLand(MapViewController map, Camera camera)
    {
        if (map.nationViewControllers.Length == 0 || Pick(map.nationViewControllers) is not { Nation: not null } land)
            return Click("somewhere", Anywhere);

        Vector3 place = camera.WorldToScreen(land.GetNationIconsPosition());
        return Click($"territory {land.NationId}", new Vector2(place.X, place.Y), heldFrames: chance.Next(6) == 0 ? 7 : 0);
    }

    private IEnumerable<string?> Click(string what, Vector2 place, int heldFrames = 0)
    {
        Input.MoveMouse(place);
        Input.Press(MouseButton.LEFT);
        yield return $"{(heldFrames > 0 ? "hold" : "click")} {what}";
        for (; heldFrames > 0; heldFrames--)
            yield return null;
        Input.Release(MouseButton.LEFT);
        yield return null;
    }

    private IEnumerable<string?> Drag()
    {
        (Vector2 from, Vector2 to) = (Anywhere, Anywhere);
        Input.MoveMouse(from);
        Input.Press(MouseButton.LEFT);
        yield return $"drag from {from} to {to}";
        for (int third = 1; third <= 3; third++)
        {
            Input.MoveMouse(Vector2.Lerp(from, to, third / 3f));
            yield return null;
        }

        Input.Release(MouseButton.LEFT);
        yield return null;
    }

    private IEnumerable<string?> Scroll()
    {
        Input.MoveMouse(Anywhere);
        Input.TurnWheel(new Vector2(0, chance.Next(-12, 6)));
        yield return $"turn the wheel at {Input.MousePosition}";
    }

    private IEnumerable<string?> Type()
    {
        string words = Pick(WORDS);
        Input.Type(words);
        return chance.Next(2) == 0 ? [$"type \"{words}\""] : Press(Key.ENTER).Prepend($"type \"{words}\"");
    }

    private IEnumerable<string?> Press(Key key)
    {
        Input.Press(key);
        yield return $"press {key}";
        Input.Release(key);
    }

    private IEnumerable<string?> Resize()
    {
        (int width, int height) = Pick(WINDOWS);
        Screen.SetSize(width, height);
        yield return $"resize to {width}x{height}";
    }

    private int ClicksOn(string name)
    {
        if (!clicks.ContainsKey(name))
            clicks[name] = FAREWELLS.Any(farewell => name.EndsWith($"\"{Localization.Say(farewell)}\"")) ? RELUCTANCE : 0;
        return clicks[name];
    }

    private T Pick<T>(T[] all) => all[chance.Next(all.Length)];

    private static bool IsOnScreen(Widget widget) =>
        Hands.MiddleOf(widget) is { X: >= 0, Y: >= 0 } middle && middle.X < Screen.Width && middle.Y < Screen.Height;

    // The rows of a list count as one: trying each of two hundred players would leave no time for anything else.
    private static string NameOf(Widget widget)
    {
        string screen = widget.SceneObject.GetInParents<View>()?.GetType().Name ?? "";
        string kind = widget.GetType().Name;
        if (widget is not (EmberButton or Tab or Toggle or ToolButton or RoundButton or MenuTile))
            return $"{screen} {kind}";
        return $"{screen} {kind} \"{Eyes.Texts(widget).FirstOrDefault() ?? widget.SceneObject.GetBelow<SymbolImage>()?.Symbol}\"";
    }
}
