using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Lets administrators type commands while they play. Other parts of the game add theirs with <see cref="AddCommand"/>
/// while they are there, and take them back with <see cref="RemoveCommand"/>.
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
    private int historyIndex;
    private bool inputLocked;

    private ConsoleView view = null!;

    /// <summary>Whether the player may open it: only accounts that the server calls administrators.</summary>
    public bool Enabled { get; set; }

    public bool isOpen { get; private set; }

    protected override void Awake()
    {
        base.Awake();
        view = ConsoleLayout.Build(SceneObject);
        view.commandInput.onSubmit += Submit;
        view.commandInput.TakesKey = Follow;
    }

    protected override void Start()
    {
        foreach (Command command in BuiltInCommands.For(this))
            AddCommand(command);
        TimeUtils.Offset = PersistentData.GetLong(Variables.TIME_OFFSET, 0);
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
        inputLocked = isWanted;   // three fingers that rest toggle once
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

    /// <summary>Does what a typed line says: "/help echo" is a command, anything else is only repeated.</summary>
    public void Run(string text)
    {
        if (text.Length < 2 || text[0] != '/' || char.IsWhiteSpace(text[1]))
        {
            Log(text);
            return;
        }

        Log(text, COLOR_COMMAND);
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

    // The arrows look through earlier lines, and Tab completes a name.
    private bool Follow(KeyTyped typed)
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
        historyIndex = history.Count;
        view.commandInput.Text = "";
        Run(line);
    }

    private void ShowOlder()
    {
        if (historyIndex > 0)
            view.commandInput.Text = history[--historyIndex];
    }

    private void ShowNewer()
    {
        if (historyIndex < history.Count)
            view.commandInput.Text = ++historyIndex < history.Count ? history[historyIndex] : "";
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
        if (common.Length > 0)
            view.commandInput.Text = $"/{common}";
    }
}
