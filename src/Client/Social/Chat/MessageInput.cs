namespace EmberAndOath.Client;

/// <summary>A text field with a button that sends the message. The field keeps the keyboard afterwards.</summary>
public sealed class MessageInput : Widget
{
    private const int MOST_LETTERS = 500;
    private const float BUTTON = 508;

    public readonly TextField textField = new()
    {
        Placeholder = Localization.Say(LocKey.CHAT_MSG_PLACEHOLDER), MaxLength = MOST_LETTERS, Filter = StringUtils.ValidateInput,
        StaysOnSubmit = true, Place = Place.Fill(0, 6, BUTTON + 32, 0),
    };

    public Signal OnSend = new();

    /// <summary>Raised when the player clicks on the field while it is barred.</summary>
    public Signal OnRefused = new();

    private readonly Button cover = new() { Place = Place.Fill(0, 0, BUTTON + 32, 0), Active = false };

    public MessageInput()
    {
        var sendButton = new EmberButton
        {
            Text = Localization.Say(LocKey.REPORT_SEND), Symbol = "Message", TextSize = 68, Glow = 50, Place = Place.Right(BUTTON),
        };
        Children = [textField, cover, sendButton];
        textField.onSubmit += _ => OnSend.Invoke();
        cover.onClick += () => OnRefused.Invoke();
        sendButton.onClick += () =>
        {
            OnSend.Invoke();
            TakeKeyboard();
        };
    }

    public bool IsBarred
    {
        set
        {
            textField.Interactable = !value;
            cover.Active = value;
        }
    }

    /// <summary>Empties the field and returns its text, or null if there was none.</summary>
    public string? TakeText()
    {
        string text = textField.Text;
        textField.Text = "";
        return text.Length > 0 ? text : null;
    }

    /// <summary>Puts a text that couldn't be sent back into the field, unless the player has begun another one.</summary>
    public void GiveBack(string text)
    {
        if (textField.Text.Length == 0)
            textField.Text = text;
    }

    /// <summary>Waits a frame, because the key that opened the window would be typed into the field otherwise.</summary>
    public void TakeKeyboard() => StartRoutine(Routines.NextFrame(() =>
    {
        if (textField.CanBeUsed)
            Pointers.Focus(textField);
    }));
}
