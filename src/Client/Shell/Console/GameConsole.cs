/*
 * Reads lines typed into an in-game console, runs those that begin with a slash as commands, and
 * prints the others. A submitted line goes through Submit, which records it in the history, to
 * Run, which finds the command, checks its arguments and calls it. Printed text ends up in the Log
 * overload with a colour, which appends to the output and hands the whole text to the view. Awake
 * builds that view, so it has to run before anything is logged or opened.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Lets administrators type commands while they play. Other parts of the game add their own with <see cref="AddCommand"/>, and
/// remove them with <see cref="RemoveCommand"/> when they end.
/// </summary>
public sealed class GameConsole : Singleton<GameConsole>
{
    public static readonly SKColor COLOR_TEXT = new(0xFF, 0xFF, 0xFF);
    public static readonly SKColor COLOR_COMMAND = new(0xF7, 0xD3, 0x58);
    public static readonly SKColor COLOR_NOTICE = new(0xDA, 0xA5, 0x20);
    public static readonly SKColor COLOR_ERROR = new(0xFA, 0x58, 0x58);

    private readonly CommandList commands = new();
    private readonly ConsoleOutput output = new();
    private readonly List<string> history = [];
    /// <summary>
    /// Ranges from 0 to history.Count. The value history.Count means that no earlier line is
    /// selected.
    /// </summary>
    private int historyIndex;
    /// <summary>
    /// Whether the toggle input was already there in the previous enabled update. Toggle runs only
    /// when the input newly appears.
    /// </summary>
    private bool inputLocked;

    private ConsoleView view = null!;

    /// <summary>Whether the player may open the console. Only accounts that the server marks as administrators may.</summary>
    public bool Enabled { get; set; }

    public bool isOpen { get; private set; }

    protected override void Awake()
    {
        base.Awake();
        view = ConsoleLayout.Build(SceneObject);
        view.commandInput.onSubmit += Submit;
        view.commandInput.TakesKey = HandleKey;
    }

    protected override void Start()
    {
        foreach (Command command in BuiltInCommands.For(this))
            AddCommand(command);
        TimeUtils.Offset = PersistentData.GetLong(Variables.TIME_OFFSET, 0);
        // Enabled stays false until an account is loaded, unless other code sets it.
        if (InformationController.Instance is { } information)
            WhileAlive.Listen(information.OnAccountLoaded, user => Enabled = user.accountInfo.admin);
    }

    protected override void Update()
    {
        if (!Enabled)
            return;
        bool isWanted = IsToggleWanted(Pointers.Input);
        if (isWanted && !inputLocked)
            Toggle();
        inputLocked = isWanted;   // three fingers on the screen toggle only once
    }

    public void Open()
    {
        isOpen = true;
        view.Show();
        Pointers.Focus(view.commandInput);
    }

    public void Close()
    {
        isOpen = false;
        view.Hide(null);
    }

    public void Toggle()
    {
        if (isOpen)
            Close();
        else
            Open();
    }

    public void AddCommand(Command command)
    {
        if (!commands.Add(command))
            Engine.Log.Error($"Command {command.name} already exists");
    }

    public void RemoveCommand(string name) => commands.Remove(name);

    public Command? GetCommand(string name) => commands.Find(name);

    public void Log(string text) => Log(text, COLOR_TEXT);

    public void LogNotice(string text) => Log(text, COLOR_NOTICE);

    public void LogError(string text) => Log(text, COLOR_ERROR);

    public void Log(string text, SKColor color)
    {
        output.Append(text, color);
        view.Write(output.Text);
    }

    /// <summary>Runs a line such as "/help echo" as a command. A line without a slash is only printed.</summary>
    public void Run(string text)
    {
        // "/" and "/ help" are printed as text as well. Past this check, the text after the slash
        // starts with something other than white space, and words[0] below relies on that.
        if (text.Length < 2 || text[0] != '/' || char.IsWhiteSpace(text[1]))
        {
            Log(text);
            return;
        }

        Log(text, COLOR_COMMAND);
        // "/help echo" gives the name "help" and the single argument "echo".
        List<string> words = CommandList.Split(text[1..]);
        List<string> arguments = words[1..];
        if (GetCommand(words[0]) is not { } command)
            LogError($"Unknown command {words[0]}");
        else if (command.Accepts(arguments))
            command.callback?.Invoke(command, arguments);
        else
            LogNotice(command.GetUsage());
    }

    private static bool IsToggleWanted(Input input) =>
        input.WasPressed(Key.BACKQUOTE) || (input.IsDown(Key.CONTROL) && input.WasPressed(Key.T)) || input.Touches.Count == 3;

    /// <summary>
    /// True means that the key has been dealt with here, so that UP, DOWN and TAB don't also edit
    /// the text. Other keys are left to the field.
    /// </summary>
    private bool HandleKey(KeyTyped typed)
    {
        switch (typed.Key)
        {
            case Key.UP: ShowOlder(); return true;
            case Key.DOWN: ShowNewer(); return true;
            case Key.TAB: Complete(); return true;
            default: return false;
        }
    }

    private void Submit(string line)
    {
        history.Add(line);
        // Points behind the newest line, so that the next UP shows the line just submitted. After
        // three lines the index is 3, and UP shows history[2].
        historyIndex = history.Count;
        view.commandInput.Text = "";
        Run(line);
    }

    private void ShowOlder()
    {
        if (historyIndex == 0)
            return;

        historyIndex--;
        view.commandInput.Text = history[historyIndex];
    }

    private void ShowNewer()
    {
        if (historyIndex == history.Count)
            return;

        // With three lines, the step from 2 to 3 goes past the newest one and empties the field.
        historyIndex++;
        view.commandInput.Text = historyIndex < history.Count ? history[historyIndex] : "";
    }

    private void Complete()
    {
        if (!view.commandInput.Text.StartsWith('/'))
            return;
        string prefix = view.commandInput.Text[1..];
        (List<string> names, string common) = commands.Complete(prefix);
        LogNotice($"{prefix} >");
        if (names.Count > 0)
            Log(string.Join('\n', names));
        // When the matching names share no beginning, the typed text stays as it is.
        if (common.Length > 0)
            view.commandInput.Text = $"/{common}";
    }
}
